namespace Journeys;

/// <summary>The start with content and directory on a web server of this computer.</summary>
public abstract class WebStartSheet : StartSheet
{
    private FolderServer? server;

    public override string[] Meant => ["The game cannot start"];

    protected virtual bool IsThere => Scenes.First<Popup_LabelOnlyPopup>().Alive();

    protected sealed override void Prepare()
    {
        server = new(Path.Combine(Files.Package, "server"));
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"),
            $$"""
            { "content": "{{server.Address}}patch/", "directory": "{{server.Address}}directory/", "payloadKey": "{{Connection.Key}}" }
            """);
        PatchManager.RemoveDLS();
        Prepare(server);
    }

    protected sealed override IEnumerator Watch()
    {
        using var open = server;
        yield return Wait.Until(() => Scenes.First<NetConnectView>().Alive());
        // The directory's time is counted in frames, which without a window pass faster than a server answers.
        Clock.Scale = 0.001f;
        yield return Wait.Until(() => GameManager.I.ZarnSystem.ZARNSuccess || IsThere);
        Clock.Scale = 1;
        yield return Wait.Until(() => IsThere);
        yield return Wait.RealSeconds(0.5f);
    }

    protected abstract void Prepare(FolderServer server);
}

public sealed class MaintenanceSheet : WebStartSheet
{
    protected override void Prepare(FolderServer server) => server.Texts["ServerInfo"] = """
        { "Code": "1", "globalMsg": { "maintenance": { "utcStartTime": "2026-03-01 02:00", "utcEndTime": "2026-03-01 06:30",
          "messages": { "en": "We are mending the arena's fences.\nPlease come back later.\n",
            "ko": "투기장을 손보고 있어요. 잠시 뒤 다시 와 주세요.\n" } } } }
        """;
}

public sealed class WrongVersionSheet : WebStartSheet
{
    protected override void Prepare(FolderServer server) =>
        server.Texts["ServerInfo"] = """{ "Code": "0", "Version": { "Android": "9.9.9" } }""";
}

public sealed class NoDirectorySheet : WebStartSheet
{
    protected override void Prepare(FolderServer server) => server.Faults["ServerInfo"] = new([FolderServer.Fault.Missing]);
}

public sealed class PatchQuestionSheet : WebStartSheet
{
    protected override void Prepare(FolderServer server)
    {
        var list = Directory.GetFiles(Files.Package, "patchfile.xml", SearchOption.AllDirectories).Single();
        server.Texts["patchfile.xml"] = File.ReadAllText(list)
            .Replace("</DownList>", """<DownloadInfo Name="Songs.bank" Size="88000000" Type="3"/></DownList>""");
    }
}

/// <summary>A download that takes long enough for its pictures.</summary>
public sealed class PatchProgressSheet : WebStartSheet
{
    protected override bool IsThere => Scenes.First<PatchLoadingView>().Alive();

    protected override void Prepare(FolderServer server) => server.Faults[".bank"] = new([FolderServer.Fault.Silent]);
}

public sealed class PatchFailureSheet : WebStartSheet
{
    protected override void Prepare(FolderServer server) => server.Faults["UI.bank"] = new([FolderServer.Fault.Changed]);
}
