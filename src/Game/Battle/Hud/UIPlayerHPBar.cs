public sealed class UIPlayerHPBar : UIRiderHPBar
{
    /// <summary>Buffs too decide what food is of use.</summary>
    public override void UpdateBuffData(c_BattleFiredBuff buff)
    {
        base.UpdateBuffData(buff);
        if (buff.damage != 0) BattleUIManager.BaseScene.SkillSlot.SetItemSlotOn(buff.targetHealth, buff.targetShield);
    }
}
