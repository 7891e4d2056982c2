/// <summary>The skill arrows and items in reach.</summary>
public sealed class UIBattleSkillSlot : Component
{
    public void StartCoolTime(int skillId) => throw new NotImplementedException();
    /// <summary>0 for the plain arrow.</summary>
    public void ActiveSkill(int index) => throw new NotImplementedException();
    public void ResetSkillClick() => throw new NotImplementedException();
    public void Show(bool isShown) => throw new NotImplementedException();
}
