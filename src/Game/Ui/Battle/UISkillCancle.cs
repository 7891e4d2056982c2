/*
 * Shows a count of hits and a slider that runs empty over the cast time. On starts both,
 * UpdateSkillCancleInfo replaces the count after a hit, and OFf hides them. The count comes from
 * the caller: nothing here subtracts hits, and neither a count of 0 nor the end of the time hides
 * the display.
 */
namespace Game.Ui;

/// <summary>How many hits still break off the skill that a monster is casting, and how long that takes.</summary>
public class UISkillCancle : Component
{
    public SceneObject skillCancle;
    public Label skillCancelCountLabel;
    public Slider skillCancleTimeSlider;
    public UIBattleMessageContainer? messageContainer;

    private ScaleTween? skillCancleCountTweenScale;
    private float totalTime = 5, curTime;

    public void On(int cancelCount, float castTime)
    {
        SetActive(true);
        // Both start equal, so the slider begins near 1; the next fixed step writes it.
        totalTime = curTime = castTime;
        ShowCount(cancelCount);
    }

    public void OFf() => SetActive(false);
    public void SetActive(bool isActive) => skillCancle.IsActive = isActive;

    /// <param name="nickName">Whose hit it was.</param>
    public void UpdateSkillCancleInfo(int cancelCount, string nickName)
    {
        ShowCount(cancelCount);
        if (messageContainer)
            messageContainer.UpdateMessage($"{ForeignText.Line(nickName)} {LocalSwitch.GetLocalUIString(UI_MESSAGE.RaidHitTheMark)}");
    }

    protected override void OnCreated() => skillCancleCountTweenScale = skillCancelCountLabel.Get<ScaleTween>();

    protected override void OnFixedStep()
    {
        // Nothing to do before the first On or after the time has run out. Past this line
        // totalTime is above 0 too, as it is never less than curTime, so the division holds: 3 of
        // 4 seconds left give 0.75.
        if (curTime <= 0) return;
        curTime = Math.Max(0, curTime - Clock.StepTime);
        skillCancleTimeSlider.Value = curTime / totalTime;
    }

    private void ShowCount(int count)
    {
        skillCancelCountLabel.Text = $"{count}";
        // The tween is optional; without one on the label only the number changes.
        if (skillCancleCountTweenScale) skillCancleCountTweenScale.Restart();
    }
}
