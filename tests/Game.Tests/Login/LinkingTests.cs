using System.Reflection;

namespace Game.Tests.Login;

using static LoginCode;

/// <summary>Further providers and one-time codes, for a guest who is signed in.</summary>
public sealed class LinkingTests : WorldTest
{
    private int finished;

    public LinkingTests()
    {
        SocialService.Port = new TestIdentityPort();
        ChannelSdkInterface.Instance = new TestChannel("China id", "China id");
        Social.LoadAccountFinishCallback = () => finished++;
        Server.Every("Leave").Answer(null);
    }

    private static SocialManager Social => SocialManager.I;
    private static Popup_LabelOnlyPopup Box => Scenes.First<Popup_LabelOnlyPopup>()!;
    private static bool IsRestarting => Scenes.Find("RestartHelper").Alive();

    [Theory]
    [InlineData(Facebook, "IsExistFacebookLinking", "CreateFacebookLinking", Guest)]
    [InlineData(GameCenter, "FindIOSGameCenterId", "ConnectIOSGameCenterToAccount", GameCenter)]
    // A guests' edition never signs in by the channel.
    [InlineData(China, "IsExistChinaId", "ConnectChinaToAccount", End)]
    public void A_free_id_is_attached_and_a_refusal_disconnects_it(LoginCode code, string find, string attach, LoginCode speaker)
    {
        Server.Every(find).Answer(false);
        Server.Next(attach).Refuse();
        Link(code);
        Assert.Equal((1, ConnectState.DISCONNECTED, Guest), (finished, Social.GetSocialState(code), Social.GetConnectIdpType()));
        Assert.True(Box.Alive());

        Server.Next(attach).Answer(null);
        Link(code);
        Assert.Equal((2, ConnectState.CONNECTED), (finished, Social.GetSocialState(code)));
        Assert.Equal($"{code} id", Server.CallsOf(find)[1].Values[0]);
        Assert.Equal(speaker, Social.GetConnectIdpType());
    }

    [Fact]
    public void An_id_with_an_account_is_taken_only_after_a_yes()
    {
        Server.Every("IsExistFacebookLinking").Answer(true);
        Server.Next("LinkWithFacebook").Answer(null);
        Link(Facebook);
        Box.OnBack();
        Host.Run(2);
        Assert.Equal((1, ConnectState.DISCONNECTED), (finished, Social.GetSocialState(Facebook)));

        Link(Facebook);
        Box.Click_ButtonOK();
        Server.Settle();
        Assert.Equal([Device.Id, PlatformType.Guest, "Facebook id", "Facebook token"], Server.CallsOf("LinkWithFacebook").Single().Values);
        Assert.True(IsRestarting);
    }

    [Theory, InlineData(GameCenter, "FindIOSGameCenterId"), InlineData(China, "IsExistChinaId")]
    public void The_account_of_a_main_provider_is_loaded_by_a_restart_without_the_guest(LoginCode code, string find)
    {
        Server.Next(find).Answer(true);
        Link(code);
        Box.Click_ButtonOK();
        Server.Settle();
        Assert.Equal((ConnectState.CONNECTED, ConnectState.DISCONNECTED), (Social.GetSocialState(code), Social.GetSocialState(Guest)));
        Assert.True(IsRestarting);
    }

    [Fact]
    public void An_absent_provider_never_reaches_the_server()
    {
        SocialService.Port = new AbsentIdentityPort();
        Link(Facebook);
        Assert.Equal((1, "", false), (finished, Social.GetID(Facebook), Social.IsLoginFailed));
        Assert.Empty(Server.Calls);
    }

    [Fact]
    public void A_guest_who_was_given_up_is_followed_by_a_stranger()
    {
        var guest = new SocialGuest();
        Social.DisconnectAll();
        guest.Initialize();
        Assert.Matches("^[0-9a-f]{32}$", guest.GetID());
        Assert.NotEqual(Device.Id, guest.GetID());
    }

    [Fact]
    public void A_code_is_asked_for_once_runs_out_and_leads_back_to_the_menu()
    {
        Server.Next("GetOtpLinking").Refuse();
        Server.Next("GetOtpLinking").Answer(new OtpInfo { Otp = "K7Q2", Ttlsec = 2 });
        OTPPopup.showOtpPopup();
        var menu = Scenes.First<OTPPopup>()!;
        for (var tries = 1; tries <= 2; tries++)
        {
            menu.RequestOTP();
            menu.RequestOTP();
            Host.Run(2);
            Assert.Equal(tries, Server.CallsOf("GetOtpLinking").Count);
        }

        var code = Scenes.First<OTPRequestPopup>()!;
        Assert.Equal(("K7Q2", false), (code.otpCode.Text, code.timeOutState.IsActive));
        Host.Until(() => code.timeOutState.IsActive, "the end of the code", 3);
        code.OnClose();
        code.OnClose();
        Host.Run();
        Assert.Single(Scenes.All<OTPPopup>());
    }

    [Fact]
    public void A_wrong_code_may_be_typed_again_and_a_right_one_restarts()
    {
        Server.Every("LinkWithOtp").AnswerBy(call => "K7Q2".Equals(call.Values[2]));
        Social.ShowOTPInputPopup(null);
        var input = Scenes.First<Popup_LabelMessageInput>()!;
        foreach (var typed in (string[])["AAAA", "K7Q2"])
        {
            Assert.Equal((true, "", false), (input.IsShow, input.GetInputValue(), IsRestarting));
            input.CheckInput.Value = typed;
            input.OnOk();
            Server.Settle();
        }

        Assert.True(IsRestarting);
    }

    /// <param name="hasOtherWays">Else there is nothing that he could link his account to.</param>
    [Theory, InlineData(9, true, 0), InlineData(10, true, 1), InlineData(10, false, 0)]
    public void A_guest_is_reminded_once_a_day_from_level_ten(int level, bool hasOtherWays, int reminders)
    {
        OfferOtherWays(hasOtherWays);
        Cache.Me.SelectedPlayer!.Level = level;
        var passed = 0;
        for (var i = 0; i < 2; i++) new GuestLoginChecker().StartGameCenterLoginChecker(() => passed++);
        Assert.Equal(2 - reminders, passed);
        Box.OrNull()?.OnBack();
        Assert.Equal(2, passed);
    }

    [Fact]
    public void A_message_in_the_place_of_the_reminder_ends_it_too()
    {
        OfferOtherWays(true);
        Cache.Me.SelectedPlayer!.Level = 10;
        var isPassed = false;
        new GuestLoginChecker().StartGameCenterLoginChecker(() => isPassed = true);
        UIManager.I.ShowLabelOnlyPopup("", "The shop is closed", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        Host.Run();
        Assert.False(isPassed);
        Box.OrNull()?.OnBack();
        Host.Run();
        Assert.True(isPassed);
    }

    private static void OfferOtherWays(bool isOn) =>
        typeof(GameManager).GetField("onlyGuest", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(GameManager.I, !isOn);

    private void Link(LoginCode code)
    {
        Social.StartRoutine(Social.StartConnectChaging(code));
        Host.Run(5);
    }
}
