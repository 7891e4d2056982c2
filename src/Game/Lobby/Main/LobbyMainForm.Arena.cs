namespace Game.Lobby;

/// <summary>The way into the arena. Each step may stop to tell or ask something, and goes on to the next.</summary>
public sealed partial class LobbyMainForm
{
    private bool m_someActionAlreadyChoosed;

    public void OnMultiBattle()
    {
        if (!Me.LOBBYINITCOMPLETE || TeamRoomPopup.Hinders() || !FormCatalogue.Offers(EFormType.PVPMatchingRoomForm)) return;
        rootMain!.ShowPopUpType<BattleSettingPopup>(EPopUpType.BattleSettingPopup)
            .OrNull()?.SetPopup(BattleSettingPopup.eSettingType.PVP, _OnMultiBattle);
    }

    /// <summary>The player has chosen his gear and wants to ride.</summary>
    public void _OnMultiBattle()
    {
        if (TutorialManager.I.IsPlaying) StartArena();
        else if (!Me.GetTiredBuff()) OnMultiBattle2();
        else Tell(UI_MESSAGE.BattleFatigue_ResultDesc, UI_MESSAGE.BattleFatigue_Alert, E_BUTTONSTYLE.BUTTON_OKONLY, OnMultiBattle2)
            .OrNull()?.SetOkBtnLabel(Text(UI_MESSAGE.ButtonLoad));
    }

    /// <summary>Tells once that no season is running.</summary>
    private void OnMultiBattle2()
    {
        var wasTold = Me.IsShowPreseasonPopup;
        Me.IsShowPreseasonPopup = Me.ArenaInfo is { PreSeason: true };
        if (wasTold || !Me.IsShowPreseasonPopup)
        {
            StartArenaAfterChecking();
            return;
        }
        var left = TimeSpan.FromTicks(Math.Max(0, (Me.ArenaInfo!.PreSeasonRemainTime - ServerClock.Now).Ticks));
        var time = StringUtilEx.Replace(Text(UI_MESSAGE.ArenaFreeSeasonTimeCount2), new { HH = (int)left.TotalHours, MM = left.Minutes });
        string[] lines = [Text(UI_MESSAGE.ArenaFreeSeasonTimeCount1), time, Text(UI_MESSAGE.ArenaFreeSeasonDesc)];
        Tell(UI_MESSAGE.ArenaFreeSeasonTltle, UI_MESSAGE.ArenaFreeSeasonDesc, E_BUTTONSTYLE.BUTTON_OKCLOSE, StartArenaAfterChecking)
            .OrNull()?.SetLabeStyle(E_LABELSTYLE.LABEL_POINT, lines);
    }

    private void StartArenaAfterChecking()
    {
        if (!LobbyArenaBoxUtil.CheckArenaBoxWarning()) CheckSkillStat();
        else Tell(UI_MESSAGE.NoResourcesPopup_01, UI_MESSAGE.NotEnoughArenaBoxSlot, E_BUTTONSTYLE.BUTTON_OKCLOSE, CheckSkillStat);
    }

    /// <summary>Reminds a rider who has not spent a single one of his skill points.</summary>
    private void CheckSkillStat()
    {
        var points = Me.SkillBookInfo?.SkillPoints ?? 0;
        if (points < 1 || PresetDataHelper.GetUseTotalSP(false) != points || Player.ArenaRank < 1)
        {
            StartArena();
            return;
        }
        UIManager.I.ShowLabelOnlyPopupWithPosChanage(
            LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE), Text(UI_MESSAGE.SkillPointResetNotice),
            E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY, OnShowSkill, StartArena,
            Text(UI_MESSAGE.SkillPointResetNoticeButton), Text(UI_MESSAGE.StageBattleReadyForm_12)).OrNull()?.SetOnlyClose();
    }

    private void StartArena()
    {
        if (m_someActionAlreadyChoosed || PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SKILL_GROUPREQUEST_START)) return;
        m_someActionAlreadyChoosed = AnteroomAndMatchingLogic.StartArenaMatching();
    }

    private static string Text(UI_MESSAGE id) => LocalSwitch.GetLocalUIString(id);

    private static Popup_LabelOnlyPopup? Tell(UI_MESSAGE title, UI_MESSAGE text, E_BUTTONSTYLE buttons, Action goOn) =>
        UIManager.I.ShowLabelOnlyPopup(Text(title), Text(text), buttons, E_LABELSTYLE.LABEL_ONLY, goOn);
}
