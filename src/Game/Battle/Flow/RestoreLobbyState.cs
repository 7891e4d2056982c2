namespace Game.Battle;

/// <summary>Back to a clean lobby, from its own scene or out of a battle.</summary>
public sealed class RestoreLobbyState(Component host) : SceneState(host, null)
{
    protected override IEnumerator Steps()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        yield return null;
        if (MainSceneManager.Instance is var lobby && lobby) lobby.ReconnectLobbyState(Cache.Me.Account.LastPlayerId != 0);
        else LeaveBattle();
        if (PingCheck.ExistInstance()) PingCheck.I.doLobbypingcheck = true;
    }

    /// <summary>Nothing of it stays: the lobby builds the player's figures anew.</summary>
    private void LeaveBattle()
    {
        Barrier.Do(BattleUtil.TryDestroyClientBattleController);
        Barrier.Do(BattleUtil.TryResetPlayerManager);
        Barrier.Do(ModelManagerUtil.ResetMyModels);
        Barrier.Do(TimeScheduler.I.ClearSchedule);
        Barrier.Do(BattleTutorial.I.LeaveFirstBattle);
        Barrier.Do(ModelManager.Release);
        Barrier.Do(PlayerManager.I.Destroy);
        GameManager.I.SetGameState(EGameState.Lobby);
        GameManager.I.SetGotoLobby();
    }
}
