namespace Journeys;

public sealed class SeasonPreviewSheet : DialogSheet<ArenaRewardPreviewPopup>
{
    protected override void Ask() => Made();
}

public sealed class SeasonRewardSheet : DialogSheet<ArenaRewardPopup>
{
    protected override void Ask() => Made().SetArenaRewardData(25, 0, null);
}

/// <summary>A popup of a season, for which the server has the reward ready.</summary>
public abstract class SeasonSheet<T> : ScreenSheet<T> where T : BasePopupForm
{
    public override bool IsOnline => true;

    protected virtual int Points => 13_002;

    public override IEnumerator Open()
    {
        Cache.Me.ArenaInfo = new() { ArenaPoint = Points };
        Server.Next("RequestRankReward").Answer(
            new vRewardArenaRanking { ArenaPoint = Points, LocalRanking = 41, GlobalRanking = 1280, NationRanking = 7 });
        Fill((T)Root.ShowFormType(Enum.Parse<EFormType>(typeof(T).Name), false)!);
        yield break;
    }

    protected virtual void Fill(T popup) { }
}

public sealed class SeasonStartSheet : SeasonSheet<ArenaSeasonStartPopup>;

/// <summary>In the first arena, so that no rewards follow.</summary>
public sealed class SeasonFinishSheet : SeasonSheet<ArenaSeasonFinishPopup>
{
    protected override int Points => 9_001;
}

public sealed class SeasonFiguresSheet : SeasonSheet<ArenaSeasonStartFinishPopup>
{
    /// <summary>Until its toast has gone, which would take the first Back.</summary>
    protected override float Settling => 4;

    protected override void Fill(ArenaSeasonStartFinishPopup popup) => popup.SetData(false);
}

public sealed class SeasonFirstFiguresSheet : SeasonSheet<ArenaSeasonStartFinishPopup>
{
    protected override void Fill(ArenaSeasonStartFinishPopup popup) => popup.SetData(true);
}
