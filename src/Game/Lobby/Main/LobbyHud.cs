namespace Game.Lobby;

/// <summary>The small buttons at the side of the main screen.</summary>
public class LobbyHud : Component
{
    public SceneObject? GooglePlayButton, GameCenterButton, PlatformButtons;

    private BaseFormScene baseScene;

    public bool isShow { get; private set; }

    public void Init(BaseFormScene root) => baseScene = root;
    public void Show(bool show) => isShow = show;

    public void OnShowEventStore()
    {
        if (!string.IsNullOrEmpty(Cache.Me.newShopEvent)) ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Shortcut));
    }

    public void OnShowFriend() => baseScene.ShowFormTypeToAsync(EFormType.FriendForm, null);
    public void OnShowAttandance() => baseScene.StartRoutine(baseScene.FadeShowForm(EFormType.AttendancePopup, false, null));
    public void OnShowAttendance_Daily() => AttendanceUtil.ShowAttendancePopup(isButton: true);
    public void OnShowServey() => baseScene.ShowPopUpType(EPopUpType.ServeyPopup);
    public void OnShowHotTimeBuffPopup() => HotTimePopup.CreateHotTimePopup();
    public void OnNoticeBoard() => WebViewPopup_Notice.ShowReady().OrNull()?.OpenNoticeBoard();

    public void OnShowPlatformButtons()
    {
        if (PlatformButtons) PlatformButtons.IsActive = !PlatformButtons.IsActive;
    }

    public void OnShowGoogleButton()
    {
        GooglePlayButton.OrNull()?.IsActive = IsPlatformConnected;
        GameCenterButton.OrNull()?.IsActive = false;
    }

    public void OnShowPlatformAchievement() => CheckPlatformLogin();
    public void OnShowPlatformLeaderboard() => CheckPlatformLogin();

    private static bool IsPlatformConnected => SocialManager.I.GetMainPlatformState() == ConnectState.CONNECTED;

    /// <summary>The platform has no pages for this game, so all that its buttons do is to sign in.</summary>
    private static void CheckPlatformLogin()
    {
        var social = SocialManager.I;
        social.RefreshConnectState();
        if (IsPlatformConnected) return;
        social.SuccessLoginCallback = null;
        social.StartRoutine(social.ConnectSocial(LoginCode.GooglePlay));
    }
}
