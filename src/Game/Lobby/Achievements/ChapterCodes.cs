namespace Game.Lobby;

using static AchievementCode;

/// <summary>What victories in one chapter count for.</summary>
public sealed record ChapterCodes(AchievementCode AnyWin, AchievementCode Stars, AchievementCode Boss)
{
    public static readonly ChapterCodes[] All =
    [
        new(AnyKillStageNoirang, Chapter1Star, KillNoirang),
        new(AnyKillStageFireDragon, Chapter2Star, KillFireDragon),
        new(AnyKillStageWhiteTiger, Chapter3Star, KillWhiteTiger),
        new(AnyKillStageMangRyang, Chapter4Star, KillMangRyang),
        new(AnyKillStageSamdu, Chapter5Star, KillSamdu),
        new(AnyKillStageGiantDragon, Chapter6Star, KillGiantDragon),
        new(AnyKillStageGolem, Chapter7Star, KillGolem),
        new(AnyKillStageBlackTurtle, Chapter8Star, KillBlackTurtle),
    ];

    public static ChapterCodes? Of(int chapterId) => All.ElementAtOrDefault(chapterId - 1);
}
