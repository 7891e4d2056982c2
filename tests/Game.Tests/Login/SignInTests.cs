using QEL.AssetBundles;

namespace Game.Tests.Login;

using static ContentsErrorCode;

/// <summary>From the start button to the lobby, and the way back to that button from everything that can go wrong.</summary>
public sealed class SignInTests : TitleTest
{
    [Fact]
    public void A_double_press_signs_in_once_and_a_second_device_ends_the_session()
    {
        var statistics = new NotingPort();
        AnalyticsUtil.Service = statistics;
        Server.Next("GuestAuthenticate").Late(1);
        ReachTitle();
        PressStart();
        Title.OnStartGame();
        Host.Key(Key.Return);
        Host.Until(() => HasEntered, "the way into the lobby");
        Assert.Equal(["GuestAuthenticate", "IsWithdrawalUser", "Join"], Server.Calls.Take(3).Select(call => call.Name));
        Assert.Equal($"Init Rw7qTmB2vHsNcLd9Ke taptap {AppConfig.GetBundleVersion()} True", Assert.Single(statistics.Calls));
        Assert.Equal(Device.Id, Assert.Single(Server.CallsOf("GuestAuthenticate")).Values[0]);

        Host.Until(() => UIManager.I.NowScene == SceneType.LobbyNew && !LoadingViewerUtil.IsBattleLoading, "the lobby", 30);
        Server.Connect(Server.Player);
        Host.Until(() => Box, "the message");
        Assert.Equal(RpcExceptionHandling.GetErrorString((int)DuplicationAccess), Box.Label1Basic.Text);
        Box.Click_ButtonOK();
        Host.Run();
        Assert.True(Host.HasQuit);
    }

