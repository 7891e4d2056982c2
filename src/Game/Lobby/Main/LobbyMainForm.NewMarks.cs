namespace Game.Lobby;

/// <summary>
/// The marks on buttons behind which something waits. Now and then the screen knocks, the server answers with a notice, and on that
/// the marks are fetched.
/// </summary>
public sealed partial class LobbyMainForm
{
    public enum BgAnim_TYPE { Pass, Event, Welfare, PatrolHunt, PayFirst }

    public SceneObject ShopNewMark, InvenNewMark, SkillNewMark, ChallengeNewMark, GuildNewMark, RankingNewMark, PassNewMark, EventNewMark,
        WelfareNewMark, ScrollNewMark, PatrolHuntNewMark, FirstRechargeNewMark, ChatMessageNewMark, CalendarNewMark;
    /// <summary>What pulses behind a button while it is marked, by <see cref="BgAnim_TYPE"/>.</summary>
    public SceneObject[] SpriteBgAnimS = [];
    /// <summary>Shown only while the server says so.</summary>
    public SceneObject EventShopButton, PatrolHuntObj, FirstRechargeObj, MountBoxObj, GrowUpBoxObj;
    public GameUITexture EventShopTexutre;

    /// <summary>Kept, because a new connection brings a new one.</summary>
    private AuthNotiRpcProcessor? notices;

    /// <summary>A mark that leads to no screen could never be cleared, so it is not shown. Tests show them all.</summary>
    public bool ShowsAllMarks { get; set; }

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
            SkillNewMark, ChallengeNewMark, GuildNewMark, RankingNewMark, CalendarNewMark,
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
        AddChatCallback();
    }

    private void StopListening()
    {
        notices?.EvtOnUINew -= OnUINewEx;
        RemoveChatCallback();
    }

    private static void NewMarkServer()
    {
        CharacterRpcHelper.GetUINewEx();
        InventoryRpcHelper.ReadWhatWasRefused();
    }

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
        CheckNewShop((Me.newShop || Me.newMysteriousShop || Me.newIndulgenceShop) && Leads(EFormType.ShopNewForm));
        CheckNewInven();
        SkillNewMark.IsActive = Me.newSkill && Leads(EFormType.SurvivalSkillForm);
        ChallengeNewMark.IsActive = (Me.newAchievement || Me.newAchievementDaily) && Leads(EFormType.ChallengeForm);
        GuildNewMark.IsActive = Me.newGuild && Leads(EFormType.GuildForm);
        CalendarNewMark.IsActive = Me.newAttendance_Accrue || Me.newAttendance_Continue;
        var hasPassNews = Me.newPass || Me.newPassDaily || Me.newPassWeek || Me.newPassCurrent;
        Pulse(PassNewMark, BgAnim_TYPE.Pass, hasPassNews && Leads(EFormType.PassForm));
        Pulse(EventNewMark, BgAnim_TYPE.Event, Me.newEvent && Leads(EPopUpType.EventModulepopup));
        Pulse(WelfareNewMark, BgAnim_TYPE.Welfare, (Me.newWelfare || Me.newAchievementEvent) && Leads(EPopUpType.EventModulepopup));
        Pulse(PatrolHuntNewMark, BgAnim_TYPE.PatrolHunt, Me.newPatrolHunt && Leads(EFormType.PatrolHuntForm));
        Pulse(FirstRechargeNewMark, BgAnim_TYPE.PayFirst, Me.newFirstRecharge && Leads(EPopUpType.PayFirstPopup));
        (PatrolHuntObj.IsActive, FirstRechargeObj.IsActive) = (Me.showPatrolHunt, Me.showFirstRecharge);
        (MountBoxObj.IsActive, GrowUpBoxObj.IsActive) = (Me.showMountBox, Me.showGrowUpBox);
        CheckNewScrollBar(IsShowRecyclable);
        LobbyChatLeftUI.Instance.OrNull()?.channelUI.SetNewFriendMarkActive(Me.newFriendInviteList);
        var bar = rootMain!.topHud;
        if (bar == null) return;
        bar.CheckNewFriend(Me.newFriendInviteList && Leads(EFormType.FriendForm));
        bar.CheckNewPost(Me.newPostFlag && Leads(EFormType.PostForm));
    }

    private bool Leads(EFormType screen) => ShowsAllMarks || FormCatalogue.Has(screen);
    private bool Leads(EPopUpType dialog) => ShowsAllMarks || FormCatalogue.Has(dialog);

    private void Pulse(SceneObject mark, BgAnim_TYPE ground, bool isNew) => mark.IsActive = SpriteBgAnimS[(int)ground].IsActive = isNew;

    private void CheckNewShop(bool isNew)
    {
        ShopNewMark.IsActive = isNew;
        EventShopButton.IsActive = !string.IsNullOrEmpty(Me.newShopEvent);
        if (EventShopButton.IsActive) UIHelper.ShowImage(EventShopTexutre, Me.newShopEvent!);
    }

    private void CheckNewInven()
    {
        Me.newInven = InventoryForm.HasNewItem;
        InvenNewMark.IsActive = Me.newInven && Leads(EFormType.InventoryForm);
    }

    private void CheckNewScrollBar(bool isMenuOpen) => ScrollNewMark.IsActive =
        !isMenuOpen && (InvenNewMark.IsActive || SkillNewMark.IsActive || ChallengeNewMark.IsActive || GuildNewMark.IsActive);
}
