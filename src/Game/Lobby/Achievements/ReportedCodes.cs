namespace Game.Lobby;

using static AchievementCode;
using static QuestCode;

/// <summary>What the client tells the server of. Any other code moves only if the server counts it itself.</summary>
public static class ReportedCodes
{
    public static IReadOnlySet<AchievementCode> Achievements { get; } = new HashSet<AchievementCode>(
    [
        FirstJoinArena, SerialWinArena, .. Span(KillNoirang, MaxEnchant), .. Span(FirstEquipCostume, UseSkill),
        .. Span(SuccessSkillCancel, AnyKillStageBlackTurtle), ClearDailyMission, UseMagicCard, .. Span(AttendanceGuild, LoseArena),
        Chapter7Star, Chapter8Star, PromotedArea7, GetLevel, UseCharacteristicSkills,
    ]);

    public static IReadOnlySet<QuestCode> Quests { get; } = new HashSet<QuestCode>(
    [
        .. Span(EquipAnySkill, Clear1by1), OpenMail, JoinRaid, AllPartBreakCampaign, Skill3CancelCampaign, LimitBreak,
        .. Span(SuccessAttackWeakArena, Clear1by4), .. Span(Clear7by1, Steal3), Emoticon3, NationalRankPoint10,
        .. Span(QuestCode.GoldEnchant, SetItem5), .. Span(RemainHealth50Arena, CostumeAllS), .. Span(LightningShot3Arena, Clear8by10),
        .. Span(Clear1by10, TrainingGuide),
    ]);

    private static IEnumerable<T> Span<T>(T first, T last) where T : struct, Enum =>
        Enum.GetValues<T>().Where(code => code.CompareTo(first) >= 0 && code.CompareTo(last) <= 0);
}
