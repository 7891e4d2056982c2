/// <summary>The skill arrows and items in reach.</summary>
public sealed class UIBattleSkillSlot : Component
{
    public void UpdateSkillList(List<c_BattlePlayerSkill>? skills) => throw new NotImplementedException();
    /// <summary>Healing is of use only to who has lost something.</summary>
    public void SetItemSlotOn(int health, int shield) => throw new NotImplementedException();
    public void SetItemSlotOn(c_BattleFiredSkill hit) => throw new NotImplementedException();
    public void StartCoolTime(int skillId) => throw new NotImplementedException();
    /// <summary>0 for the plain arrow.</summary>
    public void ActiveSkill(int index) => throw new NotImplementedException();
    public void ResetSkillClick() => throw new NotImplementedException();
    public void Show(bool isShown) => throw new NotImplementedException();
}
