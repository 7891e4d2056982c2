using Game.Tests.Battle;

namespace Game.Tests.Net;

/// <summary>The game itself, on a computer whose settings name a lobby.</summary>
public sealed class OnlineTests : WholeContent
{
    [Fact]
    public void A_player_signs_in_and_sets_out_across_the_connection()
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
    }
}
