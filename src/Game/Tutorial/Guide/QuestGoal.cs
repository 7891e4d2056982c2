namespace Game.Tutorial;

using static QuestCode;
using static QuestPlace;

/// <summary>Where the goal of a quest is pursued.</summary>
public enum QuestPlace { Elsewhere, Arena, Stage, Raid, Campaign, Bag, Skills, Records, Rivals, Training }

/// <summary>What a quest may ask for, and where the guide leads for it.</summary>
/// <param name="Target">The stage or raid that it must be; 0 where any will do.</param>
/// <param name="IsForAll">
/// Without it, nothing for the guide's road, which goes on for nobody who cannot do it: a crossbow is always fully drawn, some have never
/// lost a duel, the clothes have no class, strong riders have done with each other before lightning has struck three times, and the rest
/// takes other people.
/// </param>
public sealed record QuestGoal(QuestCode Code, QuestPlace Place, int Target = 0, bool IsForAll = true)
{
    /// <summary>The stages that a quest can ask for, and nothing but a victory there.</summary>
    private static readonly Dictionary<int, QuestCode> Victories = new()
    {
        [1] = Clear1by1, [4] = Clear1by4, [9] = Clear1by9, [10] = Clear1by10,
        [13] = Clear2by3, [14] = Clear2by4, [19] = Clear2by9, [20] = Clear2by10,
        [23] = Clear3by3, [24] = Clear3by4, [29] = Clear3by9, [30] = Clear3by10,
        [33] = Clear4by3, [34] = Clear4by4, [39] = Clear4by9, [40] = Clear4by10,
        [43] = Clear5by3, [44] = Clear5by4, [49] = Clear5by9, [50] = Clear5by10,
        [53] = Clear6by3, [54] = Clear6by4, [59] = Clear6by9, [60] = Clear6by10,
        [61] = Clear7by1, [62] = Clear7by2, [63] = Clear7by3, [64] = Clear7by4, [69] = Clear7by9, [70] = Clear7by10,
        [71] = Clear8by1, [72] = Clear8by2, [73] = Clear8by3, [74] = Clear8by4, [79] = Clear8by9, [80] = Clear8by10,
    };

    /// <summary>All others that the client reports: the compiler looks for who does.</summary>
    private static readonly QuestGoal[] Reported =
    [
        new(OpenMail, Elsewhere),
        new(OpenStarbox, Elsewhere),
        new(GoldChestCollector, Elsewhere),
        new(MakeFriendArranged, Elsewhere, IsForAll: false),
        new(EquipAnySkill, Skills),
        new(EquipPassive, Skills),
        new(EnchantAnyGear, Bag),
        new(GoldEnchant, Bag),
        new(LimitBreak, Bag),
        new(AllPartRareEquip, Bag),
        new(SetItem5, Bag),
        new(CostumeAllS, Bag, IsForAll: false),
        new(SellGuide, Bag),
        new(TrainingGuide, Training),
        new(SuccessSkillCancel1by9, Stage, 9),
        new(SuccessBreakParts1by10, Stage, 10),
        new(Skill3CancelCampaign, Campaign),
        new(AllPartBreakCampaign, Campaign),
        new(JoinRaid, Raid),
        new(Clear6Rank1Raid, Raid, 6),
        new(ClearHeroRaid1, Raid, l_Raid.FirstHeroic),
        new(PromoteArena1, Arena),
        new(GetArenaChest, Arena),
        new(UseSkillArena, Arena),
        new(Emoticon3, Arena),
        new(SuccessHeadShotArena, Arena),
        new(HeadShotComboArena, Arena),
        new(IceHeadShot2, Arena),
        new(ShortHeadShot3, Arena, IsForAll: false),
        new(AttackVehicleHead1Arena, Arena),
        new(ShieldBreakerArena, Arena),
        new(SuccessAttackWeakArena, Arena),
        new(AttackWeakCombo2Arena, Arena),
        new(LightningShot3Arena, Arena, IsForAll: false),
        new(AccuracyRate100Arena, Arena),
        new(RemainHealth50Arena, Arena),
        new(Steal3, Arena, IsForAll: false),
        new(NationalRankPoint10, Arena, IsForAll: false),
        new(PracticeDefeatedBattle3, Records, IsForAll: false),
        new(RivalRankingRank1, Rivals, IsForAll: false),
    ];

    public bool IsVictory => Place == Stage && Victory(Target) == Code;

    /// <summary>None for what nobody reports.</summary>
    public static QuestGoal? Find(QuestCode code) => Array.Find(Reported, goal => goal.Code == code)
        ?? (Victories.FirstOrDefault(victory => victory.Value == code) is { Key: > 0 } victory ? new(code, Stage, victory.Key) : null);

    public static QuestGoal Of(QuestCode code) => Find(code) ?? new(code, Elsewhere);

    /// <summary>The quest that a victory in this stage fulfils.</summary>
    public static QuestCode? Victory(int stageId) => Victories.TryGetValue(stageId, out var code) ? code : null;
}
