namespace Game.Ui;

/// <summary>The moment in which the fight begins.</summary>
public partial class BattleSceneUI
{
    private UIReadyFight? mReadyFight;

    /// <summary>Gone once the fight has begun.</summary>
    public UIReadyFight? ReadyFightUI => mReadyFight;

    /// <param name="onReady">Both banners have their callback; without the panel both are called at once.</param>
    public void SetFightMode(Action? onReady, Action? onFight, bool isSingleBattle)
    {
        if (mReadyFight) mReadyFight.SetFightState(() => Ready(onReady), () => Fight(onFight), isSingleBattle);
        else
        {
            onReady?.Invoke();
            onFight?.Invoke();
            GameManager.I.IsPulling = false;
            ShowParts();
            BattleUIManager.I.ActiveBattleUI(true);
        }
    }

    /// <summary>An opponent left before the start.</summary>
    public void SetDestroyReadyfightForUserLeave()
    {
        if (mReadyFight) mReadyFight.Owner.Destroy();
        mReadyFight = null;
    }

    private void Ready(Action? onReady)
    {
        ShowHUD(false);
        GamePause.I.DisablePauseButton();
        onReady?.Invoke();
        GameManager.I.IsPulling = false;
    }

    private void Fight(Action? onFight)
    {
        if (IsAgainstPlayer || IsRaid) GamePause.I.DisablePauseButton();
        else GamePause.I.ShowPauseButton();
        ShowParts();
        onFight?.Invoke();
        BattleUIManager.I.ActiveBattleUI(true);
        SetDestroyReadyfightForUserLeave();
    }

    /// <summary>Bosses have parts that break.</summary>
    private void ShowParts()
    {
        if (Cache.Room.BattleMode is not (BattleMode.CType or BattleMode.DType) || partsBreakGroup == null) return;
        ShowBrokenParts(true);
        AddBattleUIList(partsBreakGroup.Owner);
    }
}
