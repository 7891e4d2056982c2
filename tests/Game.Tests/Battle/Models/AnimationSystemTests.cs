namespace Game.Tests.Battle.Models;

public sealed class AnimationSystemTests : GameTest
{
    private static readonly int Shoot1 = Names.Hash("Shoot1"), Aim1 = Names.Hash("Aim1");

    private readonly AnimationSystem system;
    private readonly ProjectileEffectData stone;
    private readonly SceneObject flash;
    private readonly List<string> told = [];

    /// <summary>A monster that strikes half-way through its blow, throws a stone, and has a flash of its own.</summary>
    public AnimationSystemTests()
    {
        l_EffectSound.List = [];
        var monster = new SceneObject("Monster");
        stone = new SceneObject("Stone").Add<ProjectileEffectData>();
        flash = new SceneObject("FX_Shoot1_Flash") { IsActive = false };
        flash.Add<Particles>().Duration = 0.1f;
        foreach (var part in new[] { stone.Owner, flash }) part.Transform.MoveUnder(monster.Transform, false);
        monster.Add<PlayerSkill>().skills =
        [
            new() { skillType = WeaponType.Melee, shootStateName = "Shoot1", reloadStateName = "Reload", needReload = true,
                reloadPointTime = 0.2f, damagePointTime = 0.4f, projectile = stone },
        ];
        system = monster.Add<AnimationSystem>();
        system.TriggerSkill(Shoot1, thrown => told.Add(thrown == stone ? "fire" : "nothing"), () => told.Add("aim"));
    }

    private void Pass(int state, float length, float share, int round = 0, bool loops = false) =>
        system.StateUpdate(state, length, round, share, loops);

    [Fact]
    public void ASkillAimsOnceAndStrikesAtItsMoment()
    {
        system.StateEnter(Aim1, default);
        Pass(Aim1, 1, 0);
        system.StateEnter(Aim1, default);
        Pass(Aim1, 1, 0);
        system.StateEnter(Shoot1, default);
        Pass(Shoot1, 0.8f, 0.49f);
        Assert.Equal(["aim"], told);
        Pass(Shoot1, 0.8f, 0.5f);
        Pass(Shoot1, 0.8f, 0.9f);
        Assert.Equal(["aim", "fire"], told);
        Assert.False(stone.Owner.IsActive);

        var reload = Names.Hash("Reload");
        system.StateEnter(reload, default);
        Pass(reload, 1, 0.1f);
        Assert.False(stone.Owner.IsActive);
        Pass(reload, 1, 0.3f);
        Assert.True(stone.Owner.IsActive);
    }

    [Fact]
    public void ACopyOfAnEffectStaysToBeLookedAt()
    {
        var preview = new AnimStateEffectCachePreview(flash);
        for (var i = 0; i < 2; i++) preview.Run(system, false);
        Host.Run(30);
        var copy = Assert.Single(system.Transform.Children, child => child.Owner.IsActive && child.Get<Particles>().Alive());
        Assert.NotSame(flash, copy.Owner);
    }

    [Fact]
    public void ASlowedCreatureStrikesLaterByWhatItsTemplateSays()
    {
        system.SetDamagePointByRatio(0.5f);
        system.SetDamagePointByRatio(2);
        system.SetProjectileStartDelayByRatio(2);
        Assert.Equal(2, stone.SpeedUpRate);
        system.StateEnter(Shoot1, default);
        Pass(Shoot1, 1, 0.19f);
        Assert.Empty(told);
        Pass(Shoot1, 1, 0.21f);
        Assert.Equal(["fire"], told);
        Assert.Equal(Orin2ClientErrorCode.AIChangeSpeedValue,
            Assert.Throws<Orin2ClientException>(() => system.SetDamagePointByRatio(0)).ErrorCode);
    }

    [Fact]
    public void EffectsOfTheModelPlayWithTheirState()
    {
        system.StateEnter(Shoot1, default);
        Pass(Shoot1, 1, 0);
        system.StateEnter(Shoot1, default);
        Pass(Shoot1, 1, 0);
        Assert.True(flash.IsActive);
        Assert.Single(system.Effects);
        system.StateExit(Shoot1);
        Host.Until(() => system.Effects.Count == 0, "the last speck");
        Assert.False(flash.IsActive);
    }

    [Fact]
    public void WhoWaitsForTheEndOfAStateMayAskForTheNextOne()
    {
        system.SetTrigger(Shoot1, () =>
        {
            told.Add("first");
            system.SetTrigger(Shoot1, () => told.Add("second"));
        });
        system.StateExit(Shoot1);
        Assert.Equal(["first"], told);
        system.StateExit(Shoot1);
        system.StateExit(Shoot1);
        Assert.Equal(["first", "second"], told);
    }

    [Fact]
    public void A_figure_that_is_given_back_forgets_who_rode_as_it()
    {
        var pool = new SceneObject("Figures").Add<InstancePool>();
        var figure = pool.Spawn(system.Owner);
        figure.Require<AnimationSystem>().SetStateEndCallback(Shoot1, () => told.Add("the last one's arrow"));
        pool.TakeBack(figure);
        Assert.Same(figure, pool.Spawn(system.Owner));
        figure.Require<AnimationSystem>().StateExit(Shoot1);
        Assert.Empty(told);
    }
}
