/// <summary>
/// A monster: a rider and his mount, or a beast of its own. Its template names the models, which bring along what they look like, how they move
/// and where they can be hit.
/// </summary>
public sealed class TheMonster : TheCreature
{
    /// <param name="index">The chapter that it comes from.</param>
    public override void Initialize(int index)
    {
        if (Initialized || !Rider && !Vehicle) return;
        base.Initialize(index);
        VehicleAnim.OrNull()?.SetTrigger(AnimationConstants.stringHash_IsMonster);
        RiderInstance = RiderAnim.OrNull()?.Transform;
        VehicleInstance = VehicleAnim.OrNull()?.Transform;
        ShadowManager.I.AttachShadowControlller(Owner).SetShadowType(ShadowManager.I.shadowType);
    }

    public override void TriggerColliderIndex(int colliderIndex, HitPoint hitpoint)
    {
        var struck = hitpoint.IsVehicleHit() ? VehicleInstance : RiderInstance;
        if (!struck) return;
        struck.Get<PlayerAnimationBattle>().OrNull()?.TriggerColliderIndex(colliderIndex);
        struck.Get<PlayerAudio>().OrNull()?.TriggerHit(hitpoint, BodyType.None);
    }
}
