namespace Game.Battle;

/// <summary>Stirrups that go with the rider's feet, and hang at their place without him.</summary>
public sealed class StirrupBehaviour : Component
{
    /// <summary>As far as its leather lets it swing. Who mounts has one foot on the wrong side yet.</summary>
    private const float Reach = 0.5f;

    public Transform LeftStirrup, RightStirrup;

    private Transform? leftFoot, rightFoot;
    private (Vec3 Place, Vec3 Turn) leftRest, rightRest;

    public void Active(bool active, Transform? leftFoot, Transform? rightFoot)
    {
        (this.leftFoot, this.rightFoot) = (leftFoot, rightFoot);
        if (active) return;
        (LeftStirrup.LocalPosition, LeftStirrup.LocalEuler) = leftRest;
        (RightStirrup.LocalPosition, RightStirrup.LocalEuler) = rightRest;
    }

    protected override void OnCreated()
    {
        leftRest = (LeftStirrup.LocalPosition, LeftStirrup.LocalEuler);
        rightRest = (RightStirrup.LocalPosition, RightStirrup.LocalEuler);
    }

    /// <summary>After the rider's legs have moved.</summary>
    protected override void OnLateFrame()
    {
        if (!leftFoot || !rightFoot) return;
        Follow(leftFoot, LeftStirrup, leftRest);
        Follow(rightFoot, RightStirrup, rightRest);
    }

    private static void Follow(Transform foot, Transform stirrup, (Vec3 Place, Vec3 Turn) rest)
    {
        (stirrup.LocalPosition, stirrup.LocalEuler) = rest;
        if (Vec3.Distance(stirrup.Position, foot.Position) < Reach) (stirrup.Position, stirrup.Rotation) = (foot.Position, foot.Rotation);
    }
}
