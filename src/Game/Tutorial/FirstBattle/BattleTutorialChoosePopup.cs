namespace Game.Tutorial;

/// <summary>Asks which way of aiming the first battle shall teach. A new player's choice becomes his setting.</summary>
public sealed class BattleTutorialChoosePopup : BaseDialog
{
    public SceneObject ChooseSimpleBG, ChooseTraditionBG, CloseBtnObj;
    public Button ConfimBtnOn;

    /// <summary>None before a way is chosen.</summary>
    private bool? isTraditional;

    public override EPopUpType Type => EPopUpType.BattleTutorialChoosePopup;

    private static BattleTutorial Lesson => BattleTutorial.I;

    public override void Show()
    {
        base.Show();
        Choose(null);
        CloseBtnObj.IsActive = !Lesson.TutorialReady;
    }

    /// <summary>Nothing lies behind it for a new player.</summary>
    public override void OnBack()
    {
        if (!Lesson.TutorialReady) base.OnBack();
    }

    public void ChooseSimpleMode() => Choose(false);
    public void ChooseTraditionMode() => Choose(true);

    public void ClickChoose()
    {
        if (isTraditional is not { } isBow || Lesson.TutorialStart) return;
        if (Lesson.TutorialReady)
        {
            OptionInfo.I.Mode = isBow ? OptionInfo.OnlyGyro : OptionInfo.OnlyJoystick;
            OptionInfo.I.Save(true, false);
        }
        Lesson.TutorialIsBow = isBow;
        Lesson.StartBattleTutorial();
    }

    private void Choose(bool? choice)
    {
        isTraditional = choice;
        (ChooseTraditionBG.IsActive, ChooseSimpleBG.IsActive, ConfimBtnOn.IsOn) = (choice == true, choice == false, choice is not null);
    }
}
