using GameState = GameStateManager.GameState;

namespace Journeys;

/// <summary>A new player comes from the title straight into a fight, and shoots by his own hand.</summary>
public sealed class FightJourney : Journey
{
    public override IEnumerator Play()
    {
        yield return Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the first fight");
        var bow = (TheLocalBow)PlayerManager.I.RepPlayer!;
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.IDLE, "an arrow on the string");
        yield return Hold("frameSlider", () => bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM, "the full draw");
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.RELOAD, "the shot");
    }
}
