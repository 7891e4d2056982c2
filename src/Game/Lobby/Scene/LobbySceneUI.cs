namespace Game.Lobby;

/// <summary>The root of the lobby's interface, with its two top bars, and of the sign-in's, which has none.</summary>
public sealed class LobbySceneUI : BaseFormScene
{
    private LobbyTopHud? menuHud;
    private SceneObject? invitation;
    private bool bLobby = true;

    public override LobbyTopHud? topHud => bLobby ? HudOfLobby : menuHud;

    /// <summary>The main screen's bar, also while the other one is shown.</summary>
    public LobbyTopHud? HudOfLobby { get; private set; }

    private static bool IsSignedInTitle =>
        GameManager.I.GetCurrentScene() == SceneType.LoginNetTest && SocialManager.I.GetIdpPlatformState() == ConnectState.CONNECTED;

    public override void Initialize()
    {
        if (IsOpen) return;
        UIRoot = this.Require<InterfaceRoot>();
        (HudOfLobby, menuHud) = (MakeBar("LobbyTop"), MakeBar("TopMenuBar"));
        invitation = SceneObjectAllocator.AllocatePool(nameof(InvitationInFront), SystemResourcePath.NewUIAssetBundle, anchors[0]);
        bLobby = IsOpen = true;
    }

    public override void FormHistorySetting(BaseForm newForm, bool bNoHistory)
    {
        base.FormHistorySetting(newForm, bNoHistory);
        if (newForm && newForm.Style != BaseForm.E_STYLE.POPUP) ShowTobBar(newForm.showTopBar, newForm.TopBarTitle);
    }

    public void ShowTobBar(bool isShown, UI_MESSAGE? title)
    {
        if (topHud == null) return;
        HudOfLobby!.Show(false);
        menuHud!.Show(false);
        if (!isShown) return;
        bLobby = currentForm && currentForm.Style == BaseForm.E_STYLE.LOBBY;
        topHud.Show(true);
        topHud.UpdateTitle(title);
    }

    /// <summary>Where Back has nowhere to go, it asks whether to quit.</summary>
    public override void OnBack()
    {
        if (bAsyncOpen || bAsyncOpenPopup || UIManager.I.IsLoadingView() || !BackDialog()) return;
        if (LobbyChatLeftUI.IsOpen) LobbyChatLeftUI.Shut();
        else if (TeamBackRoom.Instance.OrNull()?.IsRoomTeamUI == true) TeamRoomPopup.Instance!.OnBack();
        else if (topHud && topHud.IsQuickMenuOpen) topHud.OnCloseQuickMenu();
        else if (currentForm ? currentForm.Type == EFormType.LobbyMainForm2 : IsSignedInTitle)
            StartRoutine(GameClosePopup.CreateClosePopup());
        else base.OnBack();
    }

    public override void Clear()
    {
        base.Clear();
        HudOfLobby.OrNull()?.Owner.Destroy();
        menuHud.OrNull()?.Owner.Destroy();
        invitation.OrNull()?.Destroy();
    }

    protected override void OnDestroyed()
    {
        IsOpen = false;
        // Held on to, each would keep the whole lobby in memory.
        ShopDataHelper.BuyCallback = null;
        QuestHelper.HideIndicator();
        if (SocialManager.ExistInstance()) SocialManager.I.CheckInUseCallback = null;
    }

    private LobbyTopHud MakeBar(string template)
    {
        var bar = SceneObjectAllocator.AllocatePool(template, SystemResourcePath.NewUIAssetBundle, anchors[0])!.Require<LobbyTopHud>();
        bar.Init(this);
        bar.Show(false);
        return bar;
    }
}
