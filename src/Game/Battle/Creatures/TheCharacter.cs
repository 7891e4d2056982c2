namespace Game.Battle;

/// <summary>A rider on his mount.</summary>
public sealed class TheCharacter : TheCreature
{
    private VehicleRunEffect? vehicleRunEffect;
    private PlayerAnimationFacial? playerAnimFacial;
    private PlayerPvpWeakPoint pvpWeakPoint = null!;
    private AnimationWeaponType weaponType;

    public PlayerLinkPoint? playerLinkPoint { get; private set; }

    // Where arrows and bolts lie before they fly.
    public LinkPoint? LinkPointArrow => playerLinkPoint.OrNull()?.linkPointArrow;
    public LinkPoint? LinkPointCbArrow => playerLinkPoint.OrNull()?.linkPointCbArrow;
    public LinkPoint? LinkPointCbArrowL => playerLinkPoint.OrNull()?.linkPointCbArrowL;

    /// <summary>Tells which figures <see cref="TheCreature.Initialize"/> will bind.</summary>
    public void SetModel(Transform rider, Transform mount, SkeletalModel model) =>
        (RiderInstance, VehicleInstance, MySkeletalModel) = (rider, mount, model);

    public override void SetRider(Transform rider)
    {
        base.SetRider(rider);
        playerLinkPoint = rider.Get<PlayerLinkPoint>();
        playerAnimFacial = rider.Owner.GetComponentSurely<PlayerAnimationFacial>();
        pvpWeakPoint = rider.Owner.GetComponentSurely<PlayerPvpWeakPoint>();
        AddCacheCollider(pvpWeakPoint.weakPoints);
    }

    public override void SetVehicle(Transform mount)
    {
        base.SetVehicle(mount);
        vehicleRunEffect = mount.Get<VehicleRunEffect>();
        var hasRealShadow = OptionInfo.I.Quality > 1;
        if (hasRealShadow && vehicleRunEffect && vehicleRunEffect.ShadowFx is var spot && spot) spot.IsActive = false;
    }

    /// <summary>Riders are told what struck them by the zone itself.</summary>
    public override void TriggerColliderIndex(int colliderIndex, HitPoint hitpoint)
    {
    }

    public void SetWeaponType(AnimationWeaponType type)
    {
        if (!bowAni.Alive()) return;
        weaponType = type;
        bowAni.SetWeaponType(type, true);
    }

    public void SetVisibleBow(AnimationWeaponType partsType, bool isLobby, PartsAttachment bow, PartsAttachment crossbowL,
        PartsAttachment crossbowR) =>
        bowAni.OrNull()?.SetVisibleBow(partsType, isLobby, bow, crossbowL, crossbowR);

    public void EnableRunEffect(bool isOn) => vehicleRunEffect.OrNull()?.EnableRunEffect(isOn);

    public void SetPvpWeakPoint(int index)
    {
        pvpWeakPoint.SetWeakPoint(index);
        TriggerBattleStateSound(StateSoundPlayer.STATE.State_Weak_Make);
    }

    public void ClearPvpWeakPoint() => pvpWeakPoint.ClearWeakPoint();

    public void MovePvpWeakPoint(Transform parent, Vec3 offset, Vec3 normal, byte colliderIndex) =>
        pvpWeakPoint.MoveActiveWeakPointTo(parent, offset, normal, colliderIndex);

    public (byte ColliderIndex, Vec3 Offset, Vec3 Normal) GetActiveWeakPointPos() => pvpWeakPoint.GetActiveWeakPointPos();

    public void SetActiveWeakPointPos(Transform parent, Vec3 offset, Vec3 normal) =>
        pvpWeakPoint.SetActiveWeakPointPos(parent, offset, normal);

    /// <summary>Glides into the look.</summary>
    public void PlayFacialAnimation(string name) => playerAnimFacial.OrNull()?.FaceAnimationComp.OrNull()?.Blend(name);

    public void PlayBattleFacialAnimationByName(string name) => playerAnimFacial.OrNull()?.PlayAnimationByName(name);

    /// <summary>A controller forgets its values while its figure is hidden.</summary>
    protected override void OnEnabled() => bowAni.OrNull()?.SetWeaponType(weaponType, false);
}