    /// <summary>The main screen once signed in again behind the message, and threw the other device out.</summary>
    [Fact]
    public void Who_goes_on_playing_on_another_device_is_left_in_peace_there()
    {
        var lobby = Server.Player.Lobby;
        lobby.Change(() => lobby.Answers<AuthAnswers>().CreatePlayer(BodyType.Normal, "Maren"));
        ReachTitle();
        Enter();
        Host.Until(() => Scenes.First<LobbyMainForm>(), "the main screen", 30);
        var other = Server.Connect(Server.Player);
        Host.Until(() => Box, "the message");
        Host.Run(150);
        Assert.Equal((true, 0), (other.Line.IsOpen, Server.CallsOf("Restore").Count));
        Host.Key(Key.Escape);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void Enter_closes_a_message_over_the_title_without_starting_the_game()
    {
        ReachTitle();
        Assert.False(Title.BottonsObj.IsActive);
        AwaitStart();
        UIManager.I.ShowLabelOnlyPopup("News", "", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        Host.Run(2);
        Assert.True(Box);
        Host.Key(Key.Return);
        Host.Run(30);
        Assert.Equal((null, true), (Box.OrNull(), IsStartOffered));
        Assert.Empty(Server.Calls);
        Host.Key(Key.Return);
        Host.Until(() => HasEntered, "the way into the lobby");
    }

    [Theory]
    [InlineData("GuestAuthenticate")]
    [InlineData("IsWithdrawalUser")]
    [InlineData("Join")]
    public void A_refused_silent_or_dropped_request_is_told_and_leads_back_to_the_start_button(string call)
    {
        ReachTitle();
        foreach (var (fault, told) in (ReadOnlySpan<(Action<Server.Order>, string)>)
            [(order => order.Refuse(), "(InvalidRequest)"), (order => order.StaySilent(), "(-1)"), (order => order.DropLine(), "(-1)")])
        {
            fault(Server.Every(call));
            PressStart();
            Host.Until(() => Toast is not null, "the message", 20);
            Assert.Contains(told, Toast);
            AwaitStart();
            Assert.False(UIManager.I.IsLoadingView());
            Server.ForgetOrders();
        }

        Enter();
    }

    [Fact]
    public void Who_loses_his_line_before_he_has_a_rider_begins_again_at_the_title()
    {
        ReachTitle();
        Enter();
        Host.Until(() => UIManager.BaseScene.OrNull()?.currentForm is CharSelectForm, "the fire", 40);
        Server.Drop();
        AuthRpcHelper.CreatePlayer(BodyType.Normal, "Ilse", static (_, failure) => RpcExceptionHandling.ShowCommonPopup(failure));
        Host.Until(() => Scenes.First<Popup_ReconnectPopup>(), "the question", 30);
        Scenes.First<Popup_ReconnectPopup>()!.ReconnectButton.Clicked.Call();
        AwaitStart();
        Enter();
    }

    /// <summary>The server may have closed for new content.</summary>
    [Fact]
    public void Who_tries_again_at_the_title_has_what_was_changed_meanwhile()
    {
        ReachTitle();
        var before = Picture();
        StartFailure.StartAgain();
        Host.Until(() => !Title, "the first scene");
        FolderServer.Await(Host, () => Title);
        Assert.NotSame(before, Picture());

        static Texture Picture() =>
            AssetBundleManager.I.LoadAsset("image.assetbundle", "Offer_Sale", typeof(Texture)).GetAsset<Texture>()!;
    }

    /// <summary>The game may have stood open for a month.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_logs_out_comes_back_to_the_title_and_to_his_rider_and_can_change_the_language(bool isOffline)
    {
        if (isOffline)
        {
            File.Delete(Path.Combine(Files.Data, "servers.json"));
            ServerAddresses.ReleaseInstance();
            OfflineProxyConfig.I.Enable = true;
        }

        ReachTitle();
        Enter();
        Host.Until(() => Scenes.First<CharSelectForm>(), "the choice of a rider");
        AuthRpcHelper.CreatePlayer(BodyType.Small, "Ysolde");
        Host.Run(2);
        l_SystemVariable.List.Find(row => row.Id == (int)SystemVariable.GuildJoinNeedLevel)!.Data = "-1";
        l_SystemVariable.TryCache(true);
        Host.StayOpen(days: 30);
        SocialManager.I.Restart();
        FolderServer.Await(Host, () => Title);
        Enter();
        Host.Until(() => Scenes.First<LobbyMainForm>(), "the main screen");
        Assert.Equal("Ysolde", Cache.Me.SelectedPlayer!.PlayerName);
        Assert.NotEqual(-1, l_SystemVariable.GetData<int>(SystemVariable.GuildJoinNeedLevel));

        Assert.IsType<OptionLanguagePopup>(UIManager.BaseScene!.ShowPopUpType(EPopUpType.OptionLanguagePopup)).ChangeLocalLanguage("JA");
        FolderServer.Await(Host, () => !UIManager.I.IsLoadingView());
        Assert.True(File.Exists(PatchManager.GetAssetBundlePath("locale_ja.assetbundle", false)));
    }

    [Fact]
    public void A_lobby_that_is_not_there_leads_back_to_the_start_button()
    {
        ReachTitle();
        AwaitStart();
        Scenes.Find("TestServer")!.DestroyNow();
        PressStart();
        Assert.Contains("(-1)", Toast);
        AwaitStart();
    }

    [Fact]
    public void Maintenance_is_told_in_the_servers_words_and_a_refused_join_is_tried_again()
    {
        Server.Next("GuestAuthenticate").AnswerBy(_ => throw new Orin2Exception { ErrorCode = ServerOnChecking, Why = " Back at six " });
        Server.Next("Join").Refuse();
        ReachTitle();
        PressStart();
        Host.Until(() => Toast == "Back at six", "the message");
        Enter();
        Assert.Equal(2, Server.CallsOf("Join").Count);
    }

    [Fact]
    public void A_ban_and_an_update_are_explained()
    {
        Server.Next("GuestAuthenticate").Refuse(AbusingUserPopup);
        Server.Next("IsBan").Answer(new vBanned { Reason = "Cheating", PlayerName = "Maren", RemainTime = 60 });
        Server.Next("GuestAuthenticate")
            .AnswerBy(_ => throw new Orin2Exception { ErrorCode = NeedAppUpdate, Why = "https://example.invalid/" });
        ReachTitle();
        PressStart();
        Host.Until(() => Box, "the ban");
        Assert.Contains(Box.AllBelow<Label>(), label => label.Text.Contains("Cheating"));
        Assert.Equal([PlatformType.Guest, Device.Id], Server.CallsOf("IsBan")[0].Values);
        Box.Click_ButtonCancel();

        PressStart();
        Host.Until(() => Box, "the update");
        Host.Run(100);
        Assert.False(IsStartOffered);
        Box.Click_ButtonOK();
        Enter();
    }

    [Fact]
    public void An_account_that_is_being_withdrawn_enters_only_after_it_was_kept()
    {
        Server.Every("IsWithdrawalUser").Answer(true);
        Server.Next("CacelWithdrawal").Answer(null);
        ReachTitle();
        foreach (var answer in (Action[])[() => Host.Key(Key.Escape), () => Box.Click_ButtonOK(), () => Box.Click_ButtonCancel()])
        {
            PressStart();
            Host.Until(() => Box, "the question");
            answer();
        }

        Host.Until(() => Box, "the welcome");
        Assert.Single(Server.CallsOf("CacelWithdrawal"));
        Assert.Empty(Server.CallsOf("Join"));
        Server.ForgetOrders();
        Box.Click_ButtonOK();
        Host.Until(() => !Title, "the first scene");
        FolderServer.Await(Host, () => Title);
        Enter();
    }

    [Fact]
    public void A_closed_server_lets_nobody_start_and_a_forgotten_one_asks_for_a_choice()
    {
        Preferences.Set("ServerName", "Gone");
        ReachTitle();
        AppCdnDataManager.ServerListData!.Insert(0, new() { ServerName = "Old Steppe", ServerState = ServerListItem.Closed });
        PressStart();
        var rows = Title.scroll.Rows<ServerListItem>().ToArray();
        rows[0].ClickSelectServer();
        Assert.True(Title.ServerList.IsActive);
        Title.CloseServerList();
        PressStart();
        Assert.Equal(LocalSwitch.GetLocalUIString(UI_MESSAGE.ServerIsClosed), Toast);
        Assert.Empty(Server.Calls);

        Title.ShowServerList();
        Title.scroll.Rows<ServerListItem>().ElementAt(1).ClickSelectServer();
        Enter();
        Assert.Equal(AppCdnDataManager.ServerListData[1].ServerName, Preferences.Text("ServerName"));
    }

    [Fact]
    public void Back_asks_before_quitting_and_a_provider_that_is_absent_leaves_the_guest_his_account()
    {
        ReachTitle();
        AwaitStart();
        Host.Key(Key.Escape);
        Assert.True(GameClosePopup.closePopup.Alive());
        Host.Key(Key.Escape);
        Title.OnFacebookConnectBtn();
        Host.Until(() => Toast == RpcExceptionHandling.GetErrorString((int)FacebookConnectFailed), "the message");
        Assert.Equal(Device.Id, Preferences.Text("platformpid"));
        Enter();
    }
}
