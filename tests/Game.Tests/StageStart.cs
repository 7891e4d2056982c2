namespace Game.Tests;

/// <summary>The short way into a stage, past the map and its dialog.</summary>
public static class StageStart
{
    public static l_Stage Next => PVEDataHelper.NextStage;

    /// <summary>Takes the first two kinds of battle items that the player has.</summary>
    public static void Begin(l_Stage stage, Action<Exception> onFailure) => PVEStageDataManager.RequestPVEBattleStart(
        stage, [.. l_Item.ms_lstConsumableItems.Where(id => ActionItemHelper.GetUseItemFreeCount(id) > 0).Take(2)], onFailure);
}
