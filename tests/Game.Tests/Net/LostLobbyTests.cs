namespace Game.Tests.Net;

public sealed class LostLobbyTests : ServerTest
{
    private readonly List<string> heard = [];
    private readonly List<Action> retries = [];

    public override void Dispose()
    {
        NetworkExceptionPolicyUtil.OpenReconnectDialog = null;
        base.Dispose();
    }

    [Fact]
    public void The_player_is_asked_once_and_everyone_hears_the_end()
    {
        Lose();
        Tell("first");
        Tell("second");
        Assert.Single(retries);
        Assert.True(PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY));
        retries[0]();
        Until(() => heard.Count == 2);
        Assert.Equal(["first True", "second True"], heard);
        Tell("connected");
        Assert.Equal("connected True", heard[2]);
        Assert.False(UIManager.I.IsLoadingView() || PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY));
    }

    [Fact]
    public void A_dialog_that_went_with_its_scene_holds_no_request_back()
    {
        Lose();
        Tell("first");
        Scenes.All<Question>()[0].Owner.DestroyNow();
        TimeScheduler.I.Run(0.1f);
        Assert.Equal(["first False"], heard);
        NetworkExceptionPolicyUtil.OpenReconnectDialog = null;
        Tell("without a dialog");
        Assert.Equal("without a dialog False", heard[1]);
        Assert.False(PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY));
    }

    private void Lose()
    {
        Connect(true);
        Ask<vPlayer>(end => Rpc.I.AuthRpc.CreatePlayer(BodyType.Normal, "Maren", end));
        NetworkExceptionPolicyUtil.OpenReconnectDialog = retry =>
        {
            retries.Add(retry);
            return new SceneObject("Question").Add<Question>();
        };
        NetOrin2.NevlinController.ForceCloseSocket();
    }

    private void Tell(string name) => NetworkExceptionPolicyUtil.FireByCommonRpcException((isRestored, _) => heard.Add($"{name} {isRestored}"));

    private sealed class Question : Component;
}
