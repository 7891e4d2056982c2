namespace Game.Battle;

public sealed class UIPlayerHPBar : UIRiderHPBar
{
    private const int maxMorale = 100, FirstMorale = 80;

    public MoraleGaugeControl moraleGauge;

    public override void UpdateData(c_BattlePlayer player)
    {
        base.UpdateData(player);
        profile.SetMyProfileInfo();
        moraleGauge.Fill(maxMorale, FirstMorale);
    }

    /// <summary>Who has lost all of it does not get it back.</summary>
    public void AddMorale(int change)
    {
        if (moraleGauge.curGauge > 0) moraleGauge.AddGaugeValue(change);
    }

    /// <summary>Buffs too decide what food is of use.</summary>
    public override void UpdateBuffData(c_BattleFiredBuff buff)
    {
        base.UpdateBuffData(buff);
        if (buff.healthDamage != 0 || buff.shieldDamage != 0) BattleUIManager.BaseScene.SkillSlot.SetItemSlotOn(buff.targetHealth, buff.targetShield);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        moraleGauge.Update();
    }
}
