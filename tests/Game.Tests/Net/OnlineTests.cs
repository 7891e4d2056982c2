using Game.Tests.Battle;

namespace Game.Tests.Net;

/// <summary>The game itself, on a computer whose settings name a lobby.</summary>
public sealed class OnlineTests : WholeContent
{
    [Theory, InlineData(false), InlineData(true)]
    public void A_player_sets_out_across_the_connection_and_keeps_his_result_when_it_breaks(bool isAskedAlready)
    {
        using var line = new LoopbackServer();
        var lobby = line.ServeLobby();
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "Live": "127.0.0.1:{{line.Port}}", "payloadKey": "{{LoopbackServer.Key}}" }""");
        ServerAddresses.ReleaseInstance();

        PlayerEntry.SignIn(failure => StageStart.Begin(failure is null ? StageStart.Next : throw failure, refusal => throw refusal));
        for (var patience = System.Diagnostics.Stopwatch.StartNew(); GameManager.I.nextSceneType != SceneType.Pve; line.Serve())
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60, "nothing came");
            NetOrin2.Update();
        }

        Assert.Null(Rpc.I.LobbyOfflineProxy);
        Assert.Equal(lobby.Me.Selected.Player.PlayerName, Cache.Me.SelectedPlayer!.PlayerName);
        Host.Until(() =>
        {
            line.Serve();
            return GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;
        }, "the fight", 20);

        line.Dispose();
        NetOrin2.NevlinController.ForceCloseSocket();
        if (isAskedAlready) NetworkExceptionPolicyUtil.FireByCommonRpcException(static (_, _) => { });
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        Assert.Single(Scenes.All<Popup_ReconnectPopup>()).ReconnectButton.Clicked.Call();
        Assert.Equal(GameStateManager.GameState.BATTLE, GameStateManager.I.NowState);
        Assert.Contains(Scenes.All<Popup_LabelOnlyPopup>(), offer => offer.IsShow);
    }
}
