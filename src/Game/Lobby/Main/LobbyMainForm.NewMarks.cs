namespace Game.Lobby;

/// <summary>
/// The marks on buttons behind which something waits. Now and then the screen knocks, the server answers with a notice, and on that
/// the marks are fetched.
/// </summary>
public sealed partial class LobbyMainForm
{
    public enum BgAnim_TYPE { Pass, Event, Welfare, PatrolHunt, PayFirst }

    public SceneObject ShopNewMark, InvenNewMark, SkillNewMark, ChallengeNewMark, GuildNewMark, RankingNewMark, PassNewMark, EventNewMark,
        WelfareNewMark, ScrollNewMark, PatrolHuntNewMark, FirstRechargeNewMark, ChatMessageNewMark;
    /// <summary>What pulses behind a button while it is marked, by <see cref="BgAnim_TYPE"/>.</summary>
    public SceneObject[] SpriteBgAnimS = [];
    /// <summary>Shown only while the server says so.</summary>
    public SceneObject EventShopButton, PatrolHuntObj, FirstRechargeObj, MountBoxObj, GrowUpBoxObj;
    public GameUITexture EventShopTexutre;

    /// <summary>Kept, because a new connection brings a new one.</summary>
    private AuthNotiRpcProcessor? notices;

    /// <param name="forcely">The cache is out of date: no marks until the server has been asked.</param>
    public void OnShowNewMark(bool forcely)
    {
        if (!forcely)
        {
            newRefreshButtons();
            return;
        }
        SceneObject[] marks =
        [
            ScrollNewMark, PassNewMark, EventNewMark, WelfareNewMark, PatrolHuntNewMark, FirstRechargeNewMark, ShopNewMark, InvenNewMark,
            SkillNewMark, ChallengeNewMark, GuildNewMark, RankingNewMark,
        ];
        foreach (var mark in marks.Concat(SpriteBgAnimS)) mark.IsActive = false;
        NetOrin2.UiNewDirty();
    }

    public void SetActiveChatNewMark(bool isNew) => ChatMessageNewMark.IsActive = isNew;
    public void CheckNewRanking(bool isNew) => RankingNewMark.IsActive = isNew;

    private void Listen()
    {
        StopListening();
        notices = Rpc.I.authNotiRpcProcessor;
        notices?.EvtOnUINew += OnUINewEx;
    }

    private void StopListening() => notices?.EvtOnUINew -= OnUINewEx;

    private static void NewMarkServer() => CharacterRpcHelper.GetUINewEx();

    private void OnUINewEx(UINewEx _)
    {
        NetOrin2.UiNewClean();
        CharacterRpcHelper.GetUINew(this.ThenQuietly<UINew>(_ =>
        {
            lobbyPopupController.BeginToShowLobbyPopup();
            newRefreshButtons();
        }));
    }

    private void newRefreshButtons()
    {
        CheckNewShop(Me.newShop || Me.newMysteriousShop || Me.newIndulgenceShop);
        CheckNewInven();
        SkillNewMark.IsActive = Me.newSkill;
        ChallengeNewMark.IsActive = Me.newAchievement || Me.newAchievementDaily;
        GuildNewMark.IsActive = Me.newGuild;
        Pulse(PassNewMark, BgAnim_TYPE.Pass, Me.newPass || Me.newPassDaily || Me.newPassWeek || Me.newPassCurrent);
        Pulse(EventNewMark, BgAnim_TYPE.Event, Me.newEvent);
        Pulse(WelfareNewMark, BgAnim_TYPE.Welfare, Me.newWelfare || Me.newAchievementEvent);
        Pulse(PatrolHuntNewMark, BgAnim_TYPE.PatrolHunt, Me.newPatrolHunt);
        Pulse(FirstRechargeNewMark, BgAnim_TYPE.PayFirst, Me.newFirstRecharge);
        (PatrolHuntObj.IsActive, FirstRechargeObj.IsActive) = (Me.showPatrolHunt, Me.showFirstRecharge);
        (MountBoxObj.IsActive, GrowUpBoxObj.IsActive) = (Me.showMountBox, Me.showGrowUpBox);
        CheckNewScrollBar(true);
        var bar = rootMain!.topHud;
        if (bar == null) return;
        bar.CheckNewFriend(Me.newFriendInviteList);
        bar.CheckNewPost(Me.newPostFlag);
    }

    private void Pulse(SceneObject mark, BgAnim_TYPE ground, bool isNew) => mark.IsActive = SpriteBgAnimS[(int)ground].IsActive = isNew;

    private void CheckNewShop(bool isNew)
    {
        ShopNewMark.IsActive = isNew;
        EventShopButton.IsActive = !string.IsNullOrEmpty(Me.newShopEvent);
        if (EventShopButton.IsActive) UIHelper.ShowImage(EventShopTexutre, Me.newShopEvent!);
    }

    /// <summary>Frames for the portrait do not lie in the bag.</summary>
    private void CheckNewInven() => InvenNewMark.IsActive = Me.newInven =
        Me.ListPlayerItem.Exists(item => item.IsNew && l_Item.Find(item.ItemId)?.MainCategory != ItemMainCategory.ItemFrame);

    private void CheckNewScrollBar(bool isMenuOpen) => ScrollNewMark.IsActive =
        !isMenuOpen && (Me.newInven || Me.newSkill || Me.newAchievement || Me.newAchievementDaily || Me.newGuild);
}
