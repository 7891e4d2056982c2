namespace Game.Ui;

/// <summary>The two riders, their guilds' coins, and what the player may want of his opponent.</summary>
public sealed partial class PVPResultForm
{
    /// <summary>Stands for the account and the character of any bot.</summary>
    private const long BotId = -5;

    public UserInfo myInfo = new(), enemyInfo = new();
    public GuildObjColl GuildObjs = new();
    public WinLoseObjColl WinLoseObjs = new();

    private static vt_Player Rider => Me.SelectedPlayer!;
    private static int GiftOfCoins => UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinGiveMin);

    private bool IsArenaMatch => battleResult.MatchStyle == EMatchingStyle.Arena;
    private vt_Profile Enemy => battleResult.Enemy;
    private (long Account, long Player) EnemyIds => battleResult.Bot ? (BotId, BotId) : (Enemy.AccountId, Enemy.PlayerId);

    public void OnGiveGuildCoin()
    {
        if (IsFake || Rider.GuildCoin < GiftOfCoins) return;
        GuildRpcHelper.GuildContributionCoin(GiftOfCoins, this.Then(() =>
        {
            refreshGuildCoin();
            UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.StealResultPopupTitle), Text(UI_MESSAGE.TempGuildCoinGiveSuccess, GiftOfCoins),
                E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        }));
    }

    public void OnSteal()
    {
        WinLoseObjs.StealButtonObj.IsActive = false;
        ThiefRpcHelper.Steal(Enemy.PlayerId, battleResult.Bot, EGamePlace.ArenaResult, Enemy.PlayerName, true,
            this.ThenQuietly<StealResult>(theft => WinLoseObjs.StealButtonObj.IsActive = (Rider.StealCount = theft.RemainSteal) != 0));
    }

    public void OnRequestFriend()
    {
        if (IsFake) return;
        FriendActions.Propose(EnemyIds.Account, EnemyIds.Player, Enemy.PlayerName, () =>
        {
            if (this) ShowFriendButton(false);
        });
    }

    public void OnSendPost()
    {
        if (!IsFake) PostSendPopUp.Open(Enemy.PlayerName ?? "", EnemyIds.Account, EnemyIds.Player);
    }

    public void OnFriendlyMatchRequestButton()
    {
        if (IsAchievementSyncOver && !IsFake) FriendlyMatcRpcHelper.FriendlyMatchRequest(EnemyIds.Player, true);
    }

    public void OnFriendlyMatchButton() => rootMain!.ShowPopUpType<FriendlymatchSettingPopup>(EPopUpType.FriendlymatchSettingPopup)
        .OrNull()?.SetTitle(Text(UI_MESSAGE.ChallengeMatchRequestFrom));

    public void ShowFriendlyMatchButton(bool isShown) => BottomObjs.FriendlyMatchButton.IsActive = isShown;

    private static string Coins(long held) =>
        Text(UI_MESSAGE.EquipNPointNum, held, UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinMax));

    private void UserInfoSetting()
    {
        var (result, parts) = (battleResult, WinLoseObjs);
        var streak = IsFake ? 0 : result.EnemyWinningStreakCount;
        parts.ButtonsObj.IsActive = !IsFake;
        ShowFriendButton(true);
        parts.EnemyComboCutLabel_Win.Owner.IsActive = result.IsWin && streak > 0;
        parts.EnemyComboCutLabel_Win.Text = Text(UI_MESSAGE.BattleResultComboCut, streak + 1);
        parts.EnemyComboLabel_Lose.Owner.IsActive = !result.IsWin && !result.IsTimeOut && streak >= 2;
        parts.EnemyComboLabel_Lose.Text = Text(UI_MESSAGE.BattleResultComboWin, streak);
        parts.StealButtonObj.IsActive = IsArenaMatch && !result.IsTimeOut && Rider.StealCount != 0;
        parts.StealLabel.Text = $"{UIHelper.GetSystemVariable(SystemVariable.StealGoldCount)}";

        var then = ReplayManager.I.MeThen;
        (myInfo.Level.Text, myInfo.ID.Text) = (UIHelper.GetLevelText(then?.Level ?? Rider.Level), UIHelper.GetMyNationalAthleteName());
        myInfo.profile.SetMyProfileInfo();
        myInfo.ShowGuild(then is null ? Me.GetSelectedGuildInfo()?.Name : then.GuildName);
    }

    private void ShowFriendButton(bool canAsk) =>
        (WinLoseObjs.AddFriendOnButtonObj.IsActive, WinLoseObjs.AddFriendOffButtonObj.IsActive) = (canAsk, !canAsk);

    private void EnemyInfoSetting()
    {
        (enemyInfo.Level.Text, enemyInfo.ID.Text) = (UIHelper.GetLevelText(Enemy.Level), UIHelper.GetNationalAthleteName(Enemy));
        enemyInfo.profile.SetEnemyProfileInfo(Enemy);
        enemyInfo.ShowGuild(Enemy.GuildName);
    }

    private void GuilCoinInfoSetting()
    {
        var earned = battleResult.EarnedMoney?.Find(money => money.MoneyCategory == ItemSubCategory.GuildCoin)?.MoneyAmount ?? 0;
        if (battleResult.MatchStyle != EMatchingStyle.PvpReplay) Rider.GuildCoin = Math.Max(0, Rider.GuildCoin + earned);
        GuildObjs.MyGuildCoinObj.IsActive = GuildObjs.GiveGuildCoinObj.IsActive = false;
        if (IsArenaMatch && Me.GetSelectedGuildInfo() is not null) refreshGuildCoin();
        GuildObjs.EnemyGuildCoinObj.IsActive = IsArenaMatch && !string.IsNullOrWhiteSpace(Enemy.GuildName);
        GuildObjs.EnemyGuildCoinLabel.Text = Coins(battleResult.EnemyGuildCoin);
        ShowGain(GuildObjs.MyRewordGuildCoinLabel, earned);
        ShowGain(GuildObjs.EnemyRewordGuildCoinLabel, earned > 0 ? 0 : battleResult.EnemyGuildCoin - (int)Me.EnemyGuildCoin);

        static void ShowGain(Label label, int coins) =>
            (label.Owner.IsActive, label.Text) = (coins > 0, Text(UI_MESSAGE.ItemCardSubInfoString_03, coins));
    }

    private void refreshGuildCoin()
    {
        (GuildObjs.MyGuildCoinObj.IsActive, GuildObjs.MyGuildCoinLabel.Text) = (true, Coins(Rider.GuildCoin));
        GuildObjs.GiveGuildCoinObj.IsActive =
            Me.GetSelectedGuildInfo() is { GuildId: not 0 } && Rider.GuildCoin >= GiftOfCoins && IsArenaMatch;
    }

    [Filled]
    public sealed class GuildObjColl
    {
        public SceneObject MyGuildCoinObj = null!, EnemyGuildCoinObj = null!, GiveGuildCoinObj = null!;
        public Label MyGuildCoinLabel = null!, EnemyGuildCoinLabel = null!;
        /// <summary>The coins that this duel has brought; they move when they are shown.</summary>
        public Label MyRewordGuildCoinLabel = null!, EnemyRewordGuildCoinLabel = null!;
    }

    [Filled]
    public sealed class WinLoseObjColl
    {
        public SceneObject ButtonsObj = null!, AddFriendOnButtonObj = null!, AddFriendOffButtonObj = null!, StealButtonObj = null!;
        public Label StealLabel = null!, EnemyComboCutLabel_Win = null!, EnemyComboLabel_Lose = null!;
    }
}
