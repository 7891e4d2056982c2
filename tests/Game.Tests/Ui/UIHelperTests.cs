using Game.Tests.Battle;

namespace Game.Tests.Ui;

public sealed class UIHelperTests : WholeContent
{
    private readonly Label label;

    public UIHelperTests()
    {
        l_TableLoaderHelper.LoadDictionaries();
        label = new SceneObject("Label").Add<Label>();
    }

    [Theory]
    [InlineData(-5, "0 min ago"), InlineData(59, "59 min ago"), InlineData(24 * 60 - 1, "23 h ago")]
    [InlineData(365 * 24 * 60 - 1, "364 d ago"), InlineData(730 * 24 * 60, "Over 2 y ago")]
    public void A_last_visit_is_told_in_its_largest_unit(int minutes, string text) =>
        Assert.Equal(text, UIHelper.GetLastLoggedString(false, UIHelper.GetNowServerTime().AddMinutes(-minutes)));

    [Theory]
    [InlineData(90_000, "1~1"), InlineData(86_400 + 120, "1 d ago"), InlineData(7_380, "2~3"), InlineData(7_200, "2 h ago")]
    [InlineData(45, "0 min ago"), InlineData(-1, "")]
    public void Time_that_is_left_leaves_out_an_empty_unit(long seconds, string text) => Assert.Equal(text, UIHelper.GetSeasonReaminTimeStr(
        [UI_MESSAGE.Range, UI_MESSAGE.FriendListItem_05, UI_MESSAGE.Range, UI_MESSAGE.FriendListItem_04, UI_MESSAGE.FriendListItem_03],
        seconds, isTicks: false));

    [Theory]
    [InlineData("궁수7", true), InlineData("弓つかいー", true), InlineData("", true)]
    [InlineData("궁수つ", false), InlineData("Ma ren", false), InlineData("Maren\n", false)]
    public void A_name_keeps_to_one_alphabet(string name, bool isValid) => Assert.Equal(isValid, UIHelper.IsValidChar(name));

    [Fact]
    public void Every_special_option_tells_all_its_figures() =>
        Assert.All(l_SpecialOption.List, option => Assert.DoesNotContain("<", UIHelper.GetSpecialOptionDescription(option)));

    [Theory, InlineData(30, 250, 0), InlineData(250, 30, 0.8f), InlineData(30, 250, 0.8f)]
    public void A_bar_runs_through_its_levels_and_never_past_its_goal(int from, int to, float seconds)
    {
        var (slider, isUp, steps, isDone) = (new SceneObject("Bar").Add<Slider>(), from < to, new List<string>(), false);
        int[] floors = isUp ? [0, 100, 200] : [200, 100, 0];
        label.StartRoutine(UIHelper.AnimationCommonSlider(
            floors, [.. floors.Select(floor => floor + 100)], from, to, slider, label, false, seconds, isUp,
            step => steps.Add($"{step}:{label.Text}"), () => isDone = true, false));
        Host.Until(() =>
        {
            if (label.Text != "") Assert.InRange(int.Parse(label.Text), 30, 250);
            return isDone;
        }, "the end", 2);
        Assert.Equal(isUp ? ["1:100", "2:200"] : ["1:200", "2:100"], steps);
        Assert.Equal(($"{to}", to % 100 / 100f), (label.Text, slider.Value));
    }

    [Theory, InlineData(100, 100, "100"), InlineData(5000, 20, "20"), InlineData(0, 3_000_000_001, "3,000,000,001")]
    public void A_label_counts_to_its_number(float from, long to, string text)
    {
        var isDone = false;
        UILabelAnimation.Instance.Host.StartRoutine(
            UILabelAnimation.Instance.LabelCounting(label, from, to, true, "{0}", () => isDone = true, 0.8f));
        Host.Until(() =>
        {
            Assert.DoesNotContain("-", label.Text);
            return isDone;
        }, "the end", 1);
        Assert.Equal(text, label.Text);
    }
}
