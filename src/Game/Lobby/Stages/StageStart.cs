namespace Game.Lobby;

/// <summary>Sets out for the battle against a stage's monster.</summary>
public static class StageStart
{
    /// <summary>
    /// The stage after the last one that was won. Where only great beasts wait, which nobody can fight yet, the last one is ridden again.
    /// </summary>
    public static l_Stage Next
    {
        get
        {
            var last = Cache.Me.LastClearStage?.StageId ?? 0;
            var next = last == 0 ? l_Stage.List[0] : PVEDataHelper.GetLastClearNextStageData();
            return CanFight(next) ? next : l_Stage.Find(last)!;
        }
    }

    /// <summary>All that can be fought has been won.</summary>
    public static bool IsRoadEnd => Cache.Me.LastClearStage?.StageId == Next.Id;

    /// <summary>Two kinds of battle items fit into the saddlebags: the first that the player has.</summary>
    private static List<int> Provisions() =>
        [.. l_Item.ms_lstConsumableItems.Where(id => Cache.Me.ListPlayerItem.Exists(item => item.ItemId == id)).Take(2)];

    public static bool CanFight(l_Stage stage) => PVEDataHelper.GetBattleMode(stage) == BattleMode.BType;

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
            GameManager.I.SetNextScene(SceneType.Pve);
        });
    }
}
