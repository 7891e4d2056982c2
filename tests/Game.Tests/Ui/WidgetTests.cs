namespace Game.Tests.Ui;

public sealed class WidgetTests : PieceTest
{
    [Fact]
    public void ACountdownThatIsStartedAgainEndsOnceAndIsRightAfterHiding()
    {
        var time = Make<Countdown>("""<use template="commonui:TimeLeft"/>""");
        var ended = new List<string>();
        time.Run(TimeSpan.FromSeconds(-5), onEnd: () => ended.Add("replaced"));
        time.Run(TimeSpan.FromHours(51));
        Assert.Equal("51:00:00", time.Text);
        time.Run(TimeSpan.FromSeconds(3), onEnd: () => ended.Add("last"));
        time.Owner.IsActive = false;
        Host.Run(40);
        time.Owner.IsActive = true;
        Host.Run(2);
        Assert.Equal("00:00:02", time.Text);
        Host.Run(90);
        Assert.Equal(("00:00:00", "last"), (time.Text, ended.Single()));
    }

    [Fact]
    public void AReplyReachesOnlyALivingScreenButAFailureIsAlwaysTold()
    {
        var screen = Make<Widget>("<Widget/>");
        Live<Widget>.Set(screen);
        var heard = new List<string>();
        var reply = screen.Then<string>(heard.Add, () => heard.Add("failed"));
        reply("first", null);
        Assert.Same(screen, Live<Widget>.Instance);
        screen.Owner.DestroyNow();
        reply("late", null);
        Assert.False(Root.IsDialog());
        reply(null, Orin2Exception.NotServed());
        Assert.Equal(("first", true, false), (heard.Single(), Root.IsDialog(), Live<Widget>.IsAlive));
    }

    [Fact]
    public void APriceKeepsNothingOfTheLastOne()
    {
        var price = Make<PriceView>("""<use template="commonui:Price"/>""");
        price.Show("", 1200, 1500, canPay: false);
        Assert.Equal(("1,200", Palette.Red, true), (price.Sum.Text, price.Sum.Colour, price.Before.Owner.IsActive));
        price.Show("Sold out");
        Assert.Equal((Palette.Gold, false), (price.Sum.Colour, price.Before.Owner.IsActive));
    }

    [Fact]
    public void LabelsOnTheScreenFollowAChangeOfLanguage()
    {
        var label = Make<Label>("<Label> <LocaleConvertSimple/> </Label>");
        foreach (var language in new[] { "UG", "ZH_CN" })
        {
            LocalSwitch.SetLocalLanguageState(language);
            Assert.Equal((LocalSwitch.GetFont(language), language == "UG"), (label.Font, label.RightToLeft));
        }
    }

    [Fact]
    public void AButtonShrinksUnderTheFingerAndNeverStaysSmall()
    {
        var button = Make<Button>("""<use template="commonui:ButtonPrimary"> <ButtonScaleAnimation durationTime="0.3"/> </use>""");
        foreach (var isHiddenMeanwhile in new[] { false, true })
        {
            button.OnPress(true);
            Host.Run(4);
            Assert.InRange(button.Transform.LocalScale.X, 0.9f, 0.99f);
            if (isHiddenMeanwhile) button.Owner.Restart();
            Host.Run(isHiddenMeanwhile ? 1 : 10);
            Assert.Equal(1, button.Transform.LocalScale.X);
        }
    }

    [Fact]
    public void ButtonsThatWereDimmedWhileHiddenHearNothingAndGetTheirLooksBack()
    {
        var covered = Make<UIDimmedButton>("""
            <object active="false">
              <Widget name="Covered" pos="-100 0"> <BoxCollider/> <UIDimmedButton/> <Widget name="dimmedSpr"/> </Widget>
              <Widget name="Grey" pos="100 0"> <BoxCollider/> <UIDimmedLabelButton/> <Label name="dimmedLabel" Colour="gold"/> </Widget>
            </object>
            """);
        var (piece, clicks) = (covered.Transform.Parent!.Owner, 0);
        var grey = piece.Below<UIDimmedLabelButton>(true)!;
        foreach (var button in piece.AllBelow<Button>(true)) button.Clicked.Add(() => clicks++);
        foreach (var isOn in new[] { false, true })
        {
            covered.SetActivate(isOn);
            grey.SetActivate(isOn);
            piece.IsActive = true;
            Host.Run();
            Host.Press("Piece/Covered");
            Host.Press("Piece/Grey");
            Assert.Equal((isOn ? 2 : 0, !isOn, isOn), (clicks, covered.dimmedSpr!.IsActive, grey.dimmedLabel!.Colour == Palette.Gold));
        }
    }

    [Fact]
    public void APopupScreenClosesByItsButtonWhichTakesNoSecondClick()
    {
        Root.Initialize();
        Root.ShowFormType(EFormType.SkillForm, true);
        Root.ShowFormType(EFormType.RewardReceivePopup, true);
        Host.Run(10);
        Host.Press("Frame/Close");
        Assert.Equal(EFormType.SkillForm, Current);
        var closing = Host.Find("Frame/Close");
        Assert.False(closing.Require<BoxCollider>().IsOn);
        Host.Run(30);
        Assert.False(closing);
    }

    [Fact]
    public void ASidePanelBeginsOutAndSlidesIn()
    {
        const float shown = -190, hidden = -710;
        var panel = Make<TogglePanel>("""
            <Widget>
              <TogglePanel tweener="."/> <Sprite name="arrow"/>
              <PositionTween PlayOnShow="false" From="-710 0 0" To="-190 0 0" Duration="0.2"/>
            </Widget>
            """);
        Host.Run(2);
        Assert.Equal((shown, -1), (panel.Transform.LocalPosition.X, panel.arrow.Transform.LocalScale.X));
        panel.OnToggle();
        Host.Run(10);
        Assert.Equal((hidden, 1), (panel.Transform.LocalPosition.X, panel.arrow.Transform.LocalScale.X));
    }
}
