namespace Game.Battle;

/// <summary>
/// A monster: a rider and his mount, a beast of its own, or a large one, which is bound in the place of a mount. Its template names
/// the models, which bring along what they look like, how they move and where they can be hit.
/// </summary>
public sealed partial class TheMonster : TheCreature
{
    /// <summary>The model of a large monster, and one that is there already.</summary>
    public SceneObject? Boss;
    public Transform? BossInstance;
    /// <summary>A template of its chapter with other surfaces for a large monster; empty for none.</summary>
    public string MaterialChanger = "";

    private MaterialChanger? matChanger;

    /// <summary>A map may name one place for all monsters.</summary>
    public override Transform? ViewPointTransform =>
        MapEngine.ExistInstance() && MapEngine.I.StartViewPoint is var mark && mark ? mark : base.ViewPointTransform;

    /// <param name="index">The chapter that it comes from.</param>
    public override void Initialize(int index)
    {
        if (Initialized || !Rider && !Vehicle && !Boss) return;
        chapterId = index;
        if (Boss) SetBoss(ModelOf(BossInstance, Boss)!);
        base.Initialize(index);
        if (!Boss) VehicleAnim.OrNull()?.SetTrigger(AnimationConstants.stringHash_IsMonster);
        RiderInstance = RiderAnim.OrNull()?.Transform;
        VehicleInstance = VehicleAnim.OrNull()?.Transform;
        var shadow = ShadowManager.I.AttachShadowControlller(Owner);
        shadow.SetShadowType(ShadowManager.I.shadowType);
        // The spot lies below the whole creature, where the template of the body cannot name it.
        fragileSystem.OrNull()?.shadowObj = shadow.blobShadowProjector.OrNull()?.Owner;
    }

    public override void TriggerColliderIndex(int colliderIndex, HitPoint hitpoint)
    {
        var struck = RiderInstance && !BossInstance && !hitpoint.IsVehicleHit() ? RiderInstance : VehicleInstance;
        if (!struck) return;
        // The number counts over the whole creature; a model knows its own zones by their position.
        var zone = FindColliderOnlyIndex(colliderIndex);
        if (struck.Get<PlayerCollider>() is var own && own)
            struck.Get<PlayerAnimationBattle>().OrNull()?.TriggerColliderIndex(Array.FindIndex(own.colliders, one => one.Collider == zone));
        struck.Get<PlayerAudio>().OrNull()?.TriggerHit(hitpoint, BodyType.None);
    }

    public void ResetBossRotation() => BossInstance.OrNull()?.LocalRotation = Quat.None;

    public void ChangeMaterial() => matChanger.OrNull()?.ChangeMaterial();

    /// <summary>A large monster glows in the colour of the phase that its fight is in.</summary>
    public void ChangePhaseColor(bool enable, Colour color) => fragileSystem.OrNull()?.ChangeGlowParam(color, enable ? 1 : 0);

    /// <summary>A large monster that is beaten burns away.</summary>
    public void DissolveEffect()
    {
        if (!fragileSystem) return;
        fragileSystem.DeathDissolve(DrawCustomSetting.CameraFov.DissolveTime);
        EffectPlayer.I.StartEffect(WorkaroundUtil.DissolveEffect, fragileSystem.Transform, "", Vec3.Up * 4, 0);
    }

    /// <summary>Flat shadows lie at the height of its feet.</summary>
    public void SetShadowPlanarHeight()
    {
        foreach (var shadow in this.AllBelow<PlanarShadow>()) shadow.SetShadowPlanarHeight(Transform.Position.Y);
    }

    private void SetBoss(Transform boss)
    {
        BossInstance = boss;
        BindPoints(boss);
        bowAni = boss.Get<PlayerAnimationWeapon>();
        SetVehicle(boss);
        if (MaterialChanger == "") return;
        var bundle = SystemResourcePath.GetChapterAssetBundle(chapterId);
        matChanger = SceneObjectAllocator.AllocatePool(MaterialChanger, bundle, Transform).OrNull()?.Get<MaterialChanger>();
        matChanger.OrNull()?.Set(boss);
    }
}
