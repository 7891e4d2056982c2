namespace Journeys;

/// <summary>From the lobby to the first picture of the opening that no loading screen covers, in the first fight after the start.</summary>
public abstract class OpeningTime(string enemy, int stageId)
    : Measurement($"start button to the opening scene of {enemy}", "s", 3)
{
    public override double Take()
    {
        var seconds = double.PositiveInfinity;
        Stage.InWindow("", Steps());
        return seconds;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return new LobbyPlaceSheet().Show();
            // The player has seen the lobby before he presses: its first drawing is not on the way to the fight.
            yield return Wait.Seconds(0.2f);
            var pressed = Clock.RealNow;
            StageStart.Begin(l_Stage.Find(stageId)!, static failure => throw failure);
            yield return Wait.Until(static () => BattleStartCutSceneManager.I.IsPlayingOpening && !LoadingViewerUtil.IsBattleLoading);
            yield return Wait.FrameEnd;
            seconds = Clock.RealNow - pressed;
        }
    }
}

public sealed class WolfOpeningTime() : OpeningTime("a wolf", 1);

public sealed class GiantOpeningTime() : OpeningTime("a giant", 10);
