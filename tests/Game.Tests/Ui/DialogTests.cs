namespace Game.Tests.Ui;

public sealed class DialogTests : ScreenTest
{
    private readonly List<string> answers = [];

    [Fact]
    public void BackClosesTheDialogThatWasOpenedLast()
    {
        Root.ShowFormType(EFormType.SkillForm, false);
        var help = Root.ShowPopUpType(EPopUpType.HelpPopup)!;
        var credits = Root.ShowPopUpType(EPopUpType.CreditPopup)!;
        help.OnHide();
        help.Show();
        Root.OnBack();
        Assert.Equal((false, true), (help.Alive(), credits.Alive()));
        var next = Root.ShowPopUpType(EPopUpType.HelpPopup, dialog => false)!;
        Assert.Equal((false, 1), (next.IsShow, Root.DialogCount));
        // The next of a kind may open while the last one is still closing.
        credits.OnClose();
        var again = Root.ShowPopUpType(EPopUpType.CreditPopup)!;
        Host.Run();
        Root.OnBack();
        Assert.Equal((false, EFormType.SkillForm), (again.Alive(), Current));
    }

    /// <summary>What the player does with a message, by its buttons, and which answers come.</summary>
    [Theory]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCANCEL, "ok", "yes")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCANCEL, "cancel", "no")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCANCEL, "close", "no")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCANCEL, "back", "")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKONLY, "ok", "yes")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKONLY, "back", "yes")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKONLY, "clear", "yes")]
    [InlineData(E_BUTTONSTYLE.BUTTON_QUEST, "back", "no")]
    public void AMessageIsAnsweredOnce(E_BUTTONSTYLE buttons, string deed, string answer)
    {
        Root.ShowFormType(EFormType.SkillForm, false);
        var box = Ask("Sure?", buttons);
        if (deed == "ok") box.Click_ButtonOK();
        else if (deed == "cancel") box.Click_ButtonCancel();
        else if (deed == "close") box.Click_CloseButton();
        else if (deed == "clear") Root.ClearDialog();
        else Root.OnBack();
        Assert.Equal(answer, string.Concat(answers));
        Assert.Equal((false, 0), (box.IsShow, Root.DialogCount));
    }

    [Fact]
    public void AnAnswerMayAskTheNextQuestion()
    {
        var box = UIManager.I.ShowLabelOnlyPopup("", "First", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY,
            () => Ask("Second", E_BUTTONSTYLE.BUTTON_OKONLY))!;
        box.SetOnlyClose();
        box.Click_ButtonOK();
        Assert.Equal((true, 0), (box.AlreadyShown("Title", "Second"), answers.Count));
        Assert.True(Root.HasEqualLabelPopup(EPopUpType.Popup_LabelOnlyPopup, "Title", "Second"));
        box.Click_CloseButton();
        Assert.Equal(["no"], answers);
    }

    [Fact]
    public void AMessageShowsWhatItsLayoutHasTextsFor()
    {
        var box = Ask("Plain", E_BUTTONSTYLE.BUTTON_OKCANCEL);
        box.SetLabeStyle(E_LABELSTYLE.LABEL_POINT, ["too", "few"]);
        Assert.Equal((true, "Plain"), (box._LableType1.InScene, box.Label1Basic.Text));
        box.SetLabeStyle(E_LABELSTYLE.LABEL_BUYHASICON, ["Arrows", "A bundle", 20, ItemSubCategory.Gold, true]);
        box.SetButtonStyle(E_BUTTONSTYLE.BUTTON_BUYCANCEL, null, null);
        box.SetPriceButtonString(1234567, "Take it");
        Assert.Equal((false, true, "20", "1,234,567"),
            (box._LableType1.InScene, box._LableType5.InScene, box.LabelCount5.Text, box.BuyCalcelLabel.Text));
        Assert.Equal($"{(int)UI_MESSAGE.AdvanceGotoStore}", box.BuyCalcelOrGotoShopLabel.Text);
        // The next message leads nowhere.
        Assert.Equal($"{(int)UI_MESSAGE.NoticePopup_01}", Ask("Full", E_BUTTONSTYLE.BUTTON_BUYCANCEL).BuyCalcelOrGotoShopLabel.Text);
    }

    /// <summary>The server may have a word to say while a question stands.</summary>
    [Fact]
    public void AMessageKeepsNothingOfTheOneWhosePlaceItTakes()
    {
        var box = Ask("First", E_BUTTONSTYLE.BUTTON_OKCANCEL);
        var usual = PlaceOfOk();
        UIManager.I.ShowLabelOnlyPopupWithPosChanage(
            "Title", "Second", E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY, null, null, "Spend", "Ride");
        Assert.NotEqual(usual, PlaceOfOk());
        Ask("Third", E_BUTTONSTYLE.BUTTON_OKCANCEL).SetLabeStyle(E_LABELSTYLE.LABEL_CAPTION, ["Fourth", "in two lines"]);
        Assert.Equal((usual, false), (PlaceOfOk(), box.AlreadyShown("Title", "Third")));

        Vec3 PlaceOfOk() => box.PermissionLinkLabel.Transform.Parent!.LocalPosition;
    }

    [Fact]
    public void AMessageOutlivesTheLoadingScreenBeforeWhichItStands()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        var box = Ask("Go on?", E_BUTTONSTYLE.BUTTON_OKCANCEL);
        Assert.Equal(LoadingViewer.I.uiRoot, box.Transform.Parent);
        LoadingViewerUtil.CloseLoadingViewer();
        Host.Run(2);
        Assert.Equal((true, Root.popupPanel), (box.Owner.InScene, box.Transform.Parent));
        box.Click_ButtonOK();
        Assert.Equal(["yes"], answers);
    }

    [Fact]
    public void WhoWaitsLongestHidesTheLoadingView()
    {
        var ui = UIManager.I;
        for (var i = 0; i < 3; i++) ui.ShowLoadingView(i == 1);
        ui.HideLoadingView();
        ui.HideLoadingView();
        Assert.True(ui.IsLoadingView());
        ui.HideLoadingView();
        ui.HideLoadingView();
        Assert.False(ui.IsLoadingView());
        ui.ShowLoadingView(false);
        Assert.Equal((true, false), (ui.IsLoadingView(), Scenes.First<LoadingView>()!.ReconnectLabel.Owner.InScene));
        ui.ShowLoadingView(false);
        ui.ClearPopup();
        Assert.False(ui.IsLoadingView());
    }

    [Theory]
    [InlineData("Maren", false)]
    [InlineData("", true)]
    [InlineData("Ma\u00A0ren", true)]
    [InlineData("Ma＆ren", true)]
    public void ARefusedNameIsExplained(string name, bool isRefused) =>
        Assert.Equal((isRefused, isRefused), (UIManager.I.IsHasSpecial(name), Root.IsDialog()));

    private Popup_LabelOnlyPopup Ask(string text, E_BUTTONSTYLE buttons) =>
        UIManager.I.ShowLabelOnlyPopup("Title", text, buttons, E_LABELSTYLE.LABEL_ONLY, () => answers.Add("yes"), () => answers.Add("no"))!;
}
