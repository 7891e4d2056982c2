namespace Game.Tests;

public sealed class FailureReportTests : GameTest
{
    [Theory]
    [InlineData(512, 1024, 512, 1024)]
    [InlineData(513, 1025, 511, 1023)]
    public void Long_texts_are_cut(int first, int second, int firstSent, int secondSent)
    {
        var query = HttpLoggingUtil.Query("lost & found", 42, new('a', first), new('b', second));
        Assert.Equal(
            $"lost%20%26%20found?uid=42&bid={AppConfig.CNST_APP_BUNDLE_ID}&ver={PatchManager.Version}&svr=none"
            + $"&m1={new string('a', firstSent)}&m2={new string('b', secondSent)}",
            query);
    }

    [Fact]
    public void Failures_reach_the_collector_but_broken_lines_do_not()
    {
        using var collector = new FolderServer(Files.Data);
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "log": "{{collector.Address}}" }""");
        HttpLoggingUtil.ReportClientLog("Exception", 42, "IOException: it broke", "System.Net.Sockets.Socket");
        HttpLoggingUtil.ReportClientLog("pvpresulterr1", 42, "IOException: it broke", "System.Net.Sockets.Socket");
        Host.Until(() => collector.Asked.Count > 0, "the report");
        Host.Run(3);
        Assert.Equal(["pvpresulterr1"], collector.Asked);
    }

    [Fact]
    public void The_makers_chat_hears_each_text_once_and_only_where_there_is_one()
    {
        var chat = SlackWebHookSender.I;
        chat.SendToProgrammers("lost");
        using var web = new FolderServer(Files.Data);
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "errorChat": "{{web.Address}}errors" }""");
        ServerAddresses.ReleaseInstance();
        for (var i = 0; i < 2; i++) chat.SendToErrorReport("the \"bow\"\nbroke", "Live");
        chat.SendToProgrammers("lost");
        FolderServer.Await(Host, () => web.Posted != "");
        Host.Run(3);
        Assert.Equal(["errors"], web.Asked);
        var payload = Uri.UnescapeDataString(web.Posted.Replace("payload=", "").Replace('+', ' '));
        Assert.EndsWith("the \"bow\"\nbroke, Server Zone=Live", JsonReading.ObjectIn(payload)?.Text("text"));
    }
}
