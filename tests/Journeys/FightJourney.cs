using GameState = GameStateManager.GameState;

namespace Journeys;

/// <summary>A new player's first minutes: from the title straight into a fight, a shot by his own hand, the result, the camp, and out again.</summary>
public sealed class FightJourney : Journey
{
    public override IEnumerator Play()
    {
        yield return Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the first fight");
        var bow = (TheLocalBow)PlayerManager.I.RepPlayer!;
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.IDLE, "an arrow on the string");
        yield return Hold("frameSlider", () => bow.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM, "the full draw");
        yield return Until(() => bow.GetCurState() == TheLocalBow.SkillState.RELOAD, "the shot");

        AutoAttack.I.PlayAutoAttack(true);
        Clock.Scale = 8;
        yield return Until(() => GameStateManager.I.NowState == GameState.RESULT, "the result");
        AutoAttack.I.PlayAutoAttack(false);
        Clock.Scale = 1;
        yield return Press("GoOn");
        yield return Until(() => Scenes.Active.Name == nameof(SceneType.LobbyNew), "the camp");
        yield return Press("Fight");
        yield return Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the next fight");
    }
}
