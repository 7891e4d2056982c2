using System.Reflection;

namespace Game.Tests.Login;

using static LoginCode;

/// <summary>The title for players who are no guests, and with news.</summary>
public sealed class ProviderTests : TitleTest
{
    private const string ChannelCall = "ChinaAuthenticateEx";

    private static SocialManager Social => SocialManager.I;

    [Theory]
    [InlineData(GooglePlay, "GooglePlayAuthenticate", "publisher id", "")]
    [InlineData(Tavik, "TavikAuthenticate", "publisher id", "publisher token")]
    [InlineData(TavikGuest, "TavikAuthenticate", "publisher id", "publisher token")]
    [InlineData(Facebook, "FacebookAuthenticate", "Facebook id", "Facebook token")]
    [InlineData(GameCenter, "IOSGameCenterAuthenticate", "player", "key", "bundle", "signature", "salt", "time")]
    public void Each_provider_proves_its_player_by_its_own_call(LoginCode provider, string call, params string[] proof)
    {
        Server.Next(call).Answer(new vCertificate { AccountId = Server.Player.AccountId, Token = "" });
        ReachTitle();
        AwaitStart();
        SocialService.Port = new TestIdentityPort();
        TavikgameHelper.LoginInfo = new("publisher id", "publisher token", provider);
        IOSHelper.GameCenterVerificationResult = new()
        {
            playerID = "player", publicKeyUrl = "key", bundleID = "bundle", signature = "signature", salt = "salt", timestamp = "time",
        };
        Social.DisconnectGuest();
        Social.StartRoutine(Social.ConnectSocial(provider));
        Enter();
        Assert.Equal(call, Server.Calls[0].Name);
        Assert.Equal(proof, Server.Calls[0].Values.Take(proof.Length));
        Assert.Equal(proof[0], Cache.Status.Ppid);
    }

    [Fact]
    public void An_edition_with_a_channel_signs_in_by_its_latest_answer()
    {
        var channel = ReachTitleOfChannel(null, "sdk-7");
        Host.Until(() => Toast is not null, "the first failure");
        Host.Run(30);
        Assert.Equal(1, channel.Logins);
        Enter();
        Assert.Equal(["sdk-7", "user of sdk-7", "proof"], Server.CallsOf(ChannelCall)[0].Values.Take(3));
    }

    [Fact]
    public void Who_logs_out_on_the_title_makes_way_for_another_account()
    {
        ReachTitleOfChannel("first", "second");
        AwaitStart();
        Host.Press("BottonsObj/LogoutButton");
        Scenes.First<NoticeOptionPopup>()!.OnPushButton();
        Assert.False(IsStartOffered);
        Host.Until(() => !Title, "the first scene");
        FolderServer.Await(Host, () => Title);
        Enter();
        Assert.Equal("second", Server.CallsOf(ChannelCall).Single().Values[0]);
    }

    [Theory, InlineData("tester", true), InlineData("test", false), InlineData("", false)]
    public void Only_the_white_list_opens_a_closed_server(string user, bool mayEnter)
    {
        ReachTitleOfChannel(user);
        Set(GameManager.I.ZarnSystem, "_whiteList", (string[])["", "tester"]);
        AppCdnDataManager.ServerListData![0].ServerState = ServerListItem.Closed;
        PressStart();
        Host.Until(() => HasEntered || Toast is not null, "an answer");
        Assert.Equal(mayEnter, HasEntered);
    }

    [Theory, InlineData("hunt.txt", "Good hunting"), InlineData("platformpid", "")]
    public void A_new_notice_comes_before_the_start_button_and_shows_no_setting_of_the_game(string file, string shown)
    {
        Preferences.Set("NoticeText-hunt.txt", "Good hunting");
        ReachTitle();
        var news = typeof(AppCdnDataManager);
        news.GetProperty(nameof(AppCdnDataManager.IsUpdateNotice))!.SetValue(null, true);
        news.GetProperty(nameof(AppCdnDataManager.NoticeListData))!
            .SetValue(null, new List<NoticeInfoData.Notice> { new() { NoticeTitle = "Hunt", NoticeFile = file } });
        Host.Until(() => Scenes.First<CommonNotice>(), "the notice");
        Host.Run(30);
        var notice = Scenes.First<CommonNotice>()!;
        Assert.Equal(("Hunt", shown, false), (notice.TitleLabel.Text, notice.NoticeScrollLabel.Text, IsStartOffered));
        notice.OnClose();
        AwaitStart();
        Assert.True(Title.NoticeButton.IsActive);
        Enter();
    }

    private TestChannel ReachTitleOfChannel(params string?[] users)
    {
        Server.Next(ChannelCall).Answer(new vCertChina { AccountId = Server.Player.AccountId, Token = "" });
        var channel = new TestChannel(users);
        ChannelSdkInterface.Instance = channel;
        ReachTitle(() => Set(GameManager.I, "onlyGuest", false));
        return channel;
    }

    private static void Set(object owner, string field, object value) =>
        owner.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(owner, value);
}
