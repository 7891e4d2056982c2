namespace Game.Lobby;

/// <summary>What comes and goes at the sides: the menu at the left, the tasks and the rivals' board at the right.</summary>
public sealed partial class LobbyMainForm
{
    /// <summary>They stand in one column, so the button follows the end of the menu.</summary>
    public SceneObject _recyclableBtn, _recyclableObj;
    public SceneObject RivalRankingObj;
    public ElectronicDisplayContoller RivalRankingDisplayCtl;

    private bool IsShowRecyclable;

    public void ClickRecyclable()
    {
        IsShowRecyclable = !IsShowRecyclable;
        _recyclableObj.IsActive = Me.LOBBY_RECYCLE = IsShowRecyclable;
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
        SetTaskShow(true);
    }

    /// <inheritdoc cref="LobbyTaskState.SetLobbyTaskShow"/>
    public void SetTaskShow(bool isShown) => lobbyTask.SetLobbyTaskShow(isShown);

    public void RefreshRivalRankingInfo(bool isRunning)
    {
        if (!isRunning) return;
        RivalRankingObj.IsActive = true;
        RivalRankingDisplayCtl.PlayElctronicDisplay();
    }
}
