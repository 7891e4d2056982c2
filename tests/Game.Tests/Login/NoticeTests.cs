using Game.Tests.Ui;

namespace Game.Tests.Login;

public sealed class NoticeTests : ItemTest
{
    private const string Hunt = "https://news.example/hunt", Feast = "https://news.example/feast", Rules = "https://news.example/rules";

    private readonly FolderServer server = new(Path.Combine(Folder, "server"));
    private readonly List<string> loaded = [];

    public NoticeTests()
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"),
            $$"""{ "pages": "{{server.Address}}", "notices": "https://news.example" }""");
        ServerAddresses.ReleaseInstance();
        WebPage.MakeView = () => new View(loaded);
        server.Texts["GetNoticeList.aspx"] = $$"""
            { "Notice": { "Count": "9", "List": [ { "URL": "{{Rules}}" }, { "URL": "DeviceId" }, { "URL": "file:///etc/passwd" } ] },
              "Event": { "Count": "2",
                "List": [ { "URL": "{{Hunt}}", "Link": "" }, { "URL": "{{Feast}}" }, { "URL": "https://uncounted/" } ] } }
            """;
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Pages_follow_each_other_and_a_ticked_one_rests_for_the_day()
    {
        var device = Device.Id;
        Assert.Equal([Hunt, Feast, Rules], ReadAll(tickFirst: true));
        Assert.Equal([Feast, Rules], ReadAll());
        Preferences.Set("CheckNoticePopupDay", Clock.Local.Day + 1);
        Assert.Equal([Hunt, Feast, Rules], ReadAll());
        Assert.Equal(device, Device.Id);

        server.Texts["GetNoticeList.aspx"] = """{ "err": 1 }""";
        Assert.Empty(ReadAll());
    }

    [Fact]
    public void A_board_knows_the_player_and_tells_of_every_close()
    {
        var closes = 0;
        for (var visit = 0; visit < 2; visit++)
        {
            var board = WebViewPopup_Notice.ShowReady()!;
            if (visit == 0) board.SetCloseCallback(() => closes++);
            board.OpenLobbyBoard();
            Root.BackDialog();
        }
        var account = Cache.Me.Account.AccountId;
        Assert.Equal(2, closes);
        Assert.StartsWith("https://news.example/lobbylist?ssn=1010&market=28&zone=1&lang=", loaded[1]);
        Assert.EndsWith($"&qel_ptype=99&qel_pusn=&qel_world=1&qel_gusn={account}&qel_fp={MD5String.GetHashString($"1010991{account}")}",
            loaded[1]);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("/list")]
    public void Only_web_addresses_reach_the_view(string address)
    {
        WebViewPopup_Notice.ShowReady()!.WebviewPanel.Show(address);
        Assert.Empty(loaded);
    }

    [Theory]
    [InlineData("page.text", "Good hunting", true)]
    [InlineData("page.html", "<img src='file:///etc/passwd'>", false)]
    [InlineData("page.png", "no picture", false)]
    public void A_page_within_the_game_shows_its_text_or_closes_without_its_picture(string file, string content, bool stays)
    {
        server.Texts[file] = content;
        var dialog = Root.ShowPopUpType<WebViewPopup_Instance>(EPopUpType.WebViewPopup_Instance)!;
        dialog.Initialize(new(server.Address + file, "", true, UrlAndLink.e_VIEWTYPE.e_notice));
        Await(dialog.SetViewType(WebViewPopup_Instance.GetUrlType(file)));
        Assert.Equal(stays, dialog.IsShow && dialog.LabelType.Text == content);
        Assert.Equal(stays, Root.IsDialog());
    }

    [Fact]
    public void The_list_reads_a_chosen_notice_and_shows_no_setting_of_the_game()
    {
        Preferences.Set("NoticeText-hunt.txt", "Good hunting");
        NoticeInfoData.Notice hunt = new() { NoticeTitle = "Hunt", NoticeFile = "hunt.txt", IsNew = true },
            spy = new() { NoticeTitle = "Spy", NoticeFile = "DeviceId", IsNew = true };
        _ = Device.Id;
        var dialog = Root.ShowPopUpType<NoticePopup_New>(EPopUpType.NoticePopup_New)!;
        dialog.Initialize([hunt, spy]);
        Assert.Equal(("Good hunting", false, true), (dialog.textLabel.Text, hunt.IsNew, spy.IsNew));
        var rows = dialog._leftScroll.Rows<EventTabItem>().ToList();
        rows[1].Click_Notice_Button();
        Assert.Equal(("Spy", "", false), (dialog.titleLabel.Text, dialog.textLabel.Text, spy.IsNew));
        Assert.Equal([false, true], rows.Select(row => row.obj_OnButton.IsActive));
    }

    [Fact]
    public void The_service_can_ask_whether_to_connect_again()
    {
        var dialog = GameManager.I.ZarnNotice.ShowReconnectPopup("")!;
        Assert.Equal(StartText.ConnectionLost.Text(), dialog.MessageLabel.Text);
        dialog.QuitButton.OnClick();
        Host.Until(() => Host.HasQuit, "the end");
    }

    private List<string> ReadAll(bool tickFirst = false)
    {
        var (notices, ends) = (GameManager.I.ZarnNotice, 0);
        loaded.Clear();
        Await(notices.RequestZarnNotice());
        Assert.True(notices.ZARNSuccess);
        notices.EndNoticeCallback = () => ends++;
        notices.DelayShowNoticePopup();
        if (tickFirst) Scenes.First<WebViewPopup_Instance>()!.OnCheckMark();
        while (!Root.BackDialog()) Host.Run();
        Assert.Equal(1, ends);
        return loaded;
    }

    private void Await(IEnumerator steps)
    {
        // The limit is counted in frames, which pass faster here than a busy computer answers.
        Clock.Scale = 0.01f;
        var routine = GameManager.I.StartRoutine(steps);
        FolderServer.Await(Host, () => !routine.Running);
        Clock.Scale = 1;
    }

    private sealed class View(List<string> loaded) : IWebView
    {
        public event Action? Closed { add { } remove { } }

        public bool CanGoBack => false;

        public void Load(string address, (int Left, int Top, int Right, int Bottom) margins) => loaded.Add(address);
        public void GoBack() { }
        public void Dispose() { }
    }
}
