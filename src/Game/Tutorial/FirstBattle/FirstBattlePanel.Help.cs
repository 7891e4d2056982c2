namespace Game.Tutorial;

/// <summary>For a player who does not get on with the aim: the explanation once more, and its speed.</summary>
public abstract partial class FirstBattlePanel
{
    public SceneObject TutorialHelpButton, TutorialHelp, SettingUIObj;
    /// <summary>Sets the speed of that way of aiming which is being taught.</summary>
    public OptionSlider Sensitivity;

    public void OnTutorialHelpButton() => ShowHelp(true);
    public void OnCloseTutorialHelp() => ShowHelp(false);

    public void ShowSetting()
    {
        SettingUIObj.IsActive = true;
        var options = OptionInfo.I;
        if (Lesson.TutorialIsBow) Sensitivity.Show(options.GyroSpeed, speed => options.GyroSpeed = speed, OptionSlider.FineAtLow);
        else Sensitivity.Show(options.JoystickSpeed, speed => options.JoystickSpeed = speed);
    }

    public void CloseSetting()
    {
        OptionInfo.I.Save(true, false);
        if (Lesson.TutorialIsBow) AccelerometerCamera.I.SetGyorSpeed();
        else CameraDragUtil.I.SetRotateSpeed();
        SettingUIObj.IsActive = false;
    }

    private void ShowHelp(bool isShown)
    {
        (Lesson.StopCameraMove, TutorialHelp.IsActive, TutorialHelpButton.IsActive) = (isShown, isShown, !isShown);
        ShowHowToAim(!isShown);
    }
}
