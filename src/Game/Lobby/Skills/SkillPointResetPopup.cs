namespace Game.Lobby;

/// <summary>Asks before all points of the page are taken back.</summary>
public sealed class SkillPointResetPopup : BaseDialog
{
    public static SkillPointResetPopup? Instance => Live<SkillPointResetPopup>.Instance;
    public override EPopUpType Type => EPopUpType.SkillPointResetPopup;

    public override void Show()
    {
        base.Show();
        Live<SkillPointResetPopup>.Set(this);
    }

    public override void OnClose()
    {
        Live<SkillPointResetPopup>.Release(this);
        base.OnClose();
    }

    /// <summary>The wrappers bring the page back when the reset is refused.</summary>
    public void OnReset()
    {
        if (!IsShow) return;
        PresetDataHelper.ResetPageStat(SurvivalUtil.bInnerSurvival);
        if (SurvivalUtil.bInnerSurvival) SurvivalLobbyRpcHelper.ClearSkillStatPage(Cleared);
        else SkillStatRpcRpcHelper.ClearSkillStatPage(Cache.Me.SelectPresetPage, _ => Cleared());
        OnClose();
    }

    private static void Cleared() => PresetDataHelper.RefreshToast(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ResetSuccess), null);
}
