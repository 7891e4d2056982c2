namespace Game.Lobby;

using static AchievementCode;
using static QuestCode;

/// <summary>What victories in one chapter count for.</summary>
/// <param name="Quests">By the last digit of the stage's id; 0 is the boss.</param>
public sealed record ChapterCodes(AchievementCode AnyWin, AchievementCode Stars, AchievementCode Boss, Dictionary<int, QuestCode> Quests)
{
    public static ChapterCodes? Of(int chapterId) => chapterId switch
    {
        1 => new(AnyKillStageNoirang, Chapter1Star, KillNoirang, new() { [1] = Clear1by1, [4] = Clear1by4, [0] = Clear1by10 }),
        2 => new(AnyKillStageFireDragon, Chapter2Star, KillFireDragon, new() { [9] = Clear2by9, [0] = Clear2by10 }),
        3 => new(AnyKillStageWhiteTiger, Chapter3Star, KillWhiteTiger, new() { [9] = Clear3by9, [0] = Clear3by10 }),
        4 => new(AnyKillStageMangRyang, Chapter4Star, KillMangRyang, new() { [9] = Clear4by9, [0] = Clear4by10 }),
        5 => new(AnyKillStageSamdu, Chapter5Star, KillSamdu, new() { [9] = Clear5by9, [0] = Clear5by10 }),
        6 => new(AnyKillStageGiantDragon, Chapter6Star, KillGiantDragon, new() { [9] = Clear6by9, [0] = Clear6by10 }),
        7 => new(AnyKillStageGolem, Chapter7Star, KillGolem, new() { [1] = Clear7by1, [4] = Clear7by4, [9] = Clear7by9, [0] = Clear7by10 }),
        8 => new(AnyKillStageBlackTurtle, Chapter8Star, KillBlackTurtle,
            new() { [1] = Clear8by1, [4] = Clear8by4, [9] = Clear8by9, [0] = Clear8by10 }),
        _ => null,
    };
}
