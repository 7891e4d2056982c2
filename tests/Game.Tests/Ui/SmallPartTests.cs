namespace Game.Tests.Ui;

public sealed class SmallPartTests : PieceTest
{
    private const string Glyph = "char id=48 x=1 y=2 width=3 height=4 xoffset=0 yoffset=0 xadvance=5";

    [Theory]
    [InlineData("common a=9 b=8 c=64 d=64 pages=2", "only 1 texture")]
    [InlineData("char id=50 x=1", "'char' field")]
    [InlineData(Glyph + " page=1", "more than one texture")]
    [InlineData("", null)]
    public void A_font_keeps_what_stood_before_a_fault(string line, string? fault)
    {
        var font = new SceneObject("Font").Add<BitmapFont>();
        if (fault is not null) Host.Expect(fault);
        FontDescriptor.Read(font, $"page id=0 file=\"a.png\"\r\n{Glyph}\nkerning a=49 b=48 c=-2\n{line}\n{Glyph.Replace("48", "49")}");
        var zero = Assert.Single(font.Glyphs).Value;
        Assert.Equal(("a", 5, 15, -2), (font.SpriteName, zero.Advance, zero.Channel, zero.Kerning[49]));
    }

    [Fact]
    public void A_font_may_be_a_template_of_its_own() =>
        Assert.Equal((true, false), (FontSetting.GetFont("PictureFont").Alive(), FontSetting.GetFont("No font").Alive()));

    [Fact]
    public void A_screen_without_a_top_bar_may_have_a_way_back()
    {
        var hud = Make<BackButtonHud>("""
            <object>
              <BackButtonHud backButton="Back"/>
              <Widget name="Back" active="false"> <AlphaTween From="0" To="1" Duration="0.2" PlayOnShow="false"/> </Widget>
            </object>
            """);
        hud.Init(Root);
        foreach (var isShown in new[] { true, false })
        {
            hud.Show(isShown);
            Host.Run(10);
            Assert.Equal((true, isShown ? 1 : 0), (hud.backButton.IsActive, hud.backButton.Require<Widget>().Alpha));
        }
        Root.ShowFormType(EFormType.LobbyMainForm2, false);
        Root.ShowFormType(EFormType.SkillForm, false);
        hud.OnBack();
        Host.Run(30);
        Assert.Equal(EFormType.LobbyMainForm2, Current);
    }

    [Fact]
    public void What_goes_may_leave_an_effect()
    {
        var target = Make<TutorialTargetEffect>("""<Widget name="Target"> <TutorialTargetEffect/> </Widget>""");
        target.TargetEffect = Make<Widget>("""<Widget name="Burst" active="false"/>""").Owner;
        var field = new SceneObject("Field");
        target.Transform.MoveUnder(field.Transform, false);
        Host.Run();
        field.Restart();
        Assert.False(target.TargetEffect.IsActive);
        target.Owner.IsActive = false;
        Assert.True(target.TargetEffect.IsActive);
    }

    [Fact]
    public void A_scene_that_downloads_tells_of_it_and_leads_into_the_lobby()
    {
        var scene = new SceneObject("SceneManager").Add<LoadingSceneManager>();
        scene.ShowPopup("Download", "Too slow");
        Assert.Equal("Too slow", Scenes.First<Popup_LabelOnlyPopup>()!.Label1Basic.Text);
        scene.ChangeNextScene();
        Assert.Equal(SceneType.LobbyNew, GameManager.I.nextSceneType);
    }

    [Fact]
    public void The_waiting_sign_can_stay_away_for_a_moment()
    {
        UIManager.I.ShowLoadingView(false);
        var view = Scenes.First<LoadingView>()!;
        view.SetDelay(0.5f);
        Host.Run(14);
        Assert.False(view.Owner.IsActive);
        Host.Run(2);
        Assert.True(view.Owner.IsActive);
    }

    [Fact]
    public void The_last_touch_is_kept_and_a_lock_only_hides_it()
    {
        var (input, target) = (InputManager.I, Make<Widget>("""<Widget name="Spot" Size="90 90"> <BoxCollider/> </Widget>""").Owner);
        Host.Run(2);
        input.Lock();
        Host.HoldDown(target.Name);
        Host.Until(() => input.isToolTipActive, "the long press", 1.3f);
        Host.LetGo();
        Host.Run();
        Assert.Equal((InputState.Click, false, null), (input.inputState, input.isToolTipActive, input.GetEventTargetObj));
        input.UnLock();
        Assert.Same(target, input.GetEventTargetObj);
        Host.Press(new Vec2(5, 5));
        Assert.Same(input.Owner, input.GetEventTargetObj);
    }

