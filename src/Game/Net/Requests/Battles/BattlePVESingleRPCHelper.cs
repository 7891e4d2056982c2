namespace Game.Net;

using static LobbyRequest;

/// <summary>The campaign: how far the player has come, and the requests around a battle against a stage's monster.</summary>
public static class BattlePVESingleRPCHelper
{
    private static BattlePVESingleRPC.Client Client => Rpc.I.BattlePVESingleRPC;
    private static UserCache Me => Cache.Me;

    public static void GetLastClearStage(Action<BattlePVESingleStage?, Exception?>? callback = null) =>
        Plain.WithPopup().Send(end => Client.BattlePVESingleGetLastClearStage(end), callback, stage =>
        {
            if (stage.ChapterId == 0) stage.ChapterId = PVEDataHelper.ChapterMin;
            // Whoever was beaten there may be met again, which the known list of raids does not say yet.
            if (stage.StageId != Me.LastClearStage?.StageId) Me.EnterBossRaid = null;
            Me.LastClearStage = stage;
        });

    public static void GetChapter(int chapterId, Action<BattlePVESingleChapter?, Exception?>? callback = null) =>
        Plain.WithPopup().Send(
            end => Client.BattlePVESingleGetChapter(chapterId, end), callback, chapter => TakeChapter(chapterId, chapter));

    /// <summary>Chooses mode, map and starting point, which stay when the lobby refuses. Does nothing for an unknown stage.</summary>
    public static void BattlePVESingleStart(int chapterId, int stageId, List<int> buffItems, List<int> consumableItems,
        Action<BattlePVESingleStartData?, Exception?>? callback = null)
    {
        if (l_Stage.Find(stageId) is not { } stage || l_Map.Find(stage.StageMapId) is not { } map) return;
        (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (PVEDataHelper.GetBattleMode(stage), stageId);
        (Cache.Room.BattleStartPositionIndex, Cache.Room.mapId) = (EngineRandom.Range(0, map.StartPointCount - 1), map.Id);
        WithView.Send(
            end => Client.BattlePVESingleStart(chapterId, stageId, buffItems, consumableItems, end), callback,
            start => Me.PVESingleStartInfo = start);
    }

    /// <summary>The fight has begun.</summary>
    public static void BattlePVESingleReady(long battleId, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.BattlePVESingleReady(battleId, end), callback);

    /// <param name="clearTime">Seconds.</param>
    public static void BattlePVESingleEnd(long battleId, bool isWin, int remainHealth, int accuracyPercent,
        List<c_BattlePlayerParts> monsterParts, List<int> consumableItems, long clearTime, int getStar,
        Action<BattlePVESingleResult?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattlePVESingleEnd(
            battleId, isWin, remainHealth, accuracyPercent, monsterParts, consumableItems, clearTime, getStar, end), callback);

    /// <summary>Wins a stage several times over without fighting.</summary>
    public static void BattlePVESingleImmediateEnd(int chapterId, int stageId, List<int> buffItems, int immediateCount,
        Action<BattlePVESingleImmediateResult?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattlePVESingleImmediateEnd(chapterId, stageId, buffItems, immediateCount, end), callback, sweep =>
        {
            Me.PVESweepResult = sweep;
            PVEDataHelper.GetChapterInfo(chapterId)?.StageClearCount = sweep.StageClearCount;
            LobbyTopHud.Refresh();
            if (Me.SelectedPlayer is { } player) (player.Level, player.Exp, player.Gold) = (sweep.Level, sweep.Experience, sweep.Gold);
            AchievementUtil.UpdateUseMysteryCrystal(immediateCount, sweep.ResultList ?? []);
            AchievementUtil.UpdateLevelUpAchievement(true);
        });

    /// <summary>Wins a stage once without fighting.</summary>
    public static void BattlePVEApplyMopUp(int chapterId, int stageId, Action<BattlePVESingleResult?, Exception?>? callback = null) =>
        Plain.Send(end => Client.BattlePVEApplyMopUp(chapterId, stageId, end), callback);

    public static void BattlePVESingleGetRewardChapter(int chapterId, Action<List<vt_PlayerItem>?, Exception?>? callback = null) =>
        WithView.PopupInstead().Send(end => Client.BattlePVESingleGetRewardChapter(chapterId, end), callback);

    public static void BattlePVESingleGetRewardPlayStage(int chapterId, Action<vt_PlayerItem?, Exception?>? callback = null) =>
        WithView.PopupInstead().Send(end => Client.BattlePVESingleGetRewardPlayStage(chapterId, end), callback);

    public static void GetBattlePVEChapterBonus(int chapterId, int level, Action<GetChapterStarResult?, Exception?>? callback = null) =>
        Plain.PopupInstead().Send(end => Client.GetBattlePVEChapterBonus(chapterId, level, end), callback);

    /// <summary>All chapters draw on the same sweeps; a known one is asked for anew when some were used.</summary>
    private static void TakeChapter(int chapterId, BattlePVESingleChapter chapter)
    {
        var known = PVEDataHelper.GetChapterInfo(chapterId);
        chapter.Stages ??= known?.Stages ?? [];
        chapter.GetStarStatus ??= known?.GetStarStatus ?? [];
        Me.ChapterInfoList[chapterId] = chapter;
        if (known is null) return;
        foreach (var other in Me.ChapterInfoList.Values)
            (other.LeftMopUpCount, other.MaxMopUpCount) = (chapter.LeftMopUpCount, chapter.MaxMopUpCount);
    }
}
