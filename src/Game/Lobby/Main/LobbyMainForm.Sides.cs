namespace Game.Lobby;

/// <summary>What can be folded away: the menu at the left, and the tasks at the right.</summary>
public sealed partial class LobbyMainForm
{
    /// <summary>They stand in one column, so the button follows the end of the menu.</summary>
    public SceneObject _recyclableBtn, _recyclableObj;

    private bool IsShowRecyclable;

    public void ClickRecyclable()
    {
        _recyclableObj.IsActive = Me.LOBBY_RECYCLE = IsShowRecyclable = !IsShowRecyclable;
        GetChildObj(_recyclableBtn, "ImgSetting")!.Require<Sprite>().Flip = IsShowRecyclable ? SpriteFlip.Vertical : SpriteFlip.None;
        CheckNewScrollBar(IsShowRecyclable);
    }

    public void SetRecyclableActive(bool isOpen)
    {
        if (IsShowRecyclable != isOpen) ClickRecyclable();
    }

    public void SetAcitveQuestButton(bool hasQuest)
    {
        lobbyTask.SetQuestTabState(hasQuest);
        lobbyTask.SelectTab(hasQuest ? LobbyTaskState.QuestTab : LobbyTaskState.DailyTab);
        lobbyTask.RefreshTab();
        SetTaskShow(false);
    }

    /// <inheritdoc cref="LobbyTaskState.SetLobbyTaskShow"/>
    public void SetTaskShow(bool isShown) => lobbyTask.SetLobbyTaskShow(isShown);

    public void RefreshRivalRankingInfo(bool isRunning)
    {
    }
}
