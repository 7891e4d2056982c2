namespace Game.Lobby;

using static AchievementCode;

/// <summary>What victories in one chapter count for.</summary>
public sealed record ChapterCodes(AchievementCode AnyWin, AchievementCode Stars, AchievementCode Boss)
{
    public static ChapterCodes? Of(int chapterId) => chapterId switch
    {
        1 => new(AnyKillStageNoirang, Chapter1Star, KillNoirang),
        2 => new(AnyKillStageFireDragon, Chapter2Star, KillFireDragon),
        3 => new(AnyKillStageWhiteTiger, Chapter3Star, KillWhiteTiger),
        4 => new(AnyKillStageMangRyang, Chapter4Star, KillMangRyang),
        5 => new(AnyKillStageSamdu, Chapter5Star, KillSamdu),
        6 => new(AnyKillStageGiantDragon, Chapter6Star, KillGiantDragon),
        7 => new(AnyKillStageGolem, Chapter7Star, KillGolem),
        8 => new(AnyKillStageBlackTurtle, Chapter8Star, KillBlackTurtle),
        _ => null,
    };
}
