namespace Game.Tests.Battle.Hud;

public sealed class BarTests : HudTest
{
    private readonly UIPlayerHPBar mine;

    public BarTests()
    {
        Battle.StartRoutine(Battle.AsyncInitialize(0));
        Host.Run(4);
        Battle.PlayerUpdate(Cache.Room.Me!);
        mine = Battle.PlayerInfo!;
    }

    [Fact]
    public void ALossLeavesATrailAndAGainGrows()
    {
        var gauge = mine.hpGauge;
        Hit(health: 800, healthDamage: 800);
        Assert.Equal((true, false), (mine.HpDamagedAni!.IsPlaying(), mine.ShieldDamagedAni!.IsPlaying()));
        Host.Run(15);
        Assert.Equal("800 / 1,600: 0.5, trail 0.8", Shown());
        Host.Run(35);
        mine.UpdateBuffData(new() { status = SkillStatus.Doing, healthDamage = -400, targetHealth = 1200, shieldDamage = 500 });
        Host.Run(15);
        Assert.Equal("1,200 / 1,600: 0.6, gain 0.8", Shown());
        Assert.Equal((0, true), (mine.shieldGauge.curGauge, Battle.SkillSlot.skillSlot[2].IsOpen));

        string Shown() => $"{gauge.valueLabel!.Text}: {gauge.curSlider!.Value:0.0}, "
            + (gauge.damageSlider.Owner.IsActive ? $"trail {gauge.damageSlider.Value:0.0}" : $"gain {gauge.healSlider.Value:0.0}");
    }

    [Fact]
    public void ALateHitSetsNeitherMyBarNorMyFoodBack()
    {
        (Cache.Room.Me!.Status!.health, Cache.Room.Me.Status.shield) = (900, 0);
        Battle.OnHit(new() { targetHealth = 1600, healthDamage = 0, targetShield = 500 }, SmallFight.Me);
        Assert.Equal((900, 0, true), (mine.hpGauge.curGauge, mine.shieldGauge.curGauge, Battle.SkillSlot.skillSlot[2].IsOpen));
        Assert.Throws<Orin2ClientException>(() => Battle.OnHit(new(), 77));
    }

    [Fact]
    public void ABlowGoesThroughSeveralBars()
    {
        var bar = SceneObjectAllocator.ResAllocate("Prefab/Battle/Battle_PVEInfo2", Battle.anchors[4])!.Require<UIMonsterHPBar>();
        var gauge = bar.hpGauge;
        gauge.Add(1, 600, 3);
        gauge.Add(2, 401, 3);
        gauge.ActiveHP(1);
        Assert.Equal("X3 1", Shown());
        bar.AsyncHP(100, -500, 0, 0);
        Host.Run(2);
        Assert.Equal("X3 0", Shown());
        Host.Run(20);
        Assert.Equal("X2 0.5", Shown());
        bar.AsyncHP(300, 200, 0, 0);
        Host.Run(20);
        Assert.Equal("X3 0.1", Shown());
        // Hits that leave more than it has are late; one after a healing is not.
        bar.UpdateBuffData(new() { status = SkillStatus.Doing, healthDamage = -50 });
        Assert.Equal(350, bar.activeHP);
        bar.AsyncHP(0, -350, 0, 0);
        gauge.ActiveHP(2);
        bar.AsyncHP(0, -401, 0, 0);
        Host.Run(20);
        Assert.Equal(" 0", Shown());

        string Shown() => $"{gauge.gaugeCountLabel.Text} {MathF.Round(gauge.curSlider!.Value, 1)}";
    }

    [Fact]
    public void OfOneGroupOnlyTheStrongestBuffShows()
    {
        foreach (var (id, priority) in new[] { (SkillIds.Fire, 2), (SkillIds.Ice, 1) })
            (l_Buff.Find(id)!.BuffGroup, l_Buff.Find(id)!.KeepPriority) = (900, priority);
        foreach (var (i, id) in new[] { SkillIds.Fire, SkillIds.Spur, SkillIds.Ice, SkillIds.Spur, SkillIds.Fire }.Index())
            mine.AddBuff(new() { buffId = id, skillInstanceId = i + 1 });
        Assert.Equal([2, 4, 5], Icons());
        mine.UpdateBuffData(new() { status = SkillStatus.End, skillInstanceId = 4 });
        Assert.Equal([2, 5], Icons());
    }

    [Fact]
    public void IconsThatEndByThemselvesBlinkAndGo()
    {
        for (var i = 1; i <= 12; i++) mine.AddBuff(new() { buffId = SkillIds.Spur, skillInstanceId = i }, i <= 9 ? 2 : 9);
        Host.Run();
        Assert.Equal((10, true, false), (Icons().Length, mine.BuffViewList[8].alphaTween.IsOn, mine.BuffViewList[9].alphaTween.IsOn));
        Host.Run(61);
        Assert.Equal([10, 11, 12], Icons());
        Assert.Equal(1, mine.BuffViewList[0].sprite.Alpha);
    }

    /// <summary>As when food heals him for a while, and takes what slows him at once.</summary>
    [Fact]
    public void AnOptionKeepsItsIconUntilAllThatItDoesIsOver()
    {
        var option = l_SpecialOption.List[0].Id;
        var (healing, cure) = (Effect(3000, SpOptCycleType.GainHPTick), Effect(0, SpOptCycleType.RemoveAllDebuff));
        foreach (var effect in new[] { healing, cure }) mine.UpdateSpecialOptionData(effect, SpOptState.Start);
        mine.UpdateSpecialOptionData(cure, SpOptState.End);
        Host.Run(30);
        Assert.Equal([option], Icons());
        mine.UpdateSpecialOptionData(healing, SpOptState.End);
        Assert.Empty(Icons());

        c_BattleFiredSpecialOption Effect(int ms, SpOptCycleType kind) =>
            new(SmallFight.Me, new() { TimeMS = ms, InvokeCount = 1 }, option, 0, Clock.Local) { CycleType = kind };
    }

    private long[] Icons() => [.. mine.BuffViewList.Where(icon => icon.Owner.IsActive).Select(icon => icon.instanceID)];

    private void Hit(int health, int healthDamage)
    {
        Cache.Room.Me!.Status!.health = health;
        Battle.OnHit(new() { targetHealth = health, healthDamage = healthDamage, targetShield = 500 }, SmallFight.Me);
    }
}
