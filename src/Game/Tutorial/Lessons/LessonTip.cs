namespace Game.Tutorial;

/// <summary>What a lesson says at one edge of the window.</summary>
public sealed class LessonTip : Component
{
    public Label Words;
    public Picture Face;
    /// <summary>Where the step only tells something: the button that goes on, and the one that ends the lesson.</summary>
    public SceneObject Next, Close;
    /// <summary>Where it asks for a press: the picture of the mouse.</summary>
    public SceneObject Mouse;

    public void Show(TutorialUIInfo.Step step, bool isLast)
    {
        UIHelper.ShowImage(Face, "Face_NPC01");
        (Owner.IsActive, Words.Text) = (true, step.Tip.Text());
        (Next.IsActive, Close.IsActive) = (step.IsOnNextButton && !isLast, step.IsOnNextButton && isLast);
        Mouse.IsActive = !step.IsOnNextButton && step.Signal is null;
    }
}
