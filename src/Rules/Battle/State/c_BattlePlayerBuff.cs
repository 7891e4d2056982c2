/*
 * Builds a player's buff from its table row as three functions, each with a raw whole number and
 * the stat type that gives its unit. The trained constructor first runs the plain one and then
 * adds what was learned in raw units. Division happens only when Value is read, so rawValue and
 * rawType must fit together.
 */
namespace Rules;

public sealed partial class c_BattlePlayerBuff
{
    public c_BattlePlayerBuff()
    {
    }

    public c_BattlePlayerBuff(long playerId, l_Buff buff)
    {
        this.playerId = playerId;
        buffId = buff.Id;
        buffTime = buff.ActionTime;
        buffTick = buff.ActionTick;
        buffType = buff.BuffType;
        functionList =
        [
            Function(buff.SkillFuncion1, buff.Value1),
            Function(buff.SkillFuncion2, buff.Value2),
            Function(buff.SkillFuncion3, buff.Value3),
        ];
    }

    /// <summary>The buff of a skill, raised by what its owner has learned for that skill.</summary>
    public c_BattlePlayerBuff(long playerId, l_Skill skill, l_Buff buff, List<vt_StatOption> learned) : this(playerId, buff)
    {
        foreach (var option in learned)
        {
            var group = c_BattlePlayerSkill.GroupOf(option.StatType);
            // An option counts when its group names this skill and a function that the buff has;
            // of equal functions the first is raised. GroupOf throws for a stat without a group
            // row.
            if (group.SkillId != skill.Id || functionList.Find(part => (int)part.function == group.SkillFunction) is not { } raised)
                continue;
            // With a unit of 100000, raw 150000 plus a learned 50000 makes 200000, which Value
            // reads as 2.
            raised.rawValue += c_BattlePlayerSkill.RawValue(option);
            raised.rawType = (int)option.StatType;
        }
    }

    /// <summary>Nothing when the skill has no buff.</summary>
    public static c_BattlePlayerBuff? CreateWith(long playerId, int skillId, List<vt_StatOption> learned) =>
        l_Skill.Find(skillId) is { } skill
        && l_Buff.Find(skill.BuffId) is { } buff
            ? new(playerId, skill, buff, learned)
            : null;

    /// <summary>
    /// The first group row with this function supplies the stat type, and 0 stands in when there is
    /// none.
    /// </summary>
    private static c_BuffFunction Function(int function, int value) => new()
    {
        function = (SkillFunction)function,
        rawValue = value,
        rawType = l_StatOptionGroup.List.First(function, static (row, key) => row.SkillFunction == key)?.StatType ?? 0,
    };
}

public sealed partial class c_BuffFunction
{
    /// <summary>The value in real terms.</summary>
    public float Value => rawValue / StatOptionHelper.GetUnitValueByStatType(rawType);
}
