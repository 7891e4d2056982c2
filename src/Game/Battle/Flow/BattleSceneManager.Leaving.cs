namespace Game.Battle;

using GameState = GameStateManager.GameState;

/// <summary>The ways out of a battle. The first that is taken counts.</summary>
public abstract partial class BattleSceneManager
{
    private bool isLeaving;

    /// <summary>Leaves without a result. What has not been built, or has gone already, is passed over.</summary>
    public void ForceEndBattle()
    {
        if (isLeaving) return;
        var barrier = new ExceptionBarrier(static e => EngineLog.Write(LogKind.Message, $"The battle was left half-way: {e.Message}"));
        foreach (var step in StepsOfTheEnd()) barrier.Do(step);
        GameStateManager.I.ChangeState(GameState.GOTO_LOBBY);
        GotoLobby(false);
    }

    /// <summary>Once is enough, however often the player presses.</summary>
    /// <param name="isVillage">To the lobby itself; else to where battles of this kind are begun.</param>
    public void GotoLobby(bool isVillage)
    {
        if (BeginLeaving()) StartRoutine(LobbyMove(isVillage));
    }

    /// <summary>On to the next opponent of a survival.</summary>
    public void GotoSurvivalMatching()
    {
        if (BeginLeaving()) StateController.GotoSurvivalReady();
    }

    private bool BeginLeaving()
    {
        if (isLeaving) return false;
        isLeaving = true;
        ReplayManager.I.BreakOff();
        LoadingViewerUtil.CreateLoadingByType(
            SurvivalUtil.bInnerBattle ? LoadingViewer.E_TYPE.SurvivalEnd : LoadingViewer.E_TYPE.BattleEnd);
        BattleUIManager.I.LockSkillSlot = BattleUIManager.I.HoldingArrowLoader = false;
        return true;
    }

    /// <summary>A frame later, so that the loading screen covers what goes.</summary>
    private IEnumerator LobbyMove(bool isVillage)
    {
        yield return null;
        if (SurvivalUtil.bInnerBattle) StateController.GotoSurvivalToLobby();
        else if (!isVillage && Cache.Room.MyMatchType == MatchType.PvE) StateController.GotoPveReady();
        else if (!isVillage && Cache.Room.MyMatchType == MatchType.PvERaidBoss) StateController.GotoRaidReady();
        else StateController.GotoLobby();
    }
}
