namespace Journeys;

/// <summary>
/// From the lobby to the first picture of the opening that no loading screen covers, in the first fight after the start.
/// </summary>
public abstract class OpeningMeasurement(string name, string unit, double limit, int stageId) : Measurement(name, unit, limit)
{
    public override double Take()
    {
        var reading = double.PositiveInfinity;
        Stage.InWindow("", Steps());
        return reading;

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
            reading = Reading(Clock.RealNow - pressed);
        }
    }

    /// <param name="seconds">Since the player pressed the button.</param>
    protected abstract double Reading(double seconds);
}

public abstract class OpeningTime(string enemy, int stageId)
    : OpeningMeasurement($"start button to the opening scene of {enemy}", "s", 3, stageId)
{
    protected override double Reading(double seconds) => seconds;
}

public sealed class WolfOpeningTime() : OpeningTime("a wolf", 1);

public sealed class GiantOpeningTime() : OpeningTime("a giant", 10);

/// <summary>What is asked for before it is made would be heard too late.</summary>
public sealed class OpeningSounds() : OpeningMeasurement("sounds that are not ready for the opening scene of a giant", "sounds", 0, 10)
{
    protected override double Reading(double seconds) => World.Current.Sound.Banks.SelectMany(bank => bank.Events)
        .Count(sound => !sound.IsRendered && (!sound.IsMadeWhenAsked || sound.IsAsked));
}
