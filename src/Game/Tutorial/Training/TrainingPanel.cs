namespace Game.Tutorial;

/// <summary>The few steps at the start of a training stage, which then ends as every stage does.</summary>
public abstract class TrainingPanel : StepPanel
{
    protected IEnumerator TutoStartEffect()
    {
        yield return TutorialStartEffect();
        NextButtonClick(false);
    }

    protected void Ask(string subtitle, SceneObject? marks = null)
    {
        SetSubtitle(subtitle);
        marks.OrNull()?.IsActive = true;
        ShowControls(true);
    }

    protected void LetFinish()
    {
        SetSubtitle("TuTorialTip_59");
        ShowControls(false);
    }

    private void ShowControls(bool isShown)
    {
        ShowHowToAim(isShown);
        UserShot.IsActive = isShown;
    }
}
