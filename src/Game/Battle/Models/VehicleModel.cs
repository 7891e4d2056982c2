namespace Game.Battle;

/// <summary>A mount's figure.</summary>
public sealed class VehicleModel(SceneObject skeleton, VehicleBodyType bodyType) : FigureModel(skeleton)
{
    private readonly PlayerSaddle playerSaddle = skeleton.Require<PlayerSaddle>();

    /// <summary>The item whose coat it wears.</summary>
    public int VehicleItemid;

    public VehicleBodyType ModelBodyType { get; } = bodyType;
    /// <summary>The rider.</summary>
    public SkeletalModel? LinkedModel { get; private set; }
    public LinkPoint LinkPoint => playerSaddle.LinkedPoint;
    public VehicleCostume GetCostume { get; } = skeleton.Require<VehicleCostume>();
    public PartsAttachment Body => GetCostume.SkinPoint;

    public void Attach(VehiclePartsData skin)
    {
        Body.Attach(skin);
        SkeletalSceneObject.Get<VehicleRunEffect>().OrNull()?.SetTrail(skin.RunTrail);
    }

    /// <summary>In the saddle, his feet in the stirrups.</summary>
    public void Link(SkeletalModel rider)
    {
        playerSaddle.Link(rider.SkeletalSceneObject.Transform);
        LinkedModel = rider;
        UpdateLinkedShadow();
    }

    public void LinkWithOutStirrupBeh(SkeletalModel rider)
    {
        playerSaddle.LinkWithOutStirrupBeh(rider.SkeletalSceneObject.Transform);
        LinkedModel = rider;
        UpdateLinkedShadow();
    }

    /// <summary>Only his feet: he does not count as the rider.</summary>
    public void LinkStirrupBeh(SkeletalModel rider) => playerSaddle.LinkStirrupBeh(rider.SkeletalSceneObject.Transform);
    public void UnlinkOnlyStirrup() => playerSaddle.InActiveStirrupOnly();

    /// <summary>The rider keeps the mount's kind of shadow.</summary>
    public void Unlink()
    {
        playerSaddle.Unlink(null);
        UpdateLinkedShadow();
        LinkedModel = null;
    }

    public void UpdateLinkedShadow()
    {
        if (LinkedModel is { } rider && rider.shadowCtrler && shadowCtrler) rider.shadowCtrler.SetShadowType(shadowCtrler.shadowType);
    }

    public void SetModelActive(bool isActive)
    {
        if (SkeletalSceneObject && SkeletalSceneObject.InScene != isActive) SkeletalSceneObject.IsActive = isActive;
    }

    public void SetTrigger(string name) => Lobby.OrNull()?.PlayerAnimationByTrigger(name);
    public AnimatorState GetCurrentAnimatorStateInof() => Lobby.OrNull()?.GetCurrentLobbyAnimatorStateInfo() ?? default;

    /// <summary>States and triggers of mounts.</summary>
    public static class Vehicle
    {
        public const string
            HitBodyAnimation = "HitBody", HitHeadAnimation = "HitHead", IdleAnimation = "Idle", LoseAnimation = "Lose",
            RunAnimation = "Run", LobbyRunAnimation = "Lobby_Run", EquipAnimation = "Equip", Idle1Animation = "Idle1",
            Idle2Animation = "Idle2", SprintAnimation = "Sprint", MatchAnimation = "Match", RunStopTrigger = "RunStop";
    }
}
