/*
 * Loads the control options into the page and stores each change at once. OnClickMode also decides
 * which rows are visible, so InitializeUI ends with it. Measuring the tilt is a small state of its
 * own: OnClickBalanceSetting starts it, OnFrame reads the sensor while isBalance is set, and
 * setBalanceLabel ends it.
 */
namespace Game.Lobby;

/// <summary>How the aim is led, and where the controls lie.</summary>
public sealed class OptionPlayTab : BaseTab
{
    private const float RestingTilt = -0.5f, MostTilt = 0.5f;

    public Choice Mode, ReverseUpDown, ReverseLeftRight, Trigger, Vibration, Auxiliary;
    public OptionSlider Gyro, Joystick, Aim;
    public SceneObject BalanceObj, GyroSensitivityObj, JoystickSensitivityObj, VibrationObj;
    public Label balanceValueLabel, balanceButtonLabel;

    private bool isBalance;
    /// <summary>
    /// The last reading, not yet stored; Options.AimBalance holds the kept one.
    /// </summary>
    private float balance = RestingTilt;

    private static OptionInfo Options => OptionInfo.I;

    public override void Show()
    {
        base.Show();
        InitializeUI();
    }

    public void InitializeUI()
    {
        ReverseUpDown.Show(Options.ReverseUpDown == 1);
        ReverseLeftRight.Show(Options.ReverseLeftRight == 1);
        Trigger.Show(Options.LeftHandMode == 1);
        Vibration.Show(Options.UseVibration == 1);
        Auxiliary.Show(Options.Auxiliary);
        VibrationObj.IsActive = Ports.Motor.IsAvailable;
        // The bend gives low speeds more room. With Least at 1, a speed of 5 is 4/99 of the range,
        // and a fineness of 24 puts it at about 0.50 of the slider.
        Gyro.Show(Options.GyroSpeed, speed => Options.GyroSpeed = speed, OptionSlider.FineAtLow);
        Joystick.Show(Options.JoystickSpeed, speed => Options.JoystickSpeed = speed);
        Aim.Show(Options.AimSpeed, speed => Options.AimSpeed = speed);
        OnClickMode(Options.Mode);
    }

    /// <param name="mode">0 both ways, 1 by tilt or mouse, 2 by dragging.</param>
    public void OnClickMode(int mode)
    {
        Mode.Show(Options.Mode = mode);
        (GyroSensitivityObj.IsActive, JoystickSensitivityObj.IsActive) = (mode != OptionInfo.OnlyJoystick, mode != OptionInfo.OnlyGyro);
        // A mode that uses tilt is not enough, as the device must have the sensor too.
        BalanceObj.IsActive = mode != OptionInfo.OnlyJoystick && Ports.TiltSensor.IsAvailable;
        // Also breaks off a measurement under way, whose row may just have been hidden.
        setBalanceLabel();
    }

    public void OnClickReverseUpDown(int isOn) => Options.ReverseUpDown = isOn;
    public void OnClickReverseLeftRight(int isOn) => Options.ReverseLeftRight = isOn;
    public void OnClickLeftHandMode() => Options.LeftHandMode = 1;
    public void OnClickRightHandMode() => Options.LeftHandMode = 0;
    public void OnClickVibration(int isOn) => Options.UseVibration = isOn;
    public void OnClickAuxiliary(bool isOn) => Options.Auxiliary = isOn;

    /// <summary>The first press begins to measure how the device is held, the second keeps that.</summary>
    public void OnClickBalanceSetting()
    {
        if (isBalance) KeepBalance(balance);
        else (isBalance, balanceButtonLabel.Text) = (true, UIHelper.GetLocalSwitchUI(UI_MESSAGE.SettingControlCrosshairAdjustmentSet));
    }

    /// <summary>
    /// Works during a measurement as well, and ends it without keeping the reading.
    /// </summary>
    public void OnClickBalanceReset() => KeepBalance(RestingTilt);

    public void ClickTutorial()
    {
        if (TeamRoomPopup.Hinders() || !FormCatalogue.Offers(EPopUpType.BattleTutorialChoosePopup)) return;
        // Taken before the form closes, since the next popup is opened on the root afterwards.
        var root = parentForm!.Root!;
        parentForm.OnClose();
        root.ShowPopUpType(EPopUpType.BattleTutorialChoosePopup);
    }

    protected override void OnFrame()
    {
        if (!isBalance) return;
        // A tilt of -0.8 becomes -0.5, so no reading outside the range can be kept.
        balance = Math.Clamp(Input.Tilt.Z, -MostTilt, MostTilt);
        balanceValueLabel.Text = $"{balance:0.00}";
    }

    private void KeepBalance(float tilt)
    {
        // Stored first, because setBalanceLabel reads the figure back from the options.
        Options.AimBalance = tilt;
        setBalanceLabel();
    }

    private void setBalanceLabel()
    {
        isBalance = false;
        balanceButtonLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustStart);
        balanceValueLabel.Text = $"{Options.AimBalance:0.00}";
    }
}
