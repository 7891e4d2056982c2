namespace Game.Battle;

/// <summary>The bar of a rider: his name, health and shield.</summary>
public abstract class UIRiderHPBar : UIHPBar
{
    public HPGaugeControl hpGauge;
    public GaugeControl shieldGauge;
    public SceneObject shiledObject;
    /// <summary>Shown when the shield breaks.</summary>
    public SceneObject shiledDestroyEffectObj;
    public Label nickNameLabel, levelLabel;
    public Label? GuildLabel;
    /// <summary>How many he has beaten in the survival that runs.</summary>
    public Label? killCount;
    public ProfileItem profile;

    public override void Init()
    {
        base.Init();
        hpGauge.Init();
    }

    public override void UpdateData(c_BattlePlayer player)
    {
        // Only a survival's riders bring their wounds along.
        var left = SurvivalUtil.bInnerBattle ? player.Status : null;
        hpGauge.Fill(player.Ability!.CalcHealth, left?.health);
        shieldGauge.Fill(player.Ability.CalcShield, left?.shield);
        if (left is not null) shiledObject.IsActive = left.shield > 0;
        nickNameLabel.Text = UIHelper.GetNationalAthleteName(player.profile?.NationalAthlete ?? 0, player.playerName);
        levelLabel.Text = UIHelper.GetLevelText(player.playerLevel);
        if (GuildLabel) GuildLabel.Text = ForeignText.Line(player.profile?.GuildName);
    }

    public override void AddHP(int health, int shield)
    {
        hpGauge.AddGaugeValue(health);
        shieldGauge.AddGaugeValue(shield);
    }

    public override void AsyncHP(int health, int healthChange, int shield, int shieldChange)
    {
        hpGauge.AsyncGaugeValue(health, healthChange);
        if (shield > 0) shiledObject.IsActive = true;
        shieldGauge.AsyncGaugeValue(shield, shieldChange);
        ShowLosses(healthChange, shieldChange);
    }

    public override void UpdateBuffData(c_BattleFiredBuff buff)
    {
        base.UpdateBuffData(buff);
        if (buff.targetShield > 0 && buff.shieldDamage < 0) shiledObject.IsActive = true;
        if (buff.shieldDamage != 0) shieldGauge.AsyncGaugeValue(buff.targetShield, -buff.shieldDamage);
        if (buff.healthDamage != 0) hpGauge.AsyncGaugeValue(buff.targetHealth, -buff.healthDamage);
        if (buff.isShieldBreak) BreakShield();
    }

    public override void BreakShield() => OnBreakShield();

    public virtual void OnBreakShield()
    {
        shiledDestroyEffectObj.Restart();
        shiledObject.IsActive = false;
    }

    protected override void OnCreated() => shiledDestroyEffectObj.IsActive = false;

    protected override void OnFrame()
    {
        base.OnFrame();
        hpGauge.Update();
        shieldGauge.Update();
    }
}
