namespace Game.Tests.Battle.Models;

public sealed class EffectPlayerTests : WholeContent
{
    private const string Lasting = "FX_Hit_Stun", Short = "FX_Hit_Arrow_B";

    private readonly SceneObject target;
    private readonly EffectPlayer player;

    public EffectPlayerTests() => (target, player) = (new("Target"), EffectPlayer.I);

    private Transform? Start(string name, long id = 0, Vec3 offset = default) => player.StartEffect(name, target.Transform, "", offset, id);
    private bool IsUsed(Transform effect) => effect.IsBelow(target.Transform);

    [Fact]
    public void WhoeverStartsTheSameLastingEffectSharesIt()
    {
        var first = Start(Lasting)!;
        Assert.Same(first, Start(Lasting));
        Assert.NotSame(first, Start(Lasting, 7));
        Host.Run(60);
        Assert.Contains(first.AllBelow<Particles>(), particles => particles.IsPlaying);

        // The first start counts nothing: of three starts, two ends end it.
        Start(Lasting);
        player.EndEffect(Lasting, "", 0);
        Assert.True(player.IsEffectActive(Lasting, "", 0));
        player.EndEffect(Lasting, "", 0);
        Assert.False(player.IsEffectActive(Lasting, "", 0));
        Host.Until(() => !IsUsed(first), "the end of the effect");
    }

    [Fact]
    public void AnEffectThatIsStartedAgainWhileTheLastOneFadesCanStillBeEnded()
    {
        Start(Lasting);
        Host.Run(5);
        player.EndEffect(Lasting, "", 0);
        var second = Start(Lasting)!;
        Host.Run(60);
        Assert.True(player.IsEffectActive(Lasting, "", 0));
        player.EndEffect(Lasting, "", 0);
        Host.Until(() => !IsUsed(second), "the end of the second");
    }

    [Fact]
    public void ShortEffectsGoBackByThemselvesAndShowAgain()
    {
        var first = Start(Short, 0, new(0, 2, 0))!;
        Assert.Equal(new(0, 2, 0), first.Position);
        Assert.NotSame(first, Start(Short));
        Host.Until(() => !target.Transform.Children.Any(), "the end of both");

        // One that was cut short shows all its specks when it is used again.
        var cut = Start(Short)!;
        Host.Run(4);
        player.ForceDestroy();
        Assert.False(IsUsed(cut));
        Start(Short);
        Start(Short);
        Host.Run(4);
        Assert.Equal([true, true],
            target.AllBelow<EffectBase>().Select(effect => effect.AllBelow<Particles>().Any(particles => particles.IsPlaying)));
    }

    [Fact]
    public void AnEffectMayShineThroughWhatStandsBeforeIt()
    {
        var effect = Start(Lasting)!;
        Host.Run(3);
        effect.Require<EffectBase>().ReplaceShader();
        Assert.All(effect.AllBelow<Particles>(true), particles => Assert.EndsWith("_NoZTest", particles.Material?.Shader.Name));
    }

    [Fact]
    public void WhatAnItemShowsCanBeMadeReady()
    {
        Cache.Room.BattlePlayerItemList = [new() { skillId = SkillIds.Dumpling }, new() { skillId = SkillIds.ArrowRain }];
        EffectUtil.PreloadItemEffects();
        Assert.True(Pools.I.GetPool(SystemResourcePath.SceneBattleAssetBundle)!.Has("FX_HUD_Use_Heal"));
    }

    [Fact]
    public void StarsCircleAboveARiderWithoutAMount()
    {
        EffectUtil.ShowStunHumanHeadEffect(true, target.Transform);
        Assert.Equal(new(0, 0.7f, 0), Assert.Single(target.Transform.Children).Position);
        EffectUtil.ShowStunHumanHeadEffect(false, target.Transform);
        Assert.False(player.IsEffectActive(Lasting, "", 0));
    }

    [Fact]
    public void ASceneMayNameItsOwnEffects()
    {
        var scene = EffectRegistrar.I;
        scene.MappingData =
        [
            new() { Event = EFFECT_EVENT.PLAYER_HEAL, PrefabName = Short },
            new() { Event = EFFECT_EVENT.PLAYER_HIT, RandomPrefabName = [Lasting, "never"] },
        ];
        Assert.Equal((Short, Lasting), (scene.FindEffect(EFFECT_EVENT.PLAYER_HEAL), scene.FindEffect(EFFECT_EVENT.PLAYER_HIT)));
        Assert.Throws<EngineException>(() => scene.FindEffect(EFFECT_EVENT.ENEMY_HEAL));
    }

    [Fact]
    public void UnknownEffectsAreNothing() => Assert.Equal((null, null), (Start(""), Start("FX_Nothing")));
}
