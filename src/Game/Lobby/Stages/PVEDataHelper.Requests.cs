namespace Game.Lobby;

public static partial class PVEDataHelper
{
    /// <param name="callback">The chapter's record is in the cache.</param>
    /// <param name="unconditional">Asks for it even when it is there already.</param>
    /// <param name="failed">None: the screen that waited behind its mask is uncovered.</param>
    public static void CallChapterData(int chapterId, Action? callback, bool unconditional, Action? failed = null)
    {
        if (unconditional || GetChapterInfo(chapterId) is null) RequestChapterInfo(chapterId, callback, failed);
        else callback?.Invoke();
    }

    /// <summary>The chapter before it comes first: that one tells whether this one's first stage is open.</summary>
    public static void CallChapterDataWithPrev(int chapterId, Action? callback, bool unconditional, Action? failed = null)
    {
        if (chapterId > ChapterMin) CallChapterData(chapterId - 1, Own, unconditional, failed);
        else Own();

        void Own() => CallChapterData(chapterId, callback, unconditional, failed);
    }

    public static void RequestChapterInfo(int chapterId, Action? callback, Action? failed = null) =>
        BattlePVESingleRPCHelper.GetChapter(chapterId, (_, failure) => (failure is null ? callback : failed ?? Uncover)?.Invoke());

    private static void Uncover() => UIManager.BaseScene.OrNull()?.ScreenFade(false, 0);
}
