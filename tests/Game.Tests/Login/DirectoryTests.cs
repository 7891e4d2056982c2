using System.Text.Json;
using Game.Tests.Battle;
using ZARN;

namespace Game.Tests.Login;

/// <summary>The start with a server directory on a web server of this computer.</summary>
public sealed class DirectoryTests() : GameTest(WholeContent.Folder)
{
    private const string Words = """
        "globalMsg": { "maintenance": { "messages": { "en": "Mending [ff0000]fences" } }, "marketUpdate": 7 }
        """;

    private readonly FolderServer server = new(BuiltContent.Server);

    private static ZarnSystemComponent Directory => GameManager.I.ZarnSystem;
    private static Popup_LabelOnlyPopup Box => Scenes.First<Popup_LabelOnlyPopup>()!;
    private static string Told => TextOf(Box);

    private static string TextOf(Popup_LabelOnlyPopup box) => string.Join(' ', box.AllBelow<Label>().Select(label => label.Text));

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData("0")]
    [InlineData("FileUpdate")]
    [InlineData("7")]
    public void The_game_goes_on(string code)
    {
        Assert.True(Ask($$"""{ "Code": "{{code}}", "Version": { "Android": "{{AppConfig.GetBundleVersion()}}" }, "Whitelist": "a,b" }"""));
        Assert.Equal(["a", "b"], Directory.GetWhiteList()!);
        Assert.Equal($$"""{"bundle_id":"com.qel.orin2.gl.cn","market_type":12,"version":"{{AppConfig.GetBundleVersion()}}"}""",
            server.Posted);
    }

    [Theory]
    [InlineData("""{ "Code": "-2" }""", "(2000)")]
    [InlineData("""{ "Code": "1" }""", "being looked after")]
    [InlineData($$"""{ "Code": "1", {{Words}} }""", "fences")]
    [InlineData($$"""{ "Code": "2", {{Words}} }""", "Please update")]
    [InlineData("""{ "Code": "0", "Version": { "Android": "9.9.9" } }""", "Please update")]
    public void A_refusal_is_told_and_ends_the_game(string reply, string told)
    {
        Assert.False(Ask(reply));
        Assert.Contains(told, Markup.Strip(Told));
        Assert.DoesNotContain("[ff0000]", Told);
        Host.Run(10);
        Host.Press("OkButton");
        Host.Until(() => Host.HasQuit, "the end");
    }

    [Theory]
    [InlineData("<html>", FolderServer.Fault.None, "(2003)")]
    [InlineData("""{ "Code": "soon" }""", FolderServer.Fault.None, "(2003)")]
    [InlineData("""{ "Code": "0", "Server": 3 }""", FolderServer.Fault.None, "(2003)")]
    [InlineData("{}", FolderServer.Fault.Missing, "(2006) Status 404")]
    [InlineData("{}", FolderServer.Fault.Silent, "(2006) Time Out")]
    public void No_readable_answer_is_a_failure_with_another_try(string reply, FolderServer.Fault fault, string told)
    {
        server.Faults["ServerInfo"] = new([fault]);
        Assert.False(Ask(reply, isSilent: fault == FolderServer.Fault.Silent));
        Assert.Contains(told, Told);
        Assert.Contains(StartText.Retry.Text(), Told);
    }

    [Theory, InlineData("1"), InlineData("-2")]
    public void A_later_check_goes_on_only_while_the_directory_agrees(string code)
    {
        Assert.True(Ask("""{ "Code": "0" }"""));
        FolderServer.Await(Host, () => Scenes.First<SocialConnectView>());
        var passes = 0;
        GameManager.I.CheckZarnState(() => passes++);
        FolderServer.Await(Host, () => passes > 0);
        server.Texts["ServerInfo"] = $$"""{ "Code": "{{code}}" }""";
        GameManager.I.CheckZarnState(() => passes++);
        FolderServer.Await(Host, () => Box);
        Assert.Equal((1, false), (passes, Directory.ZARNSuccess));
        var (lastWord, told) = (Box, Told);
        // Another message comes, and another screen opens.
        UIManager.I.Tell("A friend has written.");
        UIManager.BaseScene!.ClearDialog();
        Host.Run(3);
        Assert.True(lastWord && !Host.HasQuit);
        Assert.Equal(told, TextOf(lastWord));
    }

    [Fact]
    public void Who_plays_already_goes_on_when_the_directory_fails()
    {
        Assert.True(Ask("""{ "Code": "0" }"""));
        GameManager.I.SetScene(SceneType.LobbyNew, null);
        server.Faults["ServerInfo"] = new([FolderServer.Fault.Missing]);
        GameManager.I.CheckZarnState();
        FolderServer.Await(Host, () => !Directory.ZARNSuccess);
        Assert.False(Box);
    }

    [Fact]
    public void A_server_without_an_address_is_refused_and_the_last_choice_stays()
    {
        Assert.True(Ask("""
            { "Code": "0", "Server": [
              { "Url": "10.0.0.1:7000:East:x", "ext": "cdn:http://a:80/,noti:https://b/,cdn:c,lang:UG|VI", "versionState": 3 },
              { "Url": "10.0.0.2:7000" }, { "Url": "10.0.0.3:port:West" }, {}, null ] }
            """));
        Assert.True(Directory.SetServerInfo(0));
        Assert.All([1, 2, 3, 4, 5, -1], index => Assert.False(Directory.SetServerInfo(index)));
        Assert.Contains("(2004)", Told);
        Assert.Equal(("10.0.0.1", "7000", "East"), (Directory.serverIp, Directory.serverPort, Directory.serverName));
        Assert.Equal(("http://a:80/", "https://b/", true),
            (Directory.GetCDNAddress(), Directory.GetNotiAddress(), Directory.IsReviewState()));
        Assert.Equal((true, false), (Directory.isSupportedEntendedLanguage("VI"), Directory.isSupportedEntendedLanguage("V")));
    }

    [Theory]
    [InlineData("ZH_TW", "tw")]
    [InlineData("VI", "en")]
    public void Maintenance_is_told_in_the_language_and_by_the_clock_of_the_player(string language, string words)
    {
        OptionInfo.I.Language = language;
        var inner =
            """{ "utcStartTime": "2026-03-01 02:05", "utcEndTime": "2026-03-01T06:30Z", "messages": { "en": "en", "zh-tw": "tw" } }""";
        var message = new ZarnGlobalMessage();
        message.SetZarnGlobalMessage(JsonSerializer.SerializeToElement(new { maintenance = inner }));
        var start = new DateTime(2026, 3, 1, 2, 5, 0, DateTimeKind.Utc).ToLocalTime();
        Assert.Equal($"{words}({start:HH:mm}~{start.AddMinutes(265):HH:mm})", message.GetGlobalMessage("1"));
    }

    /// <summary>Whether the game may go on.</summary>
    private bool Ask(string reply, bool isSilent = false)
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "directory": "{{server.Address}}", "payloadKey": "{{Connection.Key}}" }""");
        server.Texts["ServerInfo"] = reply;
        Preferences.Set(IntroVideoManager.IntroVideoPlayed, 1);
        Scenes.Load("Main");
        Host.Until(() => Scenes.First<NetConnectView>(), "the directory's view");
        // The limit is counted in frames, which pass faster here than a busy computer answers.
        Clock.Scale = isSilent ? 1 : 0.01f;
        FolderServer.Await(Host, () => Box || Directory.ZARNSuccess);
        Clock.Scale = 1;
        return Directory.ZARNSuccess;
    }
}