    [Fact]
    public void Looks_depths_and_anchors_follow_their_components()
    {
        var select = Make<UISelect>("""
            <Widget Depth="10">
              <UISelect isSelect="true" isEnable="false" Select="Select" Normal="Normal" Disable="Disable"/> <UIDepthControl depth="10"/>
              <Widget name="Select" Depth="12"/> <Widget name="Normal" Depth="15"/>
              <object name="Disable"> <Panel Dock="screen fill"/> <object name="Inner"> <UIAnChorConect/> </object> </object>
            </Widget>
            """);
        Host.Run(3);
        Assert.Equal((false, false, true), Looks());
        Assert.Equal(Root.Require<InterfaceRoot>().Size, select.Below<UIAnChorConect>()!.Require<Widget>().Size);
        select.IsEnable = true;
        Assert.Equal((true, false, false), Looks());
        select.Require<UIDepthControl>().Depth = 50;
        Assert.Equal([50, 52, 55], select.AllBelow<Widget>(true).Take(3).Select(widget => widget.Depth));

        (bool, bool, bool) Looks() => (select.Select!.IsActive, select.Normal!.IsActive, select.Disable!.IsActive);
    }

    [Fact]
    public void A_hidden_effect_shows_itself_to_play()
    {
        var effect = Make<UIEffectSystem>("""
            <object active="false">
              <UIEffectSystem/> <object name="Sparks"> <Particles PlayOnShow="false"/> <ParticleRenderqCtrl/> </object>
            </object>
            """);
        Assert.True(effect.IsStopped);
        effect.Play();
        Host.Run(2);
        Assert.True(effect.IsPlaying);
    }

    [Fact]
    public void A_field_shows_a_fault_until_it_is_left()
    {
        var field = Make<InputFieldEventHandle>("""
            <use template="commonui:InputField">
              <InputFieldEventHandle normalSpriteIcon="icon_user" focusSpriteIcon="icon_edit" errorSpriteIcon="icon_warning"
                                     normalSpriteField="field" errorSpriteField="row"/>
              <Sprite name="Icon" Picture="icon_user"/>
            </use>
            """);
        field.Require<TextInput>().Selected = true;
        Host.Run(2);
        field.OnError();
        Host.Run();
        Assert.Equal("icon_warning", field.Icon.Picture);
        field.Require<TextInput>().Selected = false;
        Host.Run();
        Assert.Equal(("icon_user", "field"), (field.Icon.Picture, field.Require<Sprite>().Picture));
    }

    [Fact]
    public void A_follower_stands_where_its_target_is_seen()
    {
        var (eye, target) = (new SceneObject("Eye").Add<Camera>(), new SceneObject("Target").Transform);
        var follower = Make<UIFollowTarget>("<Widget> <UIFollowTarget/> </Widget>");
        target.Position = new(2, 1, 10);
        follower.SetTarget(target, eye);
        Host.Run(2);
        var (seen, shown) = (eye.ToViewport(target.Position), Root.UICam!.ToViewport(follower.Transform.Position));
        Assert.Equal(seen.X, shown.X, 0.001f);
        Assert.Equal(seen.Y, shown.Y, 0.001f);
        var place = follower.Transform.Position;
        Assert.True(Vec3.Distance(place with { Z = 0 }, Root.ConvertUIPos(place with { Z = 5 })) < 0.001f);
    }

    [Fact]
    public void What_came_with_its_tweens_goes_with_them()
    {
        var panel = Make<Widget>("""<Widget> <AlphaTween From="0" To="1" Duration="0.2" PlayOnShow="false"/> </Widget>""");
        BaseFormScene.ShowTweener(panel.Owner);
        Host.Run(10);
        Assert.Equal(1, panel.Alpha);
        BaseFormScene.HideTweener(panel.Owner);
        Host.Run(10);
        Assert.Equal(0, panel.Alpha);
    }

    [Theory]
    [InlineData(5, true, true)]
    [InlineData(5, false, false)]
    [InlineData(6, true, false)]
    public void A_review_is_due_after_the_first_win_of_a_chosen_stage(int stage, bool isFirst, bool isDue)
    {
        l_SystemVariable.List = [.. Enumerable.Range(0, 3).Select(i => new l_SystemVariable { Id = 183 + i, Data = "5", Type = "int" })];
        Cache.Me.IsStageFirstClear = isFirst;
        Assert.Equal(isDue, ReviewHelper.IsReview(new() { Id = stage }));
    }
}
