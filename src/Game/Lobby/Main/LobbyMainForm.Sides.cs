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
        SetRecyclableActive(!IsShowRecyclable);
        Me.LOBBY_RECYCLE = IsShowRecyclable;
    }

    /// <summary>For the moment, as the guide needs it. Only the player's own press is remembered.</summary>
    public void SetRecyclableActive(bool isOpen)
    {
        if (IsShowRecyclable == isOpen) return;
        _recyclableObj.IsActive = IsShowRecyclable = isOpen;
        GetChildObj(_recyclableBtn, "ImgSetting")!.Require<Sprite>().Flip = isOpen ? SpriteFlip.Vertical : SpriteFlip.None;
        CheckNewScrollBar(isOpen);
    }

    /// <summary>The guide needs it folded no longer; the player may have wanted it so.</summary>
    public void ReturnRecyclable()
    {
        if (Me.LOBBY_RECYCLE) SetRecyclableActive(true);
    }

    public void SetAcitveQuestButton(bool hasQuest)
    {
        lobbyTask.ShowQuestTab(hasQuest);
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
