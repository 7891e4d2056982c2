namespace Game.Tests.Ui;

public sealed class ScreenTests : ScreenTest
{
    /// <summary>Screens that are opened one after another, and what the Back key then leads to.</summary>
    [Theory]
    [InlineData("LobbyMainForm2 SkillForm InventoryForm", "SkillForm LobbyMainForm2")]
    [InlineData("SkillForm InventoryForm SkillForm", "InventoryForm SkillForm LobbyMainForm2")]
    [InlineData("LobbyMainForm2 IntroForm SkillForm", "LobbyMainForm2")]
    [InlineData("LobbyMainForm2 PVEChapterForm", "AdventureForm LobbyMainForm2")]
    [InlineData("SkillForm QuestPopup", "SkillForm LobbyMainForm2")]
    [InlineData("SkillForm QuestPopup InventoryForm", "SkillForm LobbyMainForm2")]
    [InlineData("SkillForm QuestPopup LobbyMainForm2 InventoryForm", "LobbyMainForm2")]
    public void BackLeadsTheWayThatOneCame(string opened, string back)
    {
        foreach (var screen in opened.Split(' '))
            Assert.Equal(screen, Root.ShowFormType(Enum.Parse<EFormType>(screen), false)!.Type.ToString());
        foreach (var screen in back.Split(' '))
        {
            Root.OnBack();
            Host.Until(() => !Root.IsLoadingUI && Current is not null, screen);
            Assert.Equal(screen, Current.ToString());
        }
        Assert.Single(Scenes.All<BaseForm>());
    }

    [Fact]
    public void APopupLeavesTheScreenBehindItAsItWas()
    {
        Root.Initialize();
        var behind = Root.ShowFormType(EFormType.SkillForm, false)!;
        var popup = Root.ShowFormType(EFormType.QuestPopup, false)!;
        Assert.Equal((popup, behind), (Root.currentForm, Root.prevForm));
        popup.OnClose();
        Assert.Equal((behind, null, true), (Root.currentForm, Root.prevForm, popup.Alive()));
        Host.Run(20);
        Assert.Equal((false, true), (popup.Alive(), behind.Alive()));
        Assert.Equal(EFormType.QuestPopup, Root.ShowFormType(EFormType.QuestPopup, false)!.Type);
    }

    [Fact]
    public void OneScreenOpensAtATime()
    {
        var calls = new List<string>();
        Root.StartRoutine(Root.FadeShowForm(EFormType.SkillForm, false, () => calls.Add("skills")));
        Root.ShowFormTypeToAsync(EFormType.InventoryForm, () => calls.Add("bag"));
        Assert.Null(Root.ShowFormType(EFormType.InventoryForm, false));
        Root.OnBack();
        Host.Until(() => !Root.IsLoadingUI, "the skills");
        Assert.Equal(EFormType.SkillForm, Current);
        Root.ShowFormTypeToAsync(EFormType.SkillForm, () => calls.Add("again"));
        Root.StartRoutine(Root.FadeShowForm(EFormType.SkillForm, false, () => calls.Add("never")));
        Assert.Equal(["skills", "again"], calls);
    }

    [Fact]
    public void AMissingScreenLeavesTheOldOne()
    {
        Root.ShowFormType(EFormType.SkillForm, false);
        Assert.Equal(EFormType.SkillForm, Root.ShowFormType(EFormType.GuildForm, false)!.Type);
        Root.StartRoutine(Root.FadeShowForm(EFormType.GuildForm, false, null));
        Host.Run(30);
        Assert.Equal((EFormType.SkillForm, false), (Current, Root.IsLoadingUI));
        Assert.Single(Scenes.All<SimpleToastPopup>());
        Assert.Equal(EFormType.InventoryForm, Root.ShowFormType(EFormType.InventoryForm, false)!.Type);
    }

    [Fact]
    public void ClearingClosesAPopupAndWhatStandsBehindIt()
    {
        Root.ShowFormType(EFormType.SkillForm, false);
        Root.ShowFormType(EFormType.QuestPopup, false);
        Root.Clear();
        Assert.Empty(Scenes.All<BaseForm>());
    }

    [Fact]
    public void WhatStandsAtTheSidesKeepsClearOfANotchOnce()
    {
        ChannelSdkInterface.Instance = new NotchedPhone();
        ChinaInitToolManager.I.SetSafeHeight();
        ChannelSdkInterface.Instance = null!;
        var screen = Root.ShowFormType(EFormType.SkillForm, false)!;
        var held = screen.Owner.Put("Held").Add<Widget>();
        (held.Size, held.Left) = (default, new() { ToParent = true, Offset = -600 });
        screen._sceneObjects = [screen.Owner.Put("Left", -600).Transform, screen.Owner.Put("Right", 600).Transform, held.Transform];
        var sides = screen._sceneObjects;
        screen.ShowForm();
        screen.ShowForm();
        held.UpdateAnchors();
        Assert.Equal([-560, 560, -560], sides.Select(side => side.LocalPosition.X));
    }

    private sealed class NotchedPhone : ChannelSdkInterface
    {
        public override string ChannelName() => "phone";
        public override int GetSafeHeight() => 60;
    }

    [Fact]
    public void AMaskOpensWhereAPointOfTheInterfaceIsSeen()
    {
        var mask = Root.Owner.Put("Mask").Add<UIMaskTexture>();
        mask.SetUIPos(Root.Transform.Position);
        Assert.Equal(new(640, 360, 600, 400), mask.ClipRect);
    }

    [Fact]
    public void PagesAreMadeWhenTheyAreFirstChosen()
    {
        // Left by a screen with more tabs.
        BaseTabForm.currentType = 5;
        var tabs = (BaseTabForm)Root.ShowFormType(EFormType.ForgeForm, false)!;
        Assert.Equal([null, true], tabs.TabControls.Select(page => page?.IsShow));
        tabs.SelectTab(0);
        Assert.Equal([true, false], tabs.TabControls.Select(page => page?.IsShow));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ASlowPageGivesTheLoadingViewBack(bool isLeftEarly)
    {
        var tabs = (AsyncBaseTabForm)Root.ShowFormType(EFormType.ShopForm, false)!;
        Assert.True(UIManager.I.IsLoadingView());
        if (isLeftEarly) Root.ShowFormType(EFormType.SkillForm, false);
        Host.Run(8);
        Assert.False(UIManager.I.IsLoadingView());
        Assert.Equal([isLeftEarly ? null : true, null], tabs.TabControls.Select(page => page?.IsShow));
    }
}
