namespace Game.Ui;

/// <summary>The pause button of a battle that is fought alone, with its panel. Nobody can stop a battle against other players.</summary>
public partial class GamePause : ComponentSingleton<GamePause>
{
    /// <summary>Resume, give up, and what each star takes.</summary>
    public SceneObject GiveupPopup;
    /// <summary>The button for either hand.</summary>
    public SceneObject LeftMode, RightMode;

    /// <summary>The time scale before the pause; 0: not paused.</summary>
    private float savedTimeScale;

    private bool IsPaused => savedTimeScale != 0;

    private static bool MayPause => Cache.Status.CurrentBattleMode != BattleMode.PvP && Cache.Room.MyMatchType != MatchType.PvERaidBoss;

    public void ShowPauseButton()
    {
        if (!MayPause) return;
        Owner.IsActive = true;
        LeftMode.IsActive = OptionInfo.I.LeftHandMode == 1;
        RightMode.IsActive = !LeftMode.IsActive;
        GiveupPopup.IsActive = false;
    }

    public void DisablePauseButton() => GiveupPopup.IsActive = Owner.IsActive = RightMode.IsActive = LeftMode.IsActive = false;

    public void OnPauseButton()
    {
        if (!MayPause) return;
        // Another message may have taken the place of the question whether to give up: the panel then comes back.
        GiveupPopup.IsActive = true;
        if (IsPaused) return;
        (savedTimeScale, Clock.Scale) = (Clock.Scale, 0);
        // Horses that stand still do not gallop.
        SoundController.I.PauseLoopSound(true);
        ShowNumbers(false);
        StarInfoObj.IsActive = !Cache.Status.IsPVEEctype;
        if (StarInfoObj.IsActive) SetStarInfo();
        Freeze(true);
    }

    public void OnResumeButton()
    {
        if (!IsPaused) return;
        RestoreTime();
        GiveupPopup.IsActive = false;
        ShowNumbers(true);
        Freeze(false);
    }

    /// <summary>Giving up is asked for twice.</summary>
    public void OnPopupButton()
    {
        GiveupPopup.IsActive = false;
        UIManager.I.ShowLabelOnlyPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE),
            LocalSwitch.GetLocalUIString(UI_MESSAGE.RevivalGiveUpPopup), E_BUTTONSTYLE.BUTTON_OKCLOSE, E_LABELSTYLE.LABEL_ONLY, ExitGame,
            ExitCancel);
    }

    public void ExitCancel() => OnResumeButton();

    /// <summary>Giving up is losing.</summary>
    public void ExitGame()
    {
        MainStorage.ClientBattleController?.TryPveSingleEnd();
        DisablePauseButton();
    }

    protected override void OnEnabled() => BattleAllEvent.EvtBattleEnd += DisablePauseButton;

    /// <summary>However the panel goes, the game's time goes on: nobody else could let it.</summary>
    protected override void OnDisabled()
    {
        BattleAllEvent.EvtBattleEnd -= DisablePauseButton;
        RestoreTime();
    }

    private void RestoreTime()
    {
        if (!IsPaused) return;
        (Clock.Scale, savedTimeScale) = (savedTimeScale, 0);
        if (SoundController.ExistInstance()) SoundController.I.PauseLoopSound(false);
    }

    private static void Freeze(bool isPause)
    {
        if (UIManager.I.GetScene<BattleSceneUI>() is var root && root && root.BattleTimer) root.BattleTimer.DoGamePause(isPause);
    }

    /// <summary>The numbers of the fight have a camera of their own, before the panel.</summary>
    private static void ShowNumbers(bool isShown)
    {
        if (DamageUIRoot.ExistInstance()) DamageUIRoot.I.ShowUI(isShown);
    }
}
