using Game.Tests.Battle;

namespace Game.Tests.Net;

/// <summary>The game itself, on a computer whose settings name a lobby.</summary>
public sealed class OnlineTests : WholeContent
{
    [Theory, InlineData(false), InlineData(true)]
    public void A_player_sets_out_across_the_connection_and_keeps_his_result_when_it_breaks(bool isAskedAlready)
    {
        var server = TestServer.Start();
        server.SignIn();
        StageStart.Begin(StageStart.Next, refusal => throw refusal);
        Assert.Null(Rpc.I.LobbyOfflineProxy);
        Assert.Equal(server.Player.Name, Cache.Me.SelectedPlayer!.PlayerName);
        Host.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE, "the fight", 20);

        server.Dispose();
        NetOrin2.NevlinController.ForceCloseSocket();
        if (isAskedAlready) NetworkExceptionPolicyUtil.FireByCommonRpcException(static (_, _) => { });
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        Assert.Single(Scenes.All<Popup_ReconnectPopup>()).ReconnectButton.Clicked.Call();
        Assert.Equal(GameStateManager.GameState.BATTLE, GameStateManager.I.NowState);
        Assert.Contains(Scenes.All<Popup_LabelOnlyPopup>(), offer => offer.IsShow);
    }
}
