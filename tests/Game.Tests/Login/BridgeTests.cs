using Game.Tests.Battle;

namespace Game.Tests.Login;

/// <summary>The bridges to the device and to a store's kit, before a port that notes its calls.</summary>
public sealed class BridgeTests : WholeContent
{
    private readonly NotingPort port = new();
    private readonly List<string> heard = [];

    private static ChannelSdkInterface Channel => ChannelSdkInterface.Instance;

    [Theory]
    [InlineData(22, false)]
    [InlineData(23, true)]
    public void Permissions_are_asked_of_systems_that_know_them(int system, bool isAsked)
    {
        AndroidHelper.Port = port;
        (port.Answers["SDK_INT"], port.Answers["CheckPermission"]) = (system, true);
        AndroidHelper.RequestPermission();
        Assert.Equal((isAsked, isAsked),
            (port.Calls.Any(call => call.StartsWith("RequestPermission")), AndroidHelper.CheckEnablePermission()));
    }

    [Fact]
    public void A_device_that_fails_at_first_is_not_greeted_again()
    {
        AndroidHelper.Port = port;
        port.Answers["Initialize"] = port.Answers["GetKeyboardHeight"] = new IOException("gone");
        Assert.Equal(("0:0", 0), (AndroidHelper.GetTimeClock(), AndroidHelper.GetKeyboardHeight()));
        AndroidHelper.SendLocalNotification("Arrows", "Full", 26, 0, 5);
        Assert.Equal(["Initialize", "GetKeyboardHeight", "SendAlarmNotification Arrows Full 26 0 5"], port.Calls);
    }

    [Theory]
    [InlineData("+82-10-1234-5678", "01012345678")]
    [InlineData("010-1234", "0101234")]
    [InlineData("+8", "0")]
    [InlineData("", null)]
    public void Phone_numbers_become_national(string number, string? national) =>
        Assert.Equal(national, AndroidHelper.CheckPhoneNumber(number));

    [Fact]
    public void The_build_tells_its_version()
    {
        BuildInfo.I.GetBuildInfoAsync(heard.Add);
        Host.Run(2);
        Assert.EndsWith(AppConfig.GetBundleVersion(), Assert.Single(heard));
    }

    [Fact]
    public void A_desktop_refuses_sign_in_and_payment_in_the_next_frame()
    {
        (Channel.OnLoginFail, Channel.OnPayFail) = (heard.Add, heard.Add);
        ChannelSdkHelper.Signin();
        ChannelSdkHelper.SigninCustom("data");
        Channel.Pay(new());
        Assert.Empty(heard);
        Host.Run();
        Assert.Equal([true, true, true], heard.Select(why => why.Contains("not available")));
    }

    [Fact]
    public void The_kit_is_asked_only_for_what_it_supports_and_its_failure_is_a_no()
    {
        ChannelSdkInterface.Instance = new ChannelSdkInterfaceAndroid(port);
        (port.Answers["isSupportLogout"], port.Answers["isSupportExit"]) = (true, new IOException("kit is gone"));
        Host.Expect("kit is gone");
        Assert.Equal((true, false, false), (Channel.Logout(), Channel.ShowAccountCenter(), Channel.SDKExit()));
        Assert.Equal(["isSupportLogout", "logout", "isSupportAccountCenter", "isSupportExit"], port.Calls);
    }

    [Fact]
    public void Records_reach_the_kit_with_its_keys()
    {
        ChannelSdkInterface.Instance = new ChannelSdkInterfaceAndroid(port);
        Cache.Me.ListPlayer =
            [new() { PlayerId = 7, PlayerName = "Ilse", Level = 3, CreateDt = new(1970, 1, 2), LastLevelupDt = new(1970, 1, 3) }];
        (Cache.Me.Account.LastPlayerId, Cache.Me.Account.Cash) = (7, 40);
        Channel.SubmitGameData(ChannelExtraGameData.TYPE_LEVEL_UP);
        Channel.Pay(new() { price = 6, payNotifyUrl = "n" });
        Assert.Equal("""submitExtraData {"dataType":4,"serverID":0,"serverName":"Live","roleID":"7","roleName":"Ilse","roleLevel":"3","""
            + "\"moneyNum\":40,\"roleCreateTime\":86400000,\"roleLevelUpTime\":172800000,\"vip\":\"vip1\"}", port.Calls[0]);
        Assert.EndsWith("\"extension\":null,\"notifyUrl\":\"n\"}", port.Calls[1]);
    }

    [Fact]
    public void The_kit_for_development_writes_what_can_be_read()
    {
        var kit = new ChannelSdkInterfaceDefault();
        Assert.True(ChannelLoginResult.ParseLoginResult(kit.encodeLoginResult(true)) is { isSuc: true, isSwitchAccount: true });
        Assert.Equal("n", JsonReading.ObjectIn(kit.encodePayParams(kit.reqOrder(new() { payNotifyUrl = "n" })))?.Text("payNotifyUrl"));
        Assert.Equal((false, "editor_ios"), (new SarviInterfaceIOS().Logout(), new SarviInterfaceIOS().ChannelName()));
        Assert.Equal("Ilse", JsonReading.ObjectIn(kit.encodeGameData(new() { roleName = "Ilse" }))?.Text("roleName"));
    }

    [Theory]
    [InlineData("OnLoginSuc", """{ "isSuc": "TRUE", "userID": 12 }""", "in True 12")]
    [InlineData("OnLoginSuc", "no JSON", "in False ")]
    [InlineData("OnLoginSucForIos", "a&b&c", "in True a")]
    [InlineData("OnLoginSucForIos", "a&&c", "in False a")]
    [InlineData("OnLoginSucForIos", "a&b", "in False ")]
    [InlineData("OnLoginFail", """{ "resultMsg": "x" }""", "not in x")]
    [InlineData("OnLoginFail", "[]", "not in ")]
    [InlineData("OnPaySuc", """{ "productId": "gems" }""", "paid gems")]
    [InlineData("OnPaySuc", "", "not paid")]
    public void Answers_of_the_kit_reach_their_handlers(string message, string text, string told)
    {
        Channel.OnLoginSuc = result => heard.Add($"in {result.isSuc} {result.userID}");
        Channel.OnLoginFail = why => heard.Add("not in " + why);
        Channel.OnPaySuc = result => heard.Add("paid " + result.productID);
        Channel.OnPayFail = _ => heard.Add("not paid");
        ChannelSdkCallback.InitCallback().Owner.Tell(message, text);
        Assert.Equal([told], heard);
    }
}
