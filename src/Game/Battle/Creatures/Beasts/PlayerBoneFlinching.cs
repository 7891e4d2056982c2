namespace Game.Battle;

/// <summary>
/// Jerks a giant's bones when it is hit, on top of whatever it does. Nothing adds up: every frame begins with a fresh pose.
/// </summary>
public sealed class PlayerBoneFlinching : Component
{
    /// <summary>Which hits it feels.</summary>
    public bool UseOnWeakPoint = true, UseOnSkillCancel = true, UseOnParts = true, UseOnBody = true;
    /// <summary>The strength at first, and how much of it goes in a second.</summary>
    public float FlinchingAmount = 1, FlinchingSpeed = 5;
    /// <summary>Degrees at full strength.</summary>
    public Vec3 HeadMoveAngle = new(0, 20, 60), TailMoveAngle = new(0, 20, 60);
    /// <summary>Paces at full strength: of the whole body, and of the other bones by their distance in the skeleton.</summary>
    public Vec3 PositionMoveRoot = new(-1, 2, 1);
    public Vec3[] PositionMoveFromRootByDist = [];

    private TreeGroup? skeleton;
    private float strength;

    /// <summary>The bones that flinch.</summary>
    public List<WeightNodeInfo<Transform>> ListWeightNode { get; private set; } = [];

    public void DoBoneFlinchingFromRootBone(HitType hittype)
    {
        var isFelt = hittype switch
        {
            HitType.DestroyParts => UseOnParts,
            HitType.SkillCancel => UseOnSkillCancel,
            HitType.Weak => UseOnWeakPoint,
            _ => UseOnBody,
        };
        if (isFelt) strength = FlinchingAmount;
    }

    /// <summary>Ends the flinch; the next ones go out from the bone that carries this collider.</summary>
    public void DoBoneFlinchingByTransform(Transform? targetTr)
    {
        if (!targetTr || skeleton is null) return;
        (ListWeightNode, strength) = (skeleton.FindBonesByImpact(targetTr.Parent!) ?? [], 0);
    }

    protected override void OnStarted()
    {
        if (!this.Get<PlayerCollider>()) return;
        skeleton = new();
        skeleton.SetRootBone(Transform);
        skeleton.BuildingBoneTree(Transform);
        if (skeleton.RootTreeNode is { } root) ListWeightNode = skeleton.FindBonesByImpact(root.Value)!;
    }

    protected override void OnLateFrame()
    {
        if (strength <= 0) return;
        foreach (var (distance, bone) in ListWeightNode)
        {
            var name = bone.Owner.Name;
            if (name.Contains("_Bip001 Pelvis")) bone.Parent!.Position += PositionMoveRoot * strength;
            else if (name.Contains("_Bip001 Head")) bone.Euler += HeadMoveAngle * strength;
            else if (name.Contains("_Bip001 Tail")) bone.Euler += TailMoveAngle * strength;
            else if (distance < PositionMoveFromRootByDist.Length) bone.Position += PositionMoveFromRootByDist[distance] * strength;
            else break;
        }
        strength -= Clock.FrameTime * FlinchingSpeed;
    }
}
