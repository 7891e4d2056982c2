namespace Game.Lobby;

/// <summary>What this computer remembers of the campaign, for each account and build of character.</summary>
public static partial class PVEDataHelper
{
    private const string SavedChapter = "PVE_SaveChapterID_{0}{1}", ClearedChapter = "PVE_LastClearChapterID_{0}{1}",
        ClearedStage = "PVE_LastClearStageID_{0}{1}";

    /// <summary>The chapter that was looked at last.</summary>
    public static int GetSaveChapterID() => Kept(SavedChapter);

    /// <returns>True when there is no such chapter, and nothing is kept.</returns>
    public static bool SetSaveChapterID(int chapterId) => Keep(SavedChapter, chapterId, IsChapterIdOutOfRange(chapterId));

    public static int GetLastClearStageID() => Kept(ClearedStage);

    /// <returns>True when the chapter has no such stage, and nothing is kept.</returns>
    public static bool SetLastClearStageID(int chapterId, int stageId) =>
        Keep(ClearedStage, stageId, IsStageIdOutOfRange(chapterId, stageId));

    /// <summary>The chapter to go on with.</summary>
    public static int GetLastClearChapterID() => Cache.Me.SelectedPlayer is null ? ChapterMin : IsPossibleNextChapter(Kept(ClearedChapter));

    /// <returns>True when there is no such chapter, and nothing is kept.</returns>
    public static bool SetLastClearChapterID(int chapterId) => Keep(ClearedChapter, chapterId, IsChapterIdOutOfRange(chapterId));

    /// <summary>The next chapter once this one is cleared and the character has the arena rank for it; else this one.</summary>
    public static int IsPossibleNextChapter(int chapterId)
    {
        var last = GetMaxStageId(chapterId);
        var isCleared = last != 0 && last == GetLastClearStageID();
        return isCleared && chapterId < ChapterMax && Cache.Me.SelectedPlayer?.TopArenaRank > chapterId ? chapterId + 1 : chapterId;
    }

    private static int Kept(string key) => Cache.Me.SelectedPlayer is null ? 1 : Preferences.Number(GetKey(key), 1);

    private static bool Keep(string key, int value, bool isWrong)
    {
        if (!isWrong) Preferences.Set(GetKey(key), value);
        return isWrong;
    }

    private static string GetKey(string key) => CharacterKey.Of(key);
}
