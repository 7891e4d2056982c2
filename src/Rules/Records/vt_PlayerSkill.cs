namespace Rules;

public sealed partial class vt_PlayerSkill
{
    public int SkillTreeId1 { get => SkillTreeId[0]; set => SkillTreeId[0] = value; }
    public int SkillTreeId2 { get => SkillTreeId[1]; set => SkillTreeId[1] = value; }
}
