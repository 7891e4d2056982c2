using Game.Tests.Battle.Fights;

namespace Game.Tests;

public sealed class WayBackTests : FightTest
{
    [Theory]
    [InlineData(SceneStateId.RestoreLobby)]
    [InlineData(SceneStateId.GotoSurvivalReady)]
    public void A_battle_that_is_taken_down_leaves_the_rider_standing_in_the_lobby(SceneStateId way)
    {
        SetOut();
        BattleSceneManager.Manager!.StateControl.ChangeState(way);
        AwaitLobby();
        Assert.Null(MainStorage.ClientBattleController);
        Assert.True(ModelManager.I.MyCharacter!.SkeletalSceneObject.InScene);
    }
}
