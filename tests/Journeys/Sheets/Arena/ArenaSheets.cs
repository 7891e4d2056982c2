namespace Journeys;

public class ArenaInfoSheet : ScreenSheet<ArenaInfoForm>
{
    protected override float Settling => 2;

    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.ArenaInfoForm, null);
}

/// <summary>The last arena, far ahead of the player.</summary>
public sealed class ArenaInfoLastSheet : ArenaInfoSheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        while (Shown.NextButtonObj.IsActive) Shown.NextButton();
    }
}

public sealed class ArenaRanksSheet : DialogSheet<ArenaPreviewPopup>
{
    protected override void Ask() => Made().ClickArenaIcon(2);
}

/// <summary>After four battles: one reward is taken, one waits.</summary>
public sealed class ArenaDailySheet : PromptSheet<ArenaDailyPopup>
{
    public override Type[] Shows => [typeof(ArenaDailyPopup), typeof(ArenaDailyTab)];

    protected override void Ask() => Live<LobbyMainForm>.Instance!.OnShowArenaDaily();

    protected override void Prepare(OfflineAccount saved)
    {
        var first = l_ArenaDailyReward.List.Find(row => row.DayOfWeek == ArenaDailyPopup.Today && row.Arena == saved.Selected.Arena)!;
        (saved.Selected.MatchesToday, saved.Selected.ArenaRewardsToday) = (4, [first.Id]);
    }
}
