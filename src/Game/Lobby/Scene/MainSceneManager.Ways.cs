using Events;

namespace Game.Lobby;

/// <summary>The ways into the lobby's screens and out of its scene.</summary>
public sealed partial class MainSceneManager
{
    public void LoadCameraAndScene()
    {
        UIManager.I.SceneSelect(SceneType.LobbyNew);
        SelectState(LobbyState.LOBBY);
        cameraHandler!.SetActive(true);
        EventManager.TriggerEvent(new RunEffectEvent(false));
        // Each return to the lobby finds a later hour of the day.
        EventManager.TriggerEvent(new EnvChangeEvent(0, EnvironmentUtil.LOBBY_INDEX));
    }

    public void CreateLobbyChatUI()
    {
        if (LobbyChatLeftUI.IsAlive) return;
        SceneObjectAllocator.AllocatePool("LobbyChatLeft", SystemResourcePath.NewUIAssetBundle, Root.popupPanel)!
            .Require<LobbyChatLeftUI>().Show();
    }

    /// <summary>To the main screen, from anywhere in the lobby.</summary>
    public void GotoLobby()
    {
        CreateLobbyChatUI();
        SelectState(LobbyState.LOBBY);
        GameManager.I.SetGameState(EGameState.Lobby);
        GameManager.I.SetGotoLobby();
        if (Root.GetActiveForm<LobbyMainForm>() is var main && main) main.InitLobby();
        else Open(EFormType.LobbyMainForm2);
    }

    /// <summary>After a lost connection was found again.</summary>
    /// <param name="bCharacterSelect">A character has been selected; else the player chooses one.</param>
    public void ReconnectLobbyState(bool bCharacterSelect)
    {
        UIManager.I.ClearPopup();
        LoadingViewerUtil.CloseLoadingViewer();
        Root.UICamEnable(true);
        LoadCameraAndScene();
        GameManager.I.SetGameState(bCharacterSelect ? EGameState.Lobby : EGameState.Login);
        if (bCharacterSelect) Open(EFormType.LobbyMainForm2);
        else ShowCharacterSelection();
    }

    public void GotoBattle(GameRoomConnectionInfo room)
    {
        NetOrin2Util.SetGameRoomConnectionInfo(room);
        GameManager.I.SetNextScene(SceneType.Pve);
    }

    /// <summary>Closes the loading screen before the part of the lobby that the game's state names.</summary>
    private void ShowFirstScreen()
    {
        LoadingViewerUtil.SetProgress(1);
        LoadingViewerUtil.CloseLoadingViewer();
        LoadCameraAndScene();
        CreateLobbyChatUI();
        switch (GameManager.I.CurrentState)
        {
            case EGameState.Login:
                ShowCharacterSelection();
                break;
            case EGameState.StageReady:
                PVEDataHelper.DirectGoStage(Cache.Status.StageIdToGo);
                Show(EFormType.PVEChapterForm);
                break;
            case EGameState.WorldMap: Open(EFormType.PVEChapterForm); break;
            case EGameState.WorldRaidList: Show(EFormType.WorldRaidReadyForm2); break;
            case EGameState.PVP_Match: Show(EFormType.PVPBattleReadyForm3); break;
            case EGameState.Raid_Match: Show(EFormType.PVEMatchingRoom); break;
            case EGameState.Friendly_Match: AnteroomAndMatchingLogic.OpenMatchingRoom(); break;
            case EGameState.Survival: Open(EFormType.SurvivalForm); break;
            case EGameState.Survival_Match: SurvivalManager.I.SetScene(SurvivalSceneController.SceneType.INNER_SURVIVAL); break;
            case EGameState.Ectype: Show(EFormType.BattleTutorialForm); break;
            default: Open(EFormType.LobbyMainForm2); break;
        }
        // It may have taken him in during the battle. The other areas ask for it themselves.
        if (GameManager.I.CurrentState is not (EGameState.Lobby or EGameState.WorldRaidList or EGameState.Login)) FindTeam();
        GameManager.I.SetGameState(EGameState.Lobby);
    }

    private void ShowCharacterSelection()
    {
        SelectState(LobbyState.CHARACTER_SELECTION);
        Root.ShowFormType(EFormType.CharSelectForm, false);
    }

    private static void Show(EFormType screen) => Root.ShowFormType(Available(screen), false);

    private void Open(EFormType screen) => StartRoutine(Root.AsyncShowFormType(Available(screen), null));

    /// <summary>The lobby never begins without a screen.</summary>
    private static EFormType Available(EFormType screen) => FormCatalogue.Has(screen) ? screen : EFormType.LobbyMainForm2;
}
