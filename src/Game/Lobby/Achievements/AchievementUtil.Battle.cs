namespace Game.Lobby;

using static AchievementCode;

/// <summary>What is counted in a battle and told to the server with its result.</summary>
public static partial class AchievementUtil
{
    public static BattleTally Tally { get; private set; } = new();

    /// <summary>What counts towards the stars of a stage, by <see cref="ClearRankCode"/>.</summary>
    public static Dictionary<int, int> cachedChapterStarCode { get; } = [];

    private static ClientRoomCache Room => Cache.Room;

    // A raid is neither of the two.
    private static bool InPvE => Room.MyMatchType == MatchType.PvE;
    private static bool InPvP => Room.BattleMode == BattleMode.PvP;

    public static void IncreaseBattleAchievement(AchievementCode code, int count = 1) =>
        Tally.Achievements[code] = Tally.Achievements.GetValueOrDefault(code) + count;

    public static void IncreaseBattleQuest(QuestCode code, int count = 1) =>
        Tally.Quests[code] = Tally.Quests.GetValueOrDefault(code) + count;

    public static void IncreaseBattleChatperStar(ClearRankCode code, int count = 1) =>
        cachedChapterStarCode[(int)code] = cachedChapterStarCode.GetValueOrDefault((int)code) + count;

    /// <summary>Nothing of an earlier battle, be it lost or left, counts towards this one.</summary>
    public static void UpdateBattleStartAchievement()
    {
        completedAchievement.Clear();
        cachedChapterStarCode.Clear();
        Tally = new() { IsOwed = true };
        if (InPvP)
        {
            IncreaseBattleAchievement(FirstJoinArena);
            IncreaseBattleAchievement(JoinArena);
        }
        else if (Room.MyMatchType == MatchType.PvERaidBoss)
        {
            IncreaseBattleAchievement(FirstPartyJoinRaid);
            IncreaseBattleQuest(QuestCode.JoinRaid);
            AnalyticsUtil.TrackEvent("Raid_Begin");
        }
        else
        {
            IncreaseBattleAchievement(JoinPVE);
            AnalyticsUtil.TrackEvent("Stage_Begin");
        }
        if (Room.Me?.Weapon is { } weapon && WeaponCodes.Of(weapon.weaponCategory) is { } codes)
            IncreaseBattleAchievement(AllWeaponUse, codes.Bit);
    }

    public static void UdpateBattleUseItem(c_BattlePlayerSkill item)
    {
        if (item.skillId == SkillIds.ArrowRain) CountSkill(null);
        else if (item.skillId == SkillIds.RiceBall) CountSkill(UseOnigiri);
        else if (item.skillId == SkillIds.Dumpling) CountSkill(UseDumpling);
    }

    /// <summary>These two skills count when their buff begins on the player.</summary>
    public static void UpdateBattleBuf(c_BattleFiredBuff buff)
    {
        if (buff is { status: SkillStatus.Start, buffId: SkillIds.Clone }) CountSkill(UseDummy);
        else if (buff is { status: SkillStatus.Start, buffId: SkillIds.Spur }) CountSkill(UseSpur);
    }

    public static void UpdateUseEmoticon() => IncreaseBattleQuest(QuestCode.Emoticon3);

    /// <summary>Points for his nation come only from an opponent of another one.</summary>
    public static void CheckRewardNationPoint(string nation)
    {
        if (nation == OptionInfo.I.Country) return;
        var points = l_SystemVariable.GetData<int>(Me.NationalAthlete != 0 ? "SpecialNationalRankPoint" : "NormalNationalRankPoint");
        IncreaseBattleQuest(QuestCode.NationalRankPoint10, points);
    }

    public static void ClearBattleStackCount() => Tally = new();

    private static void CountSkill(AchievementCode? ownCode)
    {
        if (ownCode is { } code) IncreaseBattleAchievement(code);
        IncreaseBattleAchievement(UseSkill);
        if (InPvP) IncreaseBattleQuest(QuestCode.UseSkillArena);
    }
}
