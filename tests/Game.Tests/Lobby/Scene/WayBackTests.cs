using Game.Tests.Battle.Fights;

namespace Game.Tests;

public sealed class WayBackTests : FightTest
{
    [Theory]
    [InlineData(SceneStateId.RestoreLobby)]
    [InlineData(SceneStateId.GotoSurvivalLobby)]
    public void A_battle_that_is_taken_down_leaves_the_rider_standing_in_the_lobby(SceneStateId way)
    {
        SetOut();
        BattleSceneManager.Manager!.StateControl.ChangeState(way);
        AwaitLobby();
        Assert.Null(MainStorage.ClientBattleController);
        Assert.True(ModelManager.I.MyCharacter!.SkeletalSceneObject.InScene);
    }

    [Theory]
    [InlineData(EGameState.Lobby)]
    [InlineData(EGameState.WorldMap)]
    public void What_a_battle_has_cost_is_shown_also_after_one_that_was_left(EGameState area)
    {
        var saved = Rpc.I.LobbyOfflineProxy!.Me.Selected.Player;
        var before = saved.Gold;
        // As in every session that began on the title.
        Cache.Me.HasLobbyStarted = true;
        PVEStageDataManager.RequestPVEBattleStart(l_Stage.Find(1)!, [SkillIds.ArrowRain], static failure => throw failure);
        AwaitFight();
        GameManager.I.SetGameState(area);
        BattleSceneManager.Manager!.StateControl.ChangeState(SceneStateId.GotoLobby);
        AwaitLobby();
        Assert.True(saved.Gold < before);
        Assert.Equal(saved.Gold, Cache.Me.SelectedPlayer!.Gold);
    }
}
