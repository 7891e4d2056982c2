namespace Game.Battle;

/// <summary>What a creature throws, shoots and strikes with, and in which states.</summary>
public sealed class PlayerSkill : Component
{
    public MonsterSkillProjectileData[] skills = [];
}
