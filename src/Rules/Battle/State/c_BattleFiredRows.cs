/*
 * Joins the rows of one shot by their shared skillInstanceId. Every link is searched for again in
 * the room cache's lists at each reading, so it follows changes there and costs a scan. On a fired
 * skill, a missing container, list or match gives null.
 */
namespace Rules;

public sealed partial class c_BattleCastedSkill
{
    public l_Skill? Skill => l_Skill.Find(skillId);
}

public sealed partial class c_BattleFiredSkill
{
    private RoomCache? container;

    public RoomCache Container { set => container = value; }

    public l_Skill? Skill => l_Skill.Find(skillId);

    public c_BattleCastedSkill? CastedSkill =>
        container?.BattleCastedSkillList.First(skillInstanceId, static (row, id) => row.skillInstanceId == id);

    public c_BattleFiredBody? FiredBody =>
        container?.BattleFiredBodyList.First(skillInstanceId, static (row, id) => row.skillInstanceId == id);

    public c_BattleFiredParts? FiredParts =>
        container?.BattleFiredPartsList.First(skillInstanceId, static (row, id) => row.skillInstanceId == id);

    public c_BattleTriggeredBuff? TriggeredBuff =>
        container?.BattleTriggeredBuffList.First(skillInstanceId, static (row, id) => row.skillInstanceId == id);

    public int damage => shieldDamage + healthDamage;
    public int realdamage => realShieldDamage + realhealthDamage;
}

public sealed partial class c_BattleFiredBuff
{
    public RoomCache? Container { get; set; }

    /// <summary>
    /// Container has to be set before this is read, unlike on c_BattleFiredSkill, where a missing
    /// one gives null. With it set, no matching row gives null.
    /// </summary>
    public c_BattleTriggeredBuff? TriggeredBuff =>
        Container!.BattleTriggeredBuffList.First(skillInstanceId, static (row, id) => row.skillInstanceId == id);

    public int damage => healthDamage + shieldDamage;
}
