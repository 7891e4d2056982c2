namespace Game.Battle;

/// <summary>The next arrow or stone appears in the creature's hand.</summary>
public sealed class AnimStateShowProjectile(SceneObject projectile) : AnimStateTimeEvent
{
    public override void Run(AnimationSystem system, bool isLoop) => projectile.IsActive = true;
}

public sealed class AnimStateAim : AnimStateTimeEvent
{
    public override void Run(AnimationSystem system, bool isLoop) => system.AimSkill();
}

/// <summary>The blow lands, or what was in the hand flies off.</summary>
public sealed class AnimStateFireSkill : AnimStateTimeEvent
{
    public readonly float OriginalDamagePointTime;
    private readonly ProjectileEffectData? projectile;

    public AnimStateFireSkill(ProjectileEffectData? projectile, float damagePointTime) =>
        (this.projectile, OriginalDamagePointTime, time) = (projectile, damagePointTime, damagePointTime);

    public override void Run(AnimationSystem system, bool isLoop)
    {
        system.FireSkill(projectile);
        if (projectile) projectile.Owner.IsActive = false;
    }

    public void SetStartDelayByRatio(float ratio)
    {
        if (projectile) projectile.SpeedUpRate = ratio;
    }
}
