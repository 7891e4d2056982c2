namespace Game.Battle;

/// <summary>Stirrups that go with the rider's feet, and hang at their place without him.</summary>
public sealed class StirrupBehaviour : Component
{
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
        (LeftStirrup.Position, LeftStirrup.Rotation) = (leftFoot.Position, leftFoot.Rotation);
        (RightStirrup.Position, RightStirrup.Rotation) = (rightFoot.Position, rightFoot.Rotation);
    }
}
