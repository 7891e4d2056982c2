namespace Game.Lobby;

using static GuildWords;

/// <summary>What a member or a visitor does beside the pages.</summary>
public sealed partial class GuildForm_AfterJoin
{
    public SceneObject _guildCoinObj, _guildCoinButtonObj;
    public Label _guildCoinLabel;

    private static int GiftOfCoins => UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinGiveMin);

    public void OnDropOutGuild()
    {
        if (IsMaster) Say(Text(UI_MESSAGE.GuildWithDrawFailMasterError));
        else
            AskForWord(UI_MESSAGE.GuildWithdrawWarningExplain, UI_MESSAGE.GuildWithDraw, UI_MESSAGE.GuildPopupWithdrawWorngName,
                DropOutGuild);
    }

    public void OnChangeGuildFlag() => GuildPopup.Open<GuildFlagEditPopup>(popup => popup.MarkList(
        flag => GuildRpcHelper.ChangeGuildFlag(flag.Id, this.ThenAsMember(SetGuildDataInfo)), GuildInfo!.FlagId));

    public void OnGuildContributionPopup() =>
        Root!.ShowPopUpType<GuildContributionPopup>(EPopUpType.GuildContributionPopup).OrNull()?.OnChangeFund = SetGuildDataInfo;

    public void OnAttReward()
    {
        if (IsRewardReady) GetAttendanceReward();
        else GuildPopup.Open<GuildAttendancePopup>(popup => popup.Init());
    }

    public void OnGiveGuildCoin() => GuildRpcHelper.GuildContributionCoin(GiftOfCoins, this.ThenAsMember(() =>
    {
        Cache.ControlTower?.LobbyMinimalRefresh();
        SetGuildDataInfo();
        UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.StealResultPopupTitle), Text(UI_MESSAGE.TempGuildCoinGiveSuccess, GiftOfCoins),
            E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    }));

    public void ShowBuffManagementPopup() => GuildPopup.Open<GuildBuffManagementPopup>(popup =>
    {
        popup.OnCloseCallBack = SetGuildDataInfo;
        popup.Init();
    });

    public void OnSubmitGuildMember() => GuildRpcHelper.SubmitGuildMember(GuildId, this.Then<bool>(hasJoined =>
    {
        if (hasJoined) Root!.OnBack();
        else Say(Text(UI_MESSAGE.GuildPopupRequestJoin, ForeignText.Line(GuildInfo!.Name)));
    }));

    private void DropOutGuild() => GuildRpcHelper.DropOutGuild(this.ThenAsMember(() =>
    {
        Say(Text(UI_MESSAGE.GuildPopupWithdrawSuccess, ForeignText.Line(GuildInfo?.Name)));
        GuildForm.Reenter();
    }));

    private void GetAttendanceReward() => GuildRpcHelper.GetAttedanceReward(this.ThenAsMember<GuildAttendanceRewardState>(_ =>
    {
        AchievementUtil.IncreaseAchievementCount(AchievementCode.GetRewardGuildAttendance, 1);
        SimpleToastPopup.CreateSimpleToastPopup(Text(UI_MESSAGE.GuildAttendenceCheck));
        NewRefresh();
    }));

    private void SetGuildCoin()
    {
        var coins = Me.SelectedPlayer?.GuildCoin ?? 0;
        (_guildCoinObj.IsActive, _guildCoinButtonObj.IsActive) = (!IsVisitor, coins >= GiftOfCoins);
        _guildCoinLabel.Text = Text(UI_MESSAGE.EquipNPointNum, coins, UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinMax));
    }
}
