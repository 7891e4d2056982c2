namespace Game.Tests.Battle;

/// <summary>A whole fight as players have it, from setting out to the way back, with an automatic archer.</summary>
public sealed class FightTests : WholeContent
{
    [Fact]
    public void The_first_monster_is_fought_and_the_result_shown()
    {
        PlayerEntry.SignIn();
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the fight", 20);
        AutoAttack.I.PlayAutoAttack(true);
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.RESULT, "the result", 120);
    }
}
