/*
 * Shows the loading screen in two ways. LoadingPictureSheet sets a picture by name with a fixed
 * progress and hint, and its derived sheets pass only the name. LoadingRunSheet enters a fight
 * first, makes the loading over it and stops part of the way through its closing.
 */
namespace Journeys;

/// <summary>The loading screen over the picture of a map.</summary>
public abstract class LoadingPictureSheet(string picture) : Sheet
{
    public override IEnumerator Show()
    {
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.BattleEnd);
        LoadingViewer.I.SetImage(0, picture);
        LoadingViewerUtil.SetLoadingProgress(0.62f, "Hold the right button and move the mouse to aim.");
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class LoadingSheet() : LoadingPictureSheet("Loading01");
public sealed class LoadingDuelSheet() : LoadingPictureSheet("Loading02");
public sealed class LoadingCanyonSheet() : LoadingPictureSheet("Loading03");
public sealed class LoadingFordSheet() : LoadingPictureSheet("Loading05");
public sealed class LoadingPinesSheet() : LoadingPictureSheet("Loading06");
public sealed class LoadingSnowSheet() : LoadingPictureSheet("Loading04")
{
    public override (int Width, int Height) Size => (1600, 720);
}

/// <summary>The player's run at the end of a duel's loading; the first fight lends its rider.</summary>
public sealed class LoadingRunSheet : Sheet
{
    public override IEnumerator Show()
    {
        yield return Stage.FirstFight();
        // Set once the fight stands and before the loading is made, so that creating and closing
        // it both happen in PvP mode.
        Cache.Status.CurrentBattleMode = BattleMode.PvP;
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Battle);
        LoadingViewer.I.SetImage(0, "Loading03");
        yield return Wait.RealSeconds(0.5f);
        LoadingViewerUtil.ClosePVPLoading(out var seconds);
        // ClosePVPLoading tells how long its closing takes, and 0.4 of that is waited: a closing
        // of 2 seconds is caught after 0.8.
        yield return Wait.Seconds(seconds * 0.4f);
    }
}
