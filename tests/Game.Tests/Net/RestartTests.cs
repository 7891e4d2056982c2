namespace Game.Tests.Net;

public sealed class RestartTests : GameTest
{
    public RestartTests() : base(BuiltContent.Folder)
    {
        Scenes.Load("Main");
        Host.Run();
    }

    [Fact]
    public void Every_restart_begins_with_the_title_and_leaves_nothing_behind()
    {
        Assert.Equal(Restart(), Restart());
        Assert.False(PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY));
    }

    private LifeCount Restart()
    {
        var before = GameManager.I;
        before.SetNextScene(SceneType.LobbyNew);
        Host.Run(2);
        NetworkExceptionPolicyUtil.RestartApplication();
        Host.Until(() => GameManager.ExistInstance() && GameManager.I != before && Scenes.Find("Guest").Alive(), "the title");
        Host.Run(60);
        return Host.Census();
    }
}
