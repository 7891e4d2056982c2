namespace Game.Tests;

public sealed class LoadingTests() : GameTest(BuiltContent.Folder)
{
    private static LoadingViewer Screen => LoadingViewer.I;
    private static (float, string, string) Shown =>
        (Screen.SliderValue, Screen.Child("loadMsg")!.Owner.Require<Label>().Text, Screen.Child("filePer")!.Owner.Require<Label>().Text);

    [Fact]
    public void ProgressIsShownAsItsCallersWant()
    {
        l_TipMessageKo.LoadFromCSV("Id,Text");
        LoadingViewerUtil.SetProgress(0.5f);
        Assert.False(LoadingViewer.ExistInstance());
        LoadingViewerUtil.CreateLoadingViewer(true);
        LoadingViewerUtil.SetLoadingProgress(0.5f, "Half");
        LoadingViewerUtil.SetProgress(0.3f);
        var bar = Scenes.First<Slider>()!;
        for (var frame = 0; frame < 30; frame++)
        {
            Assert.Equal($"{(int)(bar.Value * 100)} %", Shown.Item3);
            Host.Run();
        }
        Assert.Equal((0.5f, "Half", "50 %"), Shown);
        LoadingViewerUtil.SetLoadingProgress(0.3f, "");
        Assert.Equal((0.3f, "Half", "30 %"), Shown);
        LoadingViewerUtil.SetLoadingPercent(0.999f);
        Assert.Equal((0.3f, "Half", "99 %"), Shown);
        LoadingViewerUtil.SetTipLoadingProgress(1.5f);
        Assert.Equal((1, "Half", "100 %"), Shown);
    }

    [Fact]
    public void ABattlesPictureCoversTheScreenOnceItIsThere()
    {
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Battle);
        var background = Screen.uiRoot.ChildAt(0).Owner;
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Battle);
        Assert.Equal((background, false), (Screen.uiRoot.ChildAt(0).Owner, background.IsActive));
        Screen.SetImage(0, "Arena");
        Assert.Equal((true, true), (background.IsActive, background.Require<Picture>().Texture.Alive()));
        Assert.False(LoadingViewerUtil.ClosePVPLoading(out _));
    }

    [Fact]
    public void OneScreenMayFollowAnotherInTheSameFrame()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        Host.Run();
        var first = Screen;
        LoadingViewerUtil.CloseLoadingViewer();
        LoadingViewerUtil.CloseLoadingViewer();
        LoadingViewerUtil.CreateLoadingViewer(false);
        Host.Run(2);
        Assert.True(LoadingViewer.ExistInstance() && Screen != first);
        LoadingViewerUtil.CloseLoadingViewer();
        Host.Run(2);
        Assert.False(LoadingViewerUtil.IsBattleLoading);
    }
}
