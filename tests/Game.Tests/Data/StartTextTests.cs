using System.Text;
using ContentBuild;

namespace Game.Tests;

public class StartTextTests : GameTest
{
    private readonly DirectoryInfo content;

    public StartTextTests() : this(Build()) { }

    private StartTextTests(DirectoryInfo content) : base(content.FullName) => this.content = content;

    public override void Dispose()
    {
        base.Dispose();
        content.Delete(true);
    }

    [Fact]
    public void TextsComeInThePlayersLanguageOrInEnglish()
    {
        var texts = new UITextMessageTable();
        OptionInfo.I.Language = "TH";
        Assert.Equal(["", "Lost.\nAgain?", "Quit", ""], Enumerable.Range(0, 4).Select(texts.GetUIMessage));
        OptionInfo.I.Language = "KO";
        Assert.Equal(("다시?", ""), (texts.GetUIMessage(1), texts.GetUIMessage(2)));
        Assert.Equal(["a", "b", "c"], Enumerable.Range(0, 3).Select(_ => TextTableSystem.I.NextLoadingMessage()).Order());
    }

    [Fact]
    public void CaptionsEndAtAnEmptyLineAndHaveNoOtherLanguage()
    {
        var captions = new IntroCaptionTable();
        OptionInfo.I.Language = "EN";
        Assert.Equal([new(0.5f, 2, "Ride"), new(0, 4, "Shoot")], captions.data!);
        OptionInfo.I.Language = "TH";
        Assert.Null(captions.data);
    }

    private static DirectoryInfo Build()
    {
        var folder = Directory.CreateTempSubdirectory();
        var bundle = new BundleFile("builtin");
        bundle.Add("UIMessage/EN/UiMessage_EN.txt", Encoding.UTF8.GetBytes("Lost.{n}Again?\nQuit\n"));
        bundle.Add("UIMessage/KO/UiMessage_KO.txt", Encoding.UTF8.GetBytes("다시?"));
        bundle.Add("UIMessage/EN/LoadingMessage_EN.txt", Encoding.UTF8.GetBytes("a\nb\nc\n"));
        bundle.Add("UIMessage/EN/IntroCaption_EN.txt",
            Encoding.UTF8.GetBytes("0.5\t2\t \"Ride\"\r\nbroken\nsoon\t4\tShoot\n \n5\t6\tNever"));
        bundle.Pack();
        File.WriteAllBytes(Path.Combine(folder.FullName, "builtin.assetbundle"), bundle.Bytes);
        return folder;
    }
}
