/*
 * Shows the icons of the two skills whose ids the player's cache holds. SetEquipSkillList has to
 * run before OnRefresh, which draws only what EquipSkillList holds and looks nothing up itself.
 */
namespace Game.Lobby;

/// <summary>A panel with the two skills of the character's skill tree.</summary>
public sealed class PVESkill : Component
{
    public const int LeftIndex = 0, RightIndex = 1;

    public Picture[] Icons = [];
    public SceneObject[] SelectFx = [];

    public static PVESkill? instance => Live<PVESkill>.Instance;
    public static bool IsAlive => instance != null;
    public l_Skill?[] EquipSkillList { get; } = new l_Skill?[2];

    public void SetEquipSkillList() => (EquipSkillList[LeftIndex], EquipSkillList[RightIndex]) =
        (l_Skill.Find(Cache.Me.Skill.SkillTreeId1), l_Skill.Find(Cache.Me.Skill.SkillTreeId2));

    public void OnRefresh()
    {
        foreach (var light in SelectFx) light.IsActive = false;
        // The condition assigns as well as tests: a skill that was not found, or that names no
        // icon, hides its picture and skips the drawing.
        foreach (var (icon, skill) in Icons.Zip(EquipSkillList))
            if (icon.Owner.IsActive = !string.IsNullOrEmpty(skill?.Icon)) UIHelper.ShowImage(icon, skill!.Icon);
    }

    protected override void OnEnabled() => Live<PVESkill>.Claim(this);
    protected override void OnDisabled() => Live<PVESkill>.Release(this);
}
