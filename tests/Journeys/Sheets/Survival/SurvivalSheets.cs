namespace Journeys;

/// <summary>The survival's lobby, as a rider of some weeks finds it.</summary>
public class SurvivalSheet : ScreenSheet<SurvivalForm>
{
    public override bool IsOnline => true;

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.SurvivalForm, false);
        yield return Wait.Seconds(0.5f);
        yield return Use(Shown);
    }

    protected virtual IEnumerator Use(SurvivalForm form)
    {
        yield break;
    }
}

/// <summary>Nobody to ride with.</summary>
public sealed class SurvivalOfflineSheet : SurvivalSheet
{
    public override bool IsOnline => false;
}

/// <summary>It is open for half an hour in the evening, and the evening is not yet.</summary>
public sealed class SurvivalClosedSheet : SurvivalSheet
{
    protected override void Prepare(OfflineAccount saved)
    {
        l_SystemVariable.List.Find(row => row.Id == (int)SystemVariable.SurvivalOpenTimeH)!.Data = Clock.Local.Hour == 21 ? "20" : "21";
        l_SystemVariable.TryCache(true);
    }
}

/// <summary>He waits with others for the run to begin.</summary>
public class SurvivalWaitingSheet : SurvivalSheet
{
    /// <summary>Back asks whether he will leave the others.</summary>
    public override bool BackLeaves => false;

    protected override IEnumerator Use(SurvivalForm form)
    {
        Server.Player.Do<SurvivalService>(his => his.SaveSkillStat(new() { StatType = StatOption.HealthPer, StatOptionLevel = 1 }));
        yield return Wait.Until(() => form.obj_StartButtonStart.IsActive);
        Cache.Me.SurvivalSkillPage = Server.Player.Service<SurvivalService>().GetSkillPage();
        PresetDataHelper.InitSurvivalStatData();
        form.Click_Start();
        yield return Wait.Until(() => SurvivalManager.I.DicMatchUser.Count >= 7);
    }
}

/// <summary>The last seconds before it.</summary>
public sealed class SurvivalLastSecondsSheet : SurvivalWaitingSheet
{
    protected override IEnumerator Use(SurvivalForm form)
    {
        yield return base.Use(form);
        Server.Player.Service<SurvivalService>().Gathering!.CountDown(SurvivalSeconds);
        yield return Wait.Until(() => form.obj_ToastPopupR.IsActive);
    }

    private const int SurvivalSeconds = 11;
}
