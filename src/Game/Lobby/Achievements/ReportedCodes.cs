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
        .. Span(EquipAnySkill, EquipPassive), OpenMail, JoinRaid, AllPartBreakCampaign, Skill3CancelCampaign, LimitBreak,
        .. Span(SuccessAttackWeakArena, GetArenaChest), IceHeadShot2, Steal3, Emoticon3, NationalRankPoint10,
        QuestCode.GoldEnchant, ShortHeadShot3, .. Span(PracticeDefeatedBattle3, AttackVehicleHead1Arena), AccuracyRate100Arena, SetItem5,
        .. Span(RemainHealth50Arena, CostumeAllS), .. Span(LightningShot3Arena, GoldChestCollector),
        .. Span(Clear6Rank1Raid, SuccessBreakParts1by10), SellGuide, TrainingGuide,
        .. Enum.GetValues<QuestCode>().Where(QuestGoal.IsVictory),
    ]);

    /// <summary>
    /// Nothing for the guide's road, which goes on for nobody who cannot do them: a crossbow is always fully drawn, some have never lost a
    /// duel, the clothes have no class, strong riders have done with each other before lightning has struck three times, and the rest takes
    /// other people.
    /// </summary>
    public static IReadOnlySet<QuestCode> NotForEverybody { get; } = new HashSet<QuestCode>(
        [ShortHeadShot3, PracticeDefeatedBattle3, CostumeAllS, LightningShot3Arena, Steal3, NationalRankPoint10, RivalRankingRank1]);

    private static IEnumerable<T> Span<T>(T first, T last) where T : struct, Enum =>
        Enum.GetValues<T>().Where(code => code.CompareTo(first) >= 0 && code.CompareTo(last) <= 0);
}
