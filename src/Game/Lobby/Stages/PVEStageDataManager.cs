namespace Game.Lobby;

/// <summary>Sets out for the battle of a stage.</summary>
public static class PVEStageDataManager
{
    /// <param name="items">The battle items that go along.</param>
    /// <param name="refused">The lobby does not let the player go.</param>
    public static void RequestPVEBattleStart(l_Stage stage, List<int> items, Action<Exception> refused)
    {
        Cache.Me.selectStage = stage;
        BattlePVESingleRPCHelper.BattlePVESingleStart(stage.ChapterId, stage.Id, [], items, (start, failure) =>
        {
            if (failure is not null) refused(failure);
            else Leave(stage, start!);
        });
    }

    private static void Leave(l_Stage stage, BattlePVESingleStartData start)
    {
        (Cache.Room.MyMatchType, Cache.Room.PvESingleBattleResult) = (MatchType.PvE, null);
        (PVEDataHelper.BattleId, Cache.Status.IsPVEEctype) = (start.BattleId, BattleTutorialForm.IsTraining(stage));
        PVEDataHelper.SetFirstStageClearInfo(stage.Id);
        // The result is judged by the stars that the chapter had before, also when the player came by no map.
        PVEDataHelper.RequestChapterInfo(stage.ChapterId, null, () => { });
        GameManager.I.SetNextScene(SceneType.Pve);
    }
}
