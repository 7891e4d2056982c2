namespace Game.Lobby;

/// <summary>How far the player has come in the campaign: chapters of ten stages, numbered on from one chapter to the next.</summary>
public static partial class PVEDataHelper
{
    public const int DefaultID = 0, ChapterMin = 1, ChapterMax = l_Chapter.Last, StagesOfChapter = l_Chapter.Stages;

    /// <summary>The battle that runs, as the server numbers it; 0 for none.</summary>
    public static long BattleId { get; set; }

    /// <summary>0 for a player who has won none. On a newer server he may have come further than this program's road leads.</summary>
    public static int LastClearedStage => Math.Min(Cache.Me.LastClearStage?.StageId ?? 0, GetMaxStageId(ChapterMax));

    /// <summary>Where the road goes on, also for a player who has won nothing yet.</summary>
    public static l_Stage NextStage => LastClearedStage == 0 ? GetStageData(1) : GetLastClearNextStageData();

    public static BattlePVESingleChapter? GetChapterInfo(int chapterId) => Cache.Me.ChapterInfoList.GetValueOrDefault(chapterId);

    public static BattlePVESingleStage? GetStageInfo(int chapterId, int stageId) =>
        GetChapterInfo(chapterId)?.Stages.Find(stage => stage.StageId == stageId);

    public static bool GetStageIsClear(int chapterId, int stageId) => GetStageInfo(chapterId, stageId)?.ClearCount > 0;

    /// <summary>A stage opens when the one before it is cleared.</summary>
    public static bool GetStageIsOpen(int chapterId, int stageId)
    {
        var isFirstOfChapter = stageId % StagesOfChapter == 1 && chapterId > ChapterMin;
        return stageId == 1 || GetStageIsClear(isFirstOfChapter ? chapterId - 1 : chapterId, stageId - 1);
    }

    /// <summary>Chapters are open; what closes them are their stages.</summary>
    public static bool IsOpenChapter(int chapterId) => true;

    /// <summary>The row of a stage, or the first stage when there is none.</summary>
    public static l_Stage GetStageData(int stageId)
    {
        if (l_Stage.Find(stageId) is { } stage) return stage;
        EngineLog.Write(LogKind.Warning, $"l_Stage Data is NULL! Check it! ({stageId})");
        return l_Stage.List[0];
    }

    /// <summary>The stage to play next; after the last one of all that one again.</summary>
    public static l_Stage GetLastClearNextStageData()
    {
        var last = GetStageData(LastClearedStage);
        return last.NextStage == 0 ? last : GetStageData(last.NextStage);
    }

    /// <summary>Whether this is the stage to play next.</summary>
    public static bool IsLastClearStage(l_Stage stage) => stage.Id == NextStage.Id;

    public static int GetMaxStageId(int chapterId) =>
        l_Stage.List.Where(stage => stage.ChapterId == chapterId).Select(stage => stage.Id).DefaultIfEmpty().Max();

    public static bool IsStageIdOutOfRange(int chapterId, int stageId) => l_Stage.Find(stageId)?.ChapterId != chapterId;
    public static bool IsChapterIdOutOfRange(int chapterId) => chapterId is < ChapterMin or > ChapterMax;

    public static BattleMode GetBattleMode(l_Stage stage)
    {
        if (stage.StageMonsterType is >= 0 and <= (int)ModeMonsterType.BigBoss)
            return ((ModeMonsterType)stage.StageMonsterType).ToBattleMode();
        EngineLog.Write(LogKind.Error, $"BattleMode is wrong. (stage {stage.Id})");
        return BattleMode.None;
    }

    /// <summary>Lets the chapter screen open at a stage; false when there is no such stage.</summary>
    public static bool DirectGoStage(int stageId)
    {
        if (l_Stage.Find(stageId) is not { } stage) return false;
        (Cache.Me.DirectGoChapterId, Cache.Me.DirectGoStageId) = (stage.ChapterId, stageId);
        return true;
    }

    public static void SetFirstStageClearInfo(int stageId) => Cache.Me.IsStageFirstClear = LastClearedStage < stageId;

    public static void SyncPVESingleStage(BattlePVESingleStage? stage)
    {
        if (stage is not null && stage.StageId == Cache.Me.LastClearStage?.StageId) Cache.Me.LastClearStage = stage;
    }

    /// <summary>Stars as a text of three digits, 1 for each that was won.</summary>
    public static string GetClearRank(int clearRank) => clearRank.ToString("000");

    public static int CountStars(int clearRank) => GetClearRank(clearRank).Count(digit => digit == '1');
}
