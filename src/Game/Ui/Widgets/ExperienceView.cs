namespace Game.Ui;

/// <summary>A rider's level, and how far he is on the way to the next one.</summary>
public sealed class ExperienceView : Component
{
    public Label Level, Share;
    public Slider Bar;

    /// <param name="experience">What he has learned since he reached the level.</param>
    /// <param name="hidden">So much of it, and of earlier levels, does not count yet.</param>
    public void Show(int level, int experience, int hidden = 0)
    {
        for (; hidden > experience && level > 1; experience = l_Character.GetNeedExp(--level)) hidden -= experience;
        experience = Math.Max(experience - hidden, 0);
        var need = l_Character.GetNeedExp(level);
        Level.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.CampLevel).SafeFormat(level);
        Share.Text = $"{experience:N0} / {need:N0}";
        Bar.Value = need > 0 ? (float)experience / need : 1;
    }
}
