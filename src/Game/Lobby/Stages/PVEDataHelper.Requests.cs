namespace Game.Lobby;

public static partial class PVEDataHelper
{
    /// <param name="callback">The chapter's record is in the cache.</param>
    /// <param name="unconditional">Asks for it even when it is there already.</param>
    public static void CallChapterData(int chapterId, Action? callback, bool unconditional)
    {
        if (unconditional || GetChapterInfo(chapterId) is null) RequestChapterInfo(chapterId, callback);
        else callback?.Invoke();
    }

    /// <summary>The chapter before it comes first: that one tells whether this one's first stage is open.</summary>
    public static void CallChapterDataWithPrev(int chapterId, Action? callback, bool unconditional)
    {
        if (chapterId > ChapterMin)
            CallChapterData(chapterId - 1, () => CallChapterData(chapterId, callback, unconditional), unconditional);
        else CallChapterData(chapterId, callback, unconditional);
    }

    /// <summary>After a failure the screen that waited behind its mask is uncovered.</summary>
    public static void RequestChapterInfo(int chapterId, Action? callback) => BattlePVESingleRPCHelper.GetChapter(chapterId, (_, failure) =>
    {
        if (failure is null) callback?.Invoke();
        else if (UIManager.BaseScene is var root && root) root.ScreenFade(false, 0);
    });
}
