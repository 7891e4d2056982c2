namespace Journeys;

/// <summary>The loading screen over the picture of a map.</summary>
public class LoadingSheet : Sheet
{
    protected virtual string Picture => "Loading01";

    public override IEnumerator Show()
    {
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.BattleEnd);
        LoadingViewer.I.SetImage(0, Picture);
        LoadingViewerUtil.SetLoadingProgress(0.62f, "Hold the right button and move the mouse to aim.");
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class LoadingDuelSheet : LoadingSheet
{
    protected override string Picture => "Loading02";
}

public sealed class LoadingCanyonSheet : LoadingSheet
{
    protected override string Picture => "Loading03";
}

public sealed class LoadingFordSheet : LoadingSheet
{
    protected override string Picture => "Loading05";
}

public sealed class LoadingPinesSheet : LoadingSheet
{
    protected override string Picture => "Loading06";
}

public sealed class LoadingSnowSheet : LoadingSheet
{
    public override (int Width, int Height) Size => (1600, 720);
    protected override string Picture => "Loading04";
}

/// <summary>The player's run at the end of a duel's loading; the first fight lends its rider.</summary>
public sealed class LoadingRunSheet : Sheet
{
    public override IEnumerator Show()
    {
        yield return Stage.FirstFight();
        Cache.Status.CurrentBattleMode = BattleMode.PvP;
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Battle);
        LoadingViewer.I.SetImage(0, "Loading03");
        yield return Wait.RealSeconds(0.5f);
        LoadingViewerUtil.ClosePVPLoading(out var seconds);
        yield return Wait.Seconds(seconds * 0.4f);
    }
}
