namespace Game.Battle;

/// <summary>
/// The visible body of a participant: a rider, his mount, or a monster. It binds the models below it, and everybody who wants to find, move
/// or hit a body goes through it.
/// </summary>
public abstract partial class TheCreature : Component
{
    /// <summary>Models to be made when none are given.</summary>
    public SceneObject? Rider, Vehicle;
    public Transform? RiderInstance, VehicleInstance;
    public CutSceneData[] CutScene = [];

    /// <summary>Names the bundle of a monster's other assets.</summary>
    protected int chapterId;

    public TheBasePlayer? Player { get; set; }
    /// <summary>A human's figure.</summary>
    public SkeletalModel? MySkeletalModel { get; set; }
    public Transform CachedTransform { get; private set; } = null!;
    public bool Initialized { get; protected set; }

    /// <summary>Where others look.</summary>
    public virtual Transform? ViewPointTransform =>
        CachedRiderVp && CachedRiderVp.ViewPointTransform ? CachedRiderVp.ViewPointTransform : CachedVehicleVp.OrNull()?.ViewPointTransform;

    public CharacterSizeType SizeType => playerComposition ? playerComposition.sizeType : CharacterSizeType.None;

    /// <summary>It burns away when it is beaten.</summary>
    public bool CanDissolve => SizeType == CharacterSizeType.Dtype || SizeType == CharacterSizeType.Ctype && playerComposition!.hasDeath;

    protected MonsterFragileSystem? fragileSystem { get; private set; }
    protected IWeaponAnimation? bowAni { get; set; }
    protected AnimationSystem? RiderAnim { get; set; }
    protected AnimationSystem? VehicleAnim { get; private set; }
    protected PlayerComposition? playerComposition { get; private set; }
    protected PlayerAudio? playerAudio { get; private set; }
    protected PlayerViewPoint? CachedRiderVp { get; private set; }
    protected PlayerViewPoint? CachedVehicleVp { get; private set; }

    protected override void OnCreated() => CachedTransform = Transform;

    /// <summary>The player's figure lives on: its zones would keep the fight that is over in memory.</summary>
    protected override void OnDestroyed()
    {
        foreach (var collider in colliders.Keys)
            if (collider && collider.Get<CustomColliderComp>() is var custom && custom && ReferenceEquals(custom.TheCreatureRef, this))
                custom.TheCreatureRef = null;
    }

    /// <summary>Binds the rider first, since the mount's saddle takes him up. A second call changes nothing.</summary>
    public virtual void Initialize(int index)
    {
        if (Initialized) return;
        chapterId = index;
        if (ModelOf(RiderInstance, Rider) is var rider && rider) SetRider(rider);
        if (ModelOf(VehicleInstance, Vehicle) is var mount && mount) SetVehicle(mount);
        if (fragileSystem) AddCacheCollider(fragileSystem.fragiles);
        foreach (var collider in colliders.Keys)
            if (collider.Get<CustomColliderComp>() is var custom && custom) custom.TheCreatureRef = this;
        GiveOwnMaterials();
        Initialized = true;
    }

    public virtual void SetRider(Transform rider)
    {
        if (Initialized) return;
        rider.MoveUnder(CachedTransform, false);
        bowAni = rider.Get<IWeaponAnimation>();
        RiderAnim = rider.Get<AnimationSystem>();
        CachedRiderVp = rider.Get<PlayerViewPoint>();
        Adopt(rider);
    }

    public virtual void SetVehicle(Transform mount)
    {
        if (Initialized) return;
        mount.MoveUnder(CachedTransform, false);
        VehicleAnim = mount.Get<AnimationSystem>();
        CachedVehicleVp = mount.Get<PlayerViewPoint>();
        if (RiderAnim && mount.Get<PlayerSaddle>() is var saddle && saddle) saddle.Link(RiderAnim.Transform);
        Adopt(mount);
    }

    public virtual Vec3 GetCenterPosition() => Transform.Position;

    public Transform? GetRiderInstance() => RiderInstance;
    public Transform? GetVehicleInstance() => VehicleInstance;

    /// <summary>They stay where they are in the world.</summary>
    public void SetRiderParent(Transform? parent) => RiderInstance.OrNull()?.MoveUnder(parent, true);
    public void SetVehicleParent(Transform? parent) => VehicleInstance.OrNull()?.MoveUnder(parent, true);

    public void SetRiderVisible(bool isVisible) => Show(RiderInstance, isVisible);
    public void SetVehicleVisible(bool isVisible) => Show(VehicleInstance, isVisible);

    public void ResetVehicleTransform()
    {
        if (VehicleInstance) (VehicleInstance.LocalPosition, VehicleInstance.LocalRotation) = (Vec3.Zero, Quat.None);
    }

    public Transform? GetDummyHeadTransform() => RiderAnim.OrNull()?.Get<PlayerLinkPoint>().OrNull()?.linkDummyHead;

    public CutSceneData? GetCutScene(CutSceneAniTrigger trigger) => Array.Find(CutScene, scene => scene.trigger == trigger);
    public SceneObject? GetCutSceneInstance(CutSceneAniTrigger trigger) => GetCutScene(trigger)?.Instance;

    public void LinkPlayerOnSaddle()
    {
        if (RiderInstance && Saddle is var saddle && saddle) saddle.Link(RiderInstance);
    }

    public void UnLinkPlayerOnSaddle(Transform? parent)
    {
        if (RiderInstance && Saddle is var saddle && saddle) saddle.Unlink(parent);
    }

    public void InActiceStirrupOnly()
    {
        if (RiderInstance && Saddle is var saddle && saddle) saddle.InActiveStirrupOnly();
    }

    private PlayerSaddle? Saddle => VehicleInstance.OrNull()?.Get<PlayerSaddle>();

    protected static Transform? ModelOf(Transform? given, SceneObject? template) =>
        given ? given : SceneObjectAllocator.Allocate(template).OrNull()?.Transform;

    private static void Show(Transform? model, bool isVisible)
    {
        if (model) model.Owner.IsActive = isVisible;
    }

    /// <summary>The rider's voice and size count; the mount's serve creatures without a rider.</summary>
    private void Adopt(Transform model)
    {
        if (!fragileSystem) fragileSystem = model.Get<MonsterFragileSystem>();
        if (!playerAudio) playerAudio = model.Get<PlayerAudio>();
        if (!playerComposition) playerComposition = model.Get<PlayerComposition>();
        if (model.Get<PlayerCollider>() is var zones && zones) AddCacheCollider(zones.colliders);
    }
}
