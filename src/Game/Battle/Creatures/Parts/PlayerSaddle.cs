namespace Game.Battle;

/// <summary>A mount's saddle: it carries the rider and goes up and down with the gait.</summary>
public sealed class PlayerSaddle : Component, IPooled
{
    public LinkPoint LinkedPoint;
    /// <summary>The seat's height over one pass of the mount's movement.</summary>
    public Curve curve;
    /// <summary>None where the mount's own skin has stirrups: then its <see cref="StirrupBehaviour"/> leads them.</summary>
    public SceneObject? StirrupTemplate;

    private StateAnimator? anim;
    private PlayerTargetSpine? rider;
    private StirrupBehaviour? stirrups;
    private Vec3 seat, rest;

    /// <summary>Cut scenes hold the seat still.</summary>
    public bool Enable { get; set; } = true;

    public void Link(Transform rider)
    {
        LinkWithOutStirrupBeh(rider);
        LinkStirrupBeh(rider);
    }

    public void LinkWithOutStirrupBeh(Transform rider)
    {
        LinkedPoint.Link(rider);
        this.rider = rider.Get<PlayerTargetSpine>();
    }

    public void LinkStirrupBeh(Transform rider)
    {
        if (rider.Get<PlayerLinkPoint>() is var points && points)
            stirrups.OrNull()?.Active(true, points.linkLeftFoot, points.linkRightFoot);
    }

    /// <summary>The rider stays where he is in the world.</summary>
    public void Unlink(Transform? parent)
    {
        LinkedPoint.Unlink(parent);
        rider = null;
        InActiveStirrupOnly();
    }

    public void InActiveStirrupOnly() => stirrups.OrNull()?.Active(false, null, null);

    public void OnDespawned() => LinkedPoint.Transform.LocalPosition = rest;

    protected override void OnCreated()
    {
        anim = this.Get<StateAnimator>();
        rest = LinkedPoint.Transform.LocalPosition;
        seat = LinkedPoint.Transform.Position - Transform.Position;
        stirrups = this.Get<StirrupBehaviour>();
        if (!StirrupTemplate) return;
        var made = StirrupTemplate.Copy(LinkedPoint.Transform);
        made.Transform.LocalPosition = Vec3.Zero;
        stirrups = made.Get<StirrupBehaviour>();
    }

    protected override void OnLateFrame()
    {
        if (!Enable || !anim || !rider || !rider.EnableAngle) return;
        var time = anim.StateOf(0).Time;
        var point = LinkedPoint.Transform;
        if (time == 0) seat = point.Position - Transform.Position;
        point.Position = Transform.Position + new Vec3(0, seat.Y + curve.At((float)(time % 1)), 0);
    }
}
