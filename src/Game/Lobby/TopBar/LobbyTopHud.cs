namespace Game.Lobby;

/// <summary>
/// The strip across the top of the lobby: title or profile, what the player owns, and the ways to mail, friends and options. The root
/// keeps one for the main screen and one for all others; <see cref="BaseFormScene.topHud"/> is the one in use.
/// </summary>
public partial class LobbyTopHud : Component
{
    public Label? title, titleShadow;
    public SceneObject PostNewMark, FriendNewMark, _friendlyMatchObject;
    public LobbyProfile? profile;
    public Row Bar;

    private BaseFormScene baseScene;
    private bool isClearOfCutOut;

    public bool isShow { get; private set; } = true;

    public void Init(BaseFormScene root) => baseScene = root;

    public void Show(bool show)
    {
        if (show == isShow) return;
        Owner.IsActive = isShow = show;
        if (!show) return;
        KeepClearOfCutOut();
        BaseFormScene.LanguageConvert(Transform);
        ShowGoods(baseScene.currentForm.OrNull()?.Type);
        UpdateCharacterInfo();
        UpdateEnergyInfo();
        GetTimeBoj.IsActive = false;
        QuickMenuActive(false);
        baseScene.GetActiveForm<LobbyMainForm>().OrNull()?.ShowAllUI();
    }

    /// <param name="text">None empties it.</param>
    public void UpdateTitle(UI_MESSAGE? text)
    {
        if (title == null) return;
        title.Text = text is { } id ? UIHelper.GetLocalSwitchUI(id) : "";
        if (titleShadow) titleShadow.Text = title.Text;
    }

    public void UpdateCharacterInfo() => profile.OrNull()?.UpdateCharacterInfo();
    public void UpdateFrameOrPic() => profile.OrNull()?.UpdateFrameOrPic();
    public void SetNationalAthlete(bool isAthlete) => profile.OrNull()?.SetNationalAthlete(isAthlete);

    public void CheckNewPost(bool isNew)
    {
        if (isNew) MailRpcHelper.GetGifts();
        PostNewMark.IsActive = isNew;
    }

    public void CheckNewFriend(bool isNew) => FriendNewMark.IsActive = isNew;

    /// <summary>Whether a friend's invitation waits for an answer.</summary>
    public void SetFriendlyMatch(bool isWaiting) => _friendlyMatchObject.IsActive = isWaiting && !SurvivalUtil.bInnerSurvival;

    public void ClickFriendlyMatch()
    {
        if (baseScene.IsDialog() || TeamRoomPopup.Hinders()) return;
        baseScene.ShowPopUpType(EPopUpType.FriendlymatchSettingPopup);
    }

    public void OnBack() => baseScene.OnBack();

    /// <summary>Not past the others who wait with the player for a survival.</summary>
    public void OnHome()
    {
        if (!SurvivalUtil.HoldsPlayer()) baseScene.AllClearGoLobby();
    }

    public void OnShowMail()
    {
        Cache.ControlTower?.LobbyMinimalRefresh();
        CheckCharacterInfoPopup();
        baseScene.ShowFormTypeToAsync(EFormType.PostForm, null);
    }

    public void OnShowFriend()
    {
        CheckCharacterInfoPopup();
        baseScene.ShowFormType(EFormType.FriendForm, false);
    }

    public void OnShowChat()
    {
        CheckCharacterInfoPopup();
        LobbyChatLeftUI.Toggle(ChannelUI.LobbyChat_TAB.TEAMRECRUIT);
    }

    public void OnShowOption() => baseScene.ShowFormType(EFormType.OptionForm, false);

    protected override void OnEnabled()
    {
        FriendlyMatcRpcHelper.ConnectException();
        SetFriendlyMatch(Cache.Me.friendlyMatchRequester is not null);
    }

    protected override void OnDisabled() => FriendlyMatcRpcHelper.DisConnectException();

    protected override void OnFrame()
    {
        RefillHonor();
        FetchArrow();
        FollowGoods();
    }

    /// <summary>Moves both ends of the bar inward on a screen with a notch.</summary>
    private void KeepClearOfCutOut()
    {
        if (isClearOfCutOut || ChinaInitToolManager.I.SafeHeight * 3 is not (> 0 and var inset)) return;
        isClearOfCutOut = true;
        Bar.Padding = Bar.Padding with { Left = Bar.Padding.Left + inset, Right = Bar.Padding.Right + inset };
    }

    private void CheckCharacterInfoPopup()
    {
        if (baseScene.currentForm is var form && form && form.Type == EFormType.CharacterStatInfoDetailPopup) form.OnClose();
    }
}
