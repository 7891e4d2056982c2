namespace Game.Lobby;

/// <summary>The chat's window, which slides in from the left over whatever the lobby shows. It lasts as long as the scene.</summary>
public sealed class LobbyChatLeftUI : BaseForm
{
    public SceneObject SlideArrowObj, ShowBgObj;
    /// <summary>Sleeps while the window is shut, so that nothing is laid out for nobody.</summary>
    public SceneObject Content;
    /// <summary>Takes the place of both views without a server.</summary>
    public SceneObject Offline;
    public ChannelUI channelUI;
    public FriendUI friendUI;
    public PlayerInfoTips TipPlayerInfo;

    public static LobbyChatLeftUI? Instance => Live<LobbyChatLeftUI>.Instance;
    public static bool IsAlive => Live<LobbyChatLeftUI>.IsAlive;
    public static bool IsOpen => IsAlive && Instance!.IsShow;

    /// <summary>It is open; written by the <see cref="TogglePanel"/>.</summary>
    public bool IsShow { get; set; }

    /// <summary>Opens the window on a tab, or on what it showed last; shuts it when it is open.</summary>
    public static void Toggle(ChannelUI.LobbyChat_TAB? tab = null)
    {
        MainSceneManager.Instance.OrNull()?.CreateLobbyChatUI();
        var window = Instance;
        if (window == null) return;
        if (!window.IsShow && tab is { } wanted)
        {
            window.channelUI.chatCurrentType = (int)wanted;
            window.ChangeChannelUI();
        }
        window.SetChatUIActive();
    }

    public static void Shut()
    {
        if (IsOpen) Instance!.SetChatUIActive();
    }

    public override void Show()
    {
        base.Show();
        ChangeChannelUI();
    }

    public void SetChatUIActive() => SlideArrowObj.Require<TogglePanel>().OnToggle();

    /// <summary>The slide has begun.</summary>
    public void SetSlideArrowActive()
    {
        SlideArrowObj.IsActive = ShowBgObj.IsActive = IsShow;
        TipPlayerInfo.OnClosePlayerInfo();
        if (IsShow)
        {
            Content.IsActive = true;
            MainSceneManager.Instance.OrNull()?.ChatOn();
            channelUI.RefreshTab();
        }
        else channelUI.CloseChatUI();
    }

    public void OnSlid() => Content.IsActive = IsShow;

    public void ChangeChannelUI()
    {
        Offline.IsActive = NetworkNevlinController.IsOffline;
        friendUI.Hide();
        friendUI.SetChannelNewMarkActive(false);
        if (!Offline.IsActive) channelUI.Show();
    }

    public void ChangeFriendUI()
    {
        channelUI.Hide();
        channelUI.SetNewFriendMarkActive(false);
        friendUI.Show();
    }

    public void ShowWarningInputMessage() => UIManager.I.ShowLabelOnlyPopup(
        "", UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChattingInputPopup), E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);

    protected override void OnCreated()
    {
        Live<LobbyChatLeftUI>.Set(this);
        TipPlayerInfo.Blocked = channelUI.RefreshChatMessage;
    }
}
