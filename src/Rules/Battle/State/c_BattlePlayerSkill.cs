/*
 * Holds one skill of a player in battle, built from its table row either plain or with what its
 * owner has learned. The plain constructor fills the base values, and the others chain to it. The
 * trained one then adds the skill's own bonus, the buff's bonus, the shorter cooldown and the
 * number of uses, each from the same list of learned options. Bonuses stay raw numbers beside the
 * stat type that gives their unit. PlayerBuff needs Container to be set, while the constructors
 * need only the tables.
 */
namespace Rules;

/// <remarks>-1 uses are unlimited uses.</remarks>
public sealed partial class c_BattlePlayerSkill
{
    private RoomCache? container;

    public c_BattlePlayerSkill()
    {
    }

    public c_BattlePlayerSkill(l_Skill skill, int slotId)
    {
        this.slotId = slotId;
        skillId = skill.Id;
        function = skill.SkillFunction;
        value = skill.ActionValue;
        buffId = skill.BuffId;
        isArrow = skill.IsArrow == 1;
        MonToChaHeadDmgIncPercent = skill.MonToChaHeadDmgIncPercent;
    }

    /// <summary>
    /// Row throws for an unknown skill id before anything is filled in.
    /// </summary>
    public c_BattlePlayerSkill(long playerId, int skillId, int slotId) : this(Row(skillId), slotId) => this.playerId = playerId;

    /// <summary>The skill that an item uses.</summary>
    public c_BattlePlayerSkill(long playerId, l_Item item) : this(playerId, item.SkillId1, 0)
    {
    }

    /// <summary>A skill as its owner has trained it: stronger, ready sooner, and with as many uses as were learned.</summary>
    public c_BattlePlayerSkill(int skillId, int slotId, List<vt_StatOption> learned) : this(Row(skillId), slotId)
    {
        // Set here because the plain constructor leaves coolTime alone; the reduction below works
        // on this value.
        coolTime = Row(skillId).CoolTime;
        // Skill 0 is passed over, since a group row with SkillId 0 could otherwise match it.
        if (skillId != 0) AddOwnBonus(learned);
        if (l_Buff.Find(buffId) is { } buff)
        {
            AddBuffBonus(buff.SkillFuncion1, buff.Value1, learned);
            AddBuffBonus(buff.SkillFuncion2, buff.Value2, learned);
            AddBuffBonus(buff.SkillFuncion3, buff.Value3, learned);
        }
        // A calculated value of 0.25 turns a cooldown of 10000 into 7500; the cast drops any
        // fraction.
        if (learned.Find(option => option.StatType == StatOption.DecSkillCoolPerAll) is { } quick)
            coolTime = (int)((1 - vt_StatOption.GetCalculatedValueByType((int)quick.StatType, quick.StatOptionLevel)) * coolTime);
        // Uses are set only if the skill has a group row with UseEquipBtn 1, its stat was learned
        // and the raw value isn't 0. Otherwise the three counts stay as they were.
        if (l_StatOptionGroup.List.First(skillId, static (row, id) => row.SkillId == id && row.UseEquipBtn == 1) is { } uses
            && learned.Find(option => (int)option.StatType == uses.StatType) is { } trained
            && RawValue(trained) is not 0 and var count)
            skillCount = maxSkillCount = skillCountForSurvival = count;
    }

    public RoomCache Container { set => container = value; }

    /// <summary>
    /// Matches owner and buff together, as several players may carry the same buff. Null without a
    /// container or a match.
    /// </summary>
    public c_BattlePlayerBuff? PlayerBuff => container?.BattlePlayerBuffList.First(
        (playerId, buffId), static (row, key) => row.playerId == key.playerId && row.buffId == key.buffId);

    /// <summary>
    /// A maximum of -1 makes the uses unlimited again.
    /// </summary>
    public void ResetSkillCount() => skillCount = maxSkillCount;

    /// <summary>Takes everything but the link to a battle from another skill.</summary>
    public void CopySkill(c_BattlePlayerSkill origin)
    {
        // Fields are copied by hand, so a new one must be added here too. The container is left
        // out, so PlayerBuff goes on searching the room this skill is linked to.
        slotId = origin.slotId;
        skillId = origin.skillId;
        function = origin.function;
        value = origin.value;
        buffId = origin.buffId;
        coolTime = origin.coolTime;
        playerId = origin.playerId;
        skillCount = origin.skillCount;
        maxSkillCount = origin.maxSkillCount;
        skillCountForSurvival = origin.skillCountForSurvival;
        isArrow = origin.isArrow;
        addedRawValue = origin.addedRawValue;
        addedRawType = origin.addedRawType;
        addedBuffValue = origin.addedBuffValue;
        addedBuffType = origin.addedBuffType;
        MonToChaHeadDmgIncPercent = origin.MonToChaHeadDmgIncPercent;
    }

    /// <summary>
    /// Shared with c_BattlePlayerBuff, so that both match learned options to skills by the same
    /// row. A stat without a row throws.
    /// </summary>
    internal static l_StatOptionGroup GroupOf(StatOption type) =>
        l_StatOptionGroup.List.First((int)type, static (row, stat) => row.StatType == stat)
        ?? throw new KeyNotFoundException($"No l_StatOptionGroup row for {type}");

    internal static int RawValue(vt_StatOption option) =>
        vt_StatOption.GetRawValueByType((int)option.StatType, option.StatOptionLevel);

    private static l_Skill Row(int skillId) =>
        l_Skill.Find(skillId)
        ?? throw new KeyNotFoundException($"No l_Skill row {skillId}");

    private void AddOwnBonus(List<vt_StatOption> learned)
    {
        foreach (var option in learned)
        {
            var group = GroupOf(option.StatType);
            // Skill and function must both match, and the first such option wins: its value is
            // assigned, not added to others.
            if (group.SkillId != skillId || group.SkillFunction != (int)function) continue;
            addedRawValue = RawValue(option);
            addedRawType = (int)option.StatType;
            return;
        }
    }

    /// <summary>Only the buffs of fire and ice grow; stats and functions of the same name have other numbers.</summary>
    private void AddBuffBonus(int buffFunction, int buffValue, List<vt_StatOption> learned)
    {
        var stat = (SkillFunction)buffFunction switch
        {
            SkillFunction.TakeDamageValAddedFire => StatOption.TakeDamageValAddedFire,
            SkillFunction.TakeDamageValAddedIce => StatOption.TakeDamageValAddedIce,
            _ => StatOption.None,
        };
        if (stat == StatOption.None) return;
        // Adds up across the buff's three functions and starts from the buff's own value, even if
        // nothing was learned: 300 with learned 50 and 20 gives 370.
        addedBuffValue += buffValue;
        // The type comes from the group table by function, so a fire or ice buff without a group
        // row throws.
        addedBuffType = l_StatOptionGroup.List.First(buffFunction, static (row, function) => row.SkillFunction == function)?.StatType
            ?? throw new KeyNotFoundException($"No l_StatOptionGroup row for {(SkillFunction)buffFunction}");
        foreach (var option in learned)
            if (option.StatType == stat) addedBuffValue += RawValue(option);
    }
}
