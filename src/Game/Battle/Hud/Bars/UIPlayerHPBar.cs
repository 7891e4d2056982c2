namespace Game.Battle;

public sealed class UIPlayerHPBar : UIRiderHPBar
{
    private const int maxMorale = 100, FirstMorale = 80;

    public MoraleGaugeControl moraleGauge;

    /// <summary>Shown in raids.</summary>
    public DamageMeterView? AttackDamageObj;

    public override void UpdateData(c_BattlePlayer player)
    {
        base.UpdateData(player);
        profile.SetMyProfileInfo();
        killCount.OrNull()?.Text = $"{SurvivalUtil.SurvivalMyInfo?.killCnt}";
        moraleGauge.Fill(maxMorale, FirstMorale);
        if (AttackDamageObj) AttackDamageObj.Owner.IsActive = Cache.Room.MyMatchType == MatchType.PvERaidBoss;
    }

    /// <param name="best">The most harm that anybody of the party has done.</param>
    public void UpdateRanking(long best)
    {
        var (ui, me) = (BattleUIManager.BaseScene, Cache.Room.MyPlayerId);
        if (AttackDamageObj) AttackDamageObj.Show(ui.GetDamageRank(me) + 1, ui.GetDamageMeter(me), best);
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
        if (buff.healthDamage != 0 || buff.shieldDamage != 0)
            BattleUIManager.BaseScene.SkillSlot.SetItemSlotOn(buff.targetHealth, buff.targetShield);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        moraleGauge.Update();
    }
}
