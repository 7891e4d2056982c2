using ContentBuild;

namespace Game.Tests;

/// <summary>A small content folder, built once for all tests that load something.</summary>
internal static class BuiltContent
{
    private const string Square =
        """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8" fill="#FF0000"/></svg>""";

    private static readonly Lazy<string> built = new(BuildSamples);

    /// <summary>What a host takes as its content.</summary>
    public static string Folder => built.Value;
    /// <summary>What a content server offers.</summary>
    public static string Server => Path.Combine(Folder, "server");

    /// <param name="files">Texts by their path in the content folder.</param>
    public static string Build(IEnumerable<(string Path, string Text)> files)
    {
        var folder = Directory.CreateTempSubdirectory("content-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        foreach (var (path, text) in files)
        {
            var file = Path.Combine(folder, "source", path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        ContentTypes.Register(typeof(GameManager).Assembly);
        var faults = new StringWriter();
        Assert.True(ContentBuilder.Run(Path.Combine(folder, "source"), folder, typeof(GameManager).Assembly, faults), faults.ToString());
        return Path.Combine(folder, "content");
    }

    private static string BuildSamples() => Build(
    [
        ("templates/commonui/Row.xml", """<object name="Row" layer="3" pos="1 2 3"><MeshRenderer/></object>"""),
        ("templates/newui/Shop.xml", """<object name="Shop"><use template="commonui:Row" name="First"/></object>"""),
        ("templates/builtin/Prefab/UI/LoadingUI.xml", """
            <object>
              <LoadingViewer/>
              <object name="LoadingBar"> <Slider name="progressiveSlider"/> </object>
              <Label name="loadMsg"/> <Label name="filePer"/> <object name="uiRoot"/> <object name="LoadingAnim"/>
              <Picture name="BackGround"/> <Widget name="Mask"/>
            </object>
            """),
        ("templates/builtin/Prefab/Loading/sa.xml", "<object/>"),
        ("templates/builtin/Prefab/Loading/loading2D.xml", "<object><Picture/></object>"),
        ("templates/builtin/Prefab/Loading/loadingPatch.xml", """
            <object>
              <PatchLoadingView> <uiTexture> <v>Now</v> <v>Next</v> </uiTexture> </PatchLoadingView>
              <Picture name="Now"/> <Picture name="Next"/>
            </object>
            """),
        ("pictures/builtin/Image/Arena.svg", Square),
        ("pictures/patchimage/Loading01.svg", Square),
        ("pictures/locale_ko/Title.svg", Square), ("pictures/locale_ja/Title.svg", Square), ("pictures/locale_en/Title.svg", Square),
        ("scenes/Main.xml", """<scene><object name="GameManager"><GameManager/></object></scene>"""),
        ("scenes/CI.xml", """<scene><object name="SceneManager"/><object name="Guest"/></scene>"""),
        ("scenes/LobbyNew.xml", """<scene><object name="SceneManager"/></scene>"""),
        ("scenes/maps/Arena00.xml", """<scene><object name="Grass"/></scene>"""),
        ("server/patch/game/Android/cdndata.xml", """
            <CdnDataInfo><GameInfo>
              <ZarnInfo ZarnPath="http://127.0.0.1/">
                <ServerList><ServerInfo ServerName="Here" ServerIndex="3" Other="x"/></ServerList>
              </ZarnInfo>
              <NoticeInfo><NoticeList>
                <Notice Version="2" NoticeId="7" NoticeTitle="News" NoticeFile="news.txt"/>
                <Notice Version="2" NoticeId="8" NoticeFile="lost.txt"/>
                <Notice Version="0" NoticeId="9" NoticeFile="news.txt"/>
                <Notice Version="1" NoticeId="10" NoticeFile="Permission"/>
              </NoticeList></NoticeInfo>
            </GameInfo></CdnDataInfo>
            """),
        ("server/patch/game/news.txt", "Two new bows"),
        ("server/patch/game/Permission", "1"),
    ]);
}
