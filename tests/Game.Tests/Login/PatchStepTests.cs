using Game.Tests.Battle;

namespace Game.Tests.Login;

/// <summary>What the player is asked and told while the content of a web server comes.</summary>
public sealed class PatchStepTests() : GameTest(WholeContent.Folder)
{
    private const string Extra = "Songs.bank";
    private const long Megabyte = 1 << 20;

    private readonly FolderServer server = new(Path.Combine(WholeContent.Folder, "server"));

    private static Popup_LabelOnlyPopup? Box => Scenes.First<Popup_LabelOnlyPopup>();
    private static bool IsAtTitle => Scenes.First<SocialConnectView>();

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(61 * Megabyte - 1, false)]
    [InlineData(61 * Megabyte, true)]
    public void Only_a_large_download_is_asked_about_and_only_once(long bytes, bool isAsked)
    {
        Start(bytes);
        Assert.Equal(isAsked, Box!.Label1Basic.Text.Contains("61.00 MB"));
        if (isAsked) Answer("OkButton");

        // The extra file is on the list only.
        Assert.Contains(Extra, Box!.LabelTip.Text);
        Assert.Equal("1.0.0", PatchManager.Version);
        server.Texts.Clear();
        Answer("PermissionButton/Ok");
        Assert.Equal((true, "1.95.5"), (IsAtTitle, PatchManager.Version));
        Assert.Single(server.Asked, "character.assetbundle");
    }

    [Fact]
    public void A_full_disk_is_told_and_the_start_goes_on_when_there_is_room()
    {
        var free = 161 * Megabyte - 1;
        PatchManager.I.FreeDisk = () => free;
        Start(61 * Megabyte);
        Assert.Equal(StartText.NoSpace.Text(), Box!.Label2Basic.Text);
        free++;
        Answer("PermissionButton/Ok");
        Assert.Contains("61.00 MB", Box!.Label1Basic.Text);
    }

    [Theory]
    [InlineData("<PatchInfo><DownLi", "patchfile.xml")]
    [InlineData("<PatchInfo/>", "Android")]
    public void A_broken_list_is_told_and_asked_for_again(string list, string detail)
    {
        server.Texts["patchfile.xml"] = list;
        Start();
        Assert.Contains(detail, Box!.LabelTip.Text);
        server.Texts.Clear();
        Answer("PermissionButton/Ok");
        Assert.True(IsAtTitle);
    }

    [Fact]
    public void A_download_can_run_without_the_loading_screen()
    {
        Start(61 * Megabyte);
        server.Texts.Clear();
        LoadingViewerUtil.CloseLoadingViewer();
        var patch = PatchManager.I;
        patch.Patience = 0;
        patch.CheckFullBuild();
        FolderServer.Await(Host, () => patch.IsPatchFileCheckComplete);
        patch.StartDownloadPatchFiles();
        FolderServer.Await(Host, () => patch.IsCompelete || LoadingViewer.ExistInstance());
        Assert.Equal((false, "1.95.5"), (LoadingViewer.ExistInstance(), PatchManager.Version));
    }

    /// <summary>With a list whose files have so many bytes together.</summary>
    private void Start(long bytes)
    {
        var list = File.ReadAllText(Directory.GetFiles(WholeContent.Folder, "patchfile.xml", SearchOption.AllDirectories).Single());
        var due = XmlLoader.Deserialize<PatchData>(list).DownList
            .Where(entry => entry.Type != (int)EPatchType.Etc && (entry.Type != (int)EPatchType.Locale || entry.Name.Contains("_en")
                || entry.Name.Contains("_ko"))).Sum(entry => entry.Size);
        server.Texts["patchfile.xml"] =
            list.Replace("</DownList>", $"""<DownloadInfo Name="{Extra}" Size="{bytes - due}" Type="3"/></DownList>""");
        Start();
    }

    private void Start()
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "content": "{{server.Address}}patch/" }""");
        Preferences.Set(IntroVideoManager.IntroVideoPlayed, 1);
        Scenes.Load("Main");
        FolderServer.Await(Host, () => Box);
    }

    private void Answer(string button)
    {
        Host.Run(10);
        Host.Press(button);
        FolderServer.Await(Host, () => Box || IsAtTitle);
    }
}
