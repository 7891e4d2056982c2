namespace Game.Tests.Ui;

public sealed class MovementTests : PieceTest
{
    private readonly List<string> heard = [];

    private string Heard => string.Join(' ', heard);

    private void Pass(float seconds)
    {
        var end = Clock.Now + seconds;
        Host.Until(() => Clock.Now >= end, "the time");
    }

    [Fact]
    public void A_number_waits_counts_and_leaves_its_label_at_rest()
    {
        var counter = Make<LabelNumberAniController>(
            """<Label> <LabelNumberAniController/> <AlphaTween To="0" Loop="PingPong" PlayOnShow="false"/> </Label>""");
        var (label, pulse) = (counter.Require<Label>(), counter.Require<AlphaTween>());
        UIHelper.SetLabelAniContorller(counter, pulse, 0.5f);
        UIHelper.PlayLabelAnimation(counter, 0, 1000, 1, 2);
        Pass(0.9f);
        Assert.Equal(("0", false), (label.Text, pulse.IsOn));
        Pass(1.1f);
        Assert.InRange(int.Parse(label.Text), 460, 540);
        Assert.True(pulse.IsOn);
        Pass(1.2f);
        Assert.Equal(("1,000", false), (label.Text, pulse.IsOn));
        Assert.Equal(0.5f, label.Alpha, 0.01f);
    }

    [Theory]
    [InlineData(0.8f, 2.3f, 1, 2, 0.3f), InlineData(0.8f, 0.2f, 1, 1, 0.2f)]
    [InlineData(0.8f, 2.3f, 0, 2, 0.3f), InlineData(0.3f, 1, 1, 0, 1)]
    public void A_bar_tells_of_every_time_it_passes_full(float before, float after, float seconds, int passes, float end)
    {
        var bar = Make<SliderAnimation>("""<use template="commonui:ProgressBar"> <SliderAnimation/> </use>""");
        bar.SetValueChangeDelegate(() => heard.Add("full"));
        bar.StartAniamtion(before, after, seconds);
        Pass(1.2f);
        Assert.Equal(passes, heard.Count);
        Assert.Equal(end, bar.Require<Slider>().Value, 0.001f);
    }

    [Fact]
    public void Texts_repeat_and_colours_run_through_their_list()
    {
        var words = Make<LabelStringAniController>("""
            <Label> <LabelStringAniController isRoop="true" textList="a; b; c"/>
              <ColorAniController ChangeColorObj="." colorList="gold; teal; red"/> </Label>
            """);
        words.StartAnimation(3);
        words.Require<ColorAniController>().StartAnimation();
        for (var i = 0; i < 4; i++)
        {
            Pass(i == 0 ? 0.5f : 1);
            heard.Add(words.Require<Label>().Text);
        }
        Assert.Equal(("a b c a", Palette.Red), (Heard, words.Require<Label>().Colour));
    }

    [Fact]
    public void Bubbles_and_steps_follow_each_other()
    {
        SceneObject[] all = [new("rest"), new("one"), new("two")];
        var (speech, steps) = (new SpeechBubbleController(), new UIEventStateController());
        speech.Add(all[..1]);
        speech.Add(all[1..]);
        speech.Show(1);
        for (var i = 0; i < 4; i++, speech.Update(1.1f)) heard.Add(all.Single(bubble => bubble.IsActive).Name);
        Assert.Equal("one two rest rest", Heard);

        steps.AddEvent(new() { StartTime = 0.5f, InActiveObj = { all[0] } });
        steps.AddEvent(new() { ActiveObj = { all[1] } });
        steps.StartEvent();
        for (var start = Clock.Now; all[0].IsActive; steps.Update())
        {
            Assert.InRange(Clock.Now - start, 0, 0.55f);
            Host.Run();
        }
        Assert.False(all[1].IsActive);
        steps.Update();
        steps.Update();
        Assert.Equal((true, false), (all[1].IsActive, steps.IsPlay));
    }

    [Fact]
    public void Clips_play_in_sequence_and_an_end_is_told_only_to_who_asked_last()
    {
        var wrapper = Make<AnimationWrapper>(
            """<object> <ClipPlayer PlayOnShow="false"/> <AnimationWrapper PlayMode="SequencePlay"/> </object>""");
        var player = wrapper.Require<ClipPlayer>();
        wrapper.PlayForMode(() => heard.Add("empty"));
        foreach (var name in new[] { "a", "b" })
        {
            var clip = Clip.Make(name);
            clip.SetCurve("", typeof(Transform), "localScale.x", Curve.Straight(0, 1, 0.5f, 2));
            player.AddClip(clip, name);
        }
        wrapper.AddEndEvent("a", () => heard.Add("a"));
        wrapper.PlayForMode(() => heard.Add("all"));
        Pass(0.8f);
        Assert.Equal(("a", true), (Heard, player.IsPlaying("b")));
        Pass(0.5f);
        wrapper.AddEndEvent("a", null);
        wrapper.Play("a");
        Pass(0.7f);
        Assert.Equal("a all", Heard);
    }

    [Fact]
    public void A_panel_comes_by_playing_its_tween_backwards()
    {
        var panel = new TweeningUI<Widget>(Make<Widget>("""<Widget> <AlphaTween From="1" To="0" Duration="0.5"/> </Widget>"""), false);
        panel.Hide();
        panel.ShowWithTween(() => heard.Add("shown"));
        Assert.Equal(0, panel.Component.Alpha);
        Pass(0.6f);
        Assert.Equal(("shown", 1), (Heard, panel.Component.Alpha));
    }

    [Fact]
    public void Announcements_join_and_the_band_hides_after_the_last()
    {
        var band = Make<LabelPaoma>("""<use template="commonui:Marquee" speed="400"/>""");
        band.Show("one");
        Pass(1.6f);
        band.Show("two, and a good deal longer than that");
        Pass(0.7f);
        Assert.StartsWith("      one      two", band.textInfo.Text);
        Host.Until(() => !band.Owner.IsActive, "the end of the text");
        Assert.Equal("", band.textInfo.Text);
    }

    [Fact]
    public void A_timer_runs_its_actions_unless_paused_and_is_dropped_at_its_end()
    {
        var timer = new TimerUtil.Timer("egg", 2.5f, true, true) { onEnter = () => heard.Add("in"), onEnd = () => heard.Add("out") };
        timer.SetInterval(1, word => heard.Add((string)word!), "tick");
        Pass(3);
        Assert.Equal(("", timer), (Heard, TimerUtil.Find("egg")));
        timer.isPause = false;
        Pass(3);
        Assert.Equal(("in tick tick out", null, 2.5f), (Heard, TimerUtil.Find("egg"), timer.GetRemainTime()));
    }
}
