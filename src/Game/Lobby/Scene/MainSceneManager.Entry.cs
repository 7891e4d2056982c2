namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;

/// <summary>Into the lobby with a character.</summary>
public sealed partial class MainSceneManager
{
    /// <summary>The scene stands: decides what the player sees first.</summary>
    public void SelectLobbyState()
    {
        var (isLogin, last) = (GameManager.I.CurrentState == EGameState.Login, Cache.Me.Account.LastPlayerId);
        if (isLogin && last != 0)
        {
            SelectState(LobbyState.CHARACTER_SELECTION);
            CharacterSelectLobby(last, null);
        }
        else if (isLogin || Cache.Me.HasLobbyStarted) ShowFirstScreen();
        else
        {
            // The session began with a battle.
            SelectState(LobbyState.WAIT);
            StartRoutine(StartLate());
        }
    }

    /// <summary>Selects the character and enters the lobby with it. Does nothing while another selection is under way.</summary>
    /// <param name="onEnd">Hears the failure, or none, when the selection has been answered.</param>
    public void CharacterSelectLobby(long playerIdx, Action<Exception?>? onEnd = null)
    {
        if (PacketHolder.I.isPacketSend(CHAR_SELECT)) return;
        PacketHolder.I.setPacketSend(CHAR_SELECT, true);
        AuthRpcHelper.SelectPlayer(playerIdx, (_, failure) =>
        {
            PacketHolder.I.setPacketSend(CHAR_SELECT, false);
            if (!this) return;
            onEnd?.Invoke(failure);
            if (failure is null && !Cache.Me.Account.IsFinishedTutorial) OfferFirstBattle();
            else if (failure is null)
            {
                ChatOn();
                StartRoutine(SetLobbyRpcProgress());
            }
            else if (Root.currentForm) RpcExceptionHandling.ShowCommonPopup(failure);
            // Behind the loading screen there is nothing else to press.
            else StartFailure.ShowRefusal(failure);
        });
    }

    public void ChatOn()
    {
        if (!ChattingManager.I.IsChatOn) ChattingManager.I.EnterChatChannel(ChattingManager.RecentChannel);
    }

    /// <summary>Fills the cache behind the loading screen, and ends on the main screen.</summary>
    public IEnumerator SetLobbyRpcProgress()
    {
        var isLogin = GameManager.I.CurrentState == EGameState.Login;
        if (!isLogin)
        {
            LoadingViewerUtil.CreateLoadingViewer(true);
            LoadingViewerUtil.SetLoadingProgress(0.1f, StartText.Entering.Text());
        }
        yield return null;
        yield return new LobbyStartUp().Run();
        LoadingViewerUtil.CloseLoadingViewer();
        if (isLogin) LoadCameraAndScene();
        GotoLobby();
    }

    /// <summary>The lobby starts when he is back from it.</summary>
    private void OfferFirstBattle()
    {
        BattleTutorial.I.TutorialReady = true;
        LoadingViewerUtil.CloseLoadingViewer();
        cameraHandler!.SetActive(true);
        Root.ShowPopUpType(EPopUpType.BattleTutorialChoosePopup);
    }

    private IEnumerator StartLate()
    {
        ChatOn();
        yield return new LobbyStartUp().Run();
        ShowFirstScreen();
    }
}
