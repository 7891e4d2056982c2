namespace Game.Lobby;

/// <summary>Sets out for the battle against a stage's monster.</summary>
public static class StageStart
{
    /// <summary>The stage after the last one that was won; at the end of the road, that one again.</summary>
    public static l_Stage Next =>
        l_Stage.Find(Cache.Me.LastClearStage?.StageId ?? 0) is { } last ? l_Stage.Find(last.NextStage) ?? last : l_Stage.List[0];

    /// <summary>Every stage has been won.</summary>
    public static bool IsRoadEnd => Cache.Me.LastClearStage?.StageId == Next.Id;

    /// <summary>Two kinds of battle items fit into the saddlebags: the first that the player has.</summary>
    private static List<int> Provisions() =>
        [.. l_Item.ms_lstConsumableItems.Where(id => Cache.Me.ListPlayerItem.Exists(item => item.ItemId == id)).Take(2)];

    /// <param name="onFailure">The lobby does not let the player go.</param>
    public static void Begin(l_Stage stage, Action<Exception> onFailure)
    {
        Cache.Me.selectStage = stage;
        (Cache.Room.MyMatchType, Cache.Room.PvESingleBattleResult) = (MatchType.PvE, null);
        BattlePVESingleRPCHelper.BattlePVESingleStart(stage.ChapterId, stage.Id, [], Provisions(), (start, failure) =>
        {
            if (failure is not null)
            {
                onFailure(failure);
                return;
            }
            // The result is judged by the stars that the chapter had before.
            PVEDataHelper.RequestChapterInfo(stage.ChapterId, null);
            PVEDataHelper.BattleId = start!.BattleId;
            PVEDataHelper.SetFirstStageClearInfo(stage.Id);
            GameManager.I.SetNextScene(SceneType.Pve);
        });
    }
}
