namespace Game.Lobby;

/// <summary>The bar to which a team's room folds. It also counts the start, above the room or any other screen.</summary>
public sealed class TeamBackRoom : Component
{
    /// <summary>Seconds of the count for a full team and for a smaller one, and those in which the owner can call it off.</summary>
    private const int FullCountdown = 3, MatchCountdown = 15, NoCancelCountdown = 8;
    /// <summary>Where the room's head and the lobby's top bar leave space for the bar.</summary>
    private const float OverRoom = 60, OverLobby = -130;

    public TeamRoomPopup _roomPopup;
    /// <summary>The unfolded room.</summary>
    public SceneObject Room;
    public SceneObject Bar, CloseBtnObj, HasChatNew, HasApplyNew;
    public Label NoStartLabel, TimeLabel;

    private float time;
    private int countdown;

    public static TeamBackRoom? Instance => TeamRoomPopup.Instance.OrNull()?._teamBackRoom;

    public bool IsStart { get; private set; }
    public bool IsRoomTeamUI => Room.IsActive;

    public void StartRaid(bool isFull)
    {
        (IsStart, time, countdown) = (true, 0, isFull ? FullCountdown : MatchCountdown);
        CloseBtnObj.IsActive = _roomPopup.IsRoomOwner();
        ShowRoom(IsRoomTeamUI);
        NoStartLabel.Text = UIManager.I.SetMSTimeSpen(0, countdown, isFull ? UI_MESSAGE.TeamOffIn : UI_MESSAGE.EstimatedTime);
        ShowTime();
    }

    public void SetCloseState()
    {
        IsStart = CloseBtnObj.IsActive = false;
        ShowRoom(IsRoomTeamUI);
        RefreshTxt();
    }

    public void RefreshTxt()
    {
        if (IsStart) return;
        NoStartLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamCount, _roomPopup.GetTeamNumber());
        TimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TeamWaiting);
    }

    /// <summary>Who has said that he is ready stays in the room, unless he is the one who starts.</summary>
    public void GotoLobby()
    {
        if (_roomPopup.IsTooLate()) return;
        if (_roomPopup.IsPrepare() && !_roomPopup.IsRoomOwner()) SimpleToastPopup.Tell(UI_MESSAGE.TeamUnreadyFirst);
        else ShowRoom(false);
    }

    public void BackRoom()
    {
        LobbyChatLeftUI.Shut();
        ShowRoom(true);
        _roomPopup.SetChatNewActive(false);
        _roomPopup.UpdateGoldArrow();
    }

    public void OnClickClose()
    {
        _roomPopup.MatchCancel();
        if (!IsRoomTeamUI) BackRoom();
    }

    protected override void OnFrame()
    {
        if (!IsStart) return;
        var shown = (int)time;
        time += Clock.FrameTime;
        if ((int)time != shown) ShowTime();
        if (time >= NoCancelCountdown) CloseBtnObj.IsActive = false;
        if (time >= countdown) SetCloseState();
    }

    private void ShowRoom(bool isShown)
    {
        (Room.IsActive, Bar.IsActive) = (isShown, IsStart || !isShown);
        Bar.Transform.Position = Bar.Transform.Position with { X = isShown ? OverRoom : OverLobby };
    }

    private void ShowTime() => TimeLabel.Text = UIManager.I.SetMSTimeSpen(0, (int)time, UI_MESSAGE.SurvivalCommonTimeCount);
}
