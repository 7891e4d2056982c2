/*
 * Answers the buttons around the guild's pages: leaving, flag, fund, attendance, coins, buffs and
 * joining. What changes the guild while the player stays in it redraws through SetGuildDataInfo,
 * ProcessRpc or NewRefresh. Joining as a visitor ends in GoBack, and dropping out ends in
 * GuildForm.Reenter.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>What a member or a visitor does beside the pages.</summary>
public sealed partial class GuildForm_AfterJoin
{
    public SceneObject _guildCoinObj, _guildCoinButtonObj;
    public Label _guildCoinLabel;

    public void OnDropOutGuild()
    {
        // A master is refused on the spot, without a request; for others DropOutGuild runs only as
        // the callback of AskForWord.
        if (IsMaster) Say(Text(UI_MESSAGE.GuildWithDrawFailMasterError));
        else
            AskForWord(UI_MESSAGE.GuildWithdrawWarningExplain, UI_MESSAGE.GuildWithDraw, UI_MESSAGE.GuildPopupWithdrawWorngName,
                DropOutGuild);
    }

    public void OnChangeGuildFlag() => GuildPopup.Open<GuildFlagEditPopup>(popup => popup.MarkList(
        flag => GuildRpcHelper.ChangeGuildFlag(flag.Id, this.ThenAsMember(SetGuildDataInfo)), GuildInfo!.FlagId));

    public void OnGuildContributionPopup() =>
        Root!.ShowPopUpType<GuildContributionPopup>(EPopUpType.GuildContributionPopup).OrNull()?.OnChangeFund = OnChangeGuildFund;

    public void OnAttReward()
    {
        // One button does both: it claims while the cached state is Ready and otherwise opens the
        // attendance popup.
        if (IsRewardReady) GetAttendanceReward();
        else GuildPopup.Open<GuildAttendancePopup>(popup => popup.Init());
    }

    public void OnGiveGuildCoin() => GuildCoins.Give(this, OnChangeGuildFund);

    public void ShowBuffManagementPopup() => GuildPopup.Open<GuildBuffManagementPopup>(popup =>
    {
        // Closing the popup redraws from the cache and asks the server nothing.
        popup.OnCloseCallBack = SetGuildDataInfo;
        popup.Init();
    });

    public void OnSubmitGuildMember() => GuildRpcHelper.SubmitGuildMember(GuildId, this.Then<bool>(hasJoined =>
    {
        // True means that he is a member at once, false that he has only asked to join and stays
        // on this screen.
        if (hasJoined) StartRoutine(LeaveAsMember());
        else Say(Text(UI_MESSAGE.GuildPopupRequestJoin, ForeignText.Line(GuildInfo!.Name)));
    }));

    /// <summary>The screen that he came from may be a ranking or the chat, which know of his guild only through the cache.</summary>
    private IEnumerator LeaveAsMember()
    {
        // Hidden first, so that it cannot be pressed again while the sync is under way.
        JoinBtnObj.IsActive = false;
        yield return GuildRpcHelper.SyncMyGuildInfo(Cache.SelectedPlayerid);
        // Built before GoBack closes this screen, so that the message needs nothing from it later.
        var welcome = Text(UI_MESSAGE.GuildPopupSuccessJoin, ForeignText.Line(GuildInfo!.Name));
        GoBack(() => Say(welcome));
    }

    /// <summary>The new fund shows at once; what it makes of the player's own row, only the server knows.</summary>
    private void OnChangeGuildFund()
    {
        SetGuildDataInfo();
        ProcessRpc();
    }

    private void DropOutGuild() => GuildRpcHelper.DropOutGuild(this.ThenAsMember(() =>
    {
        Say(Text(UI_MESSAGE.GuildPopupWithdrawSuccess, ForeignText.Line(GuildInfo?.Name)));
        GuildForm.Reenter();
    }));

    private void GetAttendanceReward() => GuildRpcHelper.GetAttedanceReward(this.ThenAsMember<GuildAttendanceRewardState>(_ =>
    {
        // The state in the answer is not used; NewRefresh reads the cached one again to set the
        // button and its mark.
        AchievementUtil.IncreaseAchievementCount(AchievementCode.GetRewardGuildAttendance, 1);
        SimpleToastPopup.Tell(UI_MESSAGE.GuildAttendenceCheck);
        NewRefresh();
    }));

    private void SetGuildCoin()
    {
        (_guildCoinObj.IsActive, _guildCoinButtonObj.IsActive) = (!IsVisitor, GuildCoins.CanGive);
        _guildCoinLabel.Text = GuildCoins.HeldText;
    }
}
