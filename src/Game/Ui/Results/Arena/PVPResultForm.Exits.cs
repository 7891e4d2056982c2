namespace Game.Ui;

using LastState = BattleEndEventController.LastState;

/// <summary>To the lobby, to the arena, or into the next match.</summary>
public sealed partial class PVPResultForm
{
    public override void OnLobbyButton()
    {
        if (!IsAchievementSyncOver || IsLeaving) return;
        base.OnLobbyButton();
    }

    public override void OnBattleLobbyButton()
    {
        if (IsAchievementSyncOver) StartRoutine(GotoNextPlay(LastState.Match));
    }

    public override void OnReplayButton()
    {
        if (!IsAchievementSyncOver || IsLeaving || GameConst.isFakeMatch(Me.MatchingStyle)) return;
        if (LobbyArenaBoxUtil.CheckArenaBoxWarning()) WarnOfFullSlots(WarnOfFatigue);
        else WarnOfFatigue();
    }

    public void GoBattleRematch()
    {
        if (this == null || IsLeaving) return;
        BattleUIManager.I.ReMatch = true;
        OnBattleLobbyButton();
    }

    public void GoBattleFriendlyRematch() => StartRoutine(GotoNextPlay(LastState.FriendlyMatch));

    internal static void WarnOfFullSlots(Action goOn) => UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.ArenaResult_BoxFull),
        Text(UI_MESSAGE.NotEnoughArenaBoxSlot), E_BUTTONSTYLE.BUTTON_OKCLOSE, E_LABELSTYLE.LABEL_ONLY, goOn);

    private void WarnOfFatigue()
    {
        if (!Me.GetTiredBuff()) GoBattleRematch();
        else rootMain!.ShowGeneralLabelPopup(UI_MESSAGE.BattleFatigue_ResultDesc, UI_MESSAGE.BattleFatigue_Alert, _ => GoBattleRematch(),
            E_BUTTONSTYLE.BUTTON_OKONLY, [UI_MESSAGE.ButtonLoad]);
    }
}
