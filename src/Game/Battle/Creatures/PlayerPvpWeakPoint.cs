namespace Game.Battle;

/// <summary>The spot that a rider's broken shield lays open. It wanders to wherever his body was struck last.</summary>
public sealed class PlayerPvpWeakPoint : Component, IPooled
{
    /// <summary>Paces by which it stands out of the body, so that an arrow meets it first.</summary>
    private const float Lift = 0.1f;

    /// <summary>Of all riders together: effects with the same id would be one.</summary>
    private static int weakinstanceid;

    /// <summary>Counted from 1; the template keeps them hidden.</summary>
    public MonsterColliderData[] weakPoints = [];

    private (Transform? Parent, Vec3 Place)[] rest = [];
    private Transform? effect;
    private int effectId;
    private (byte ColliderIndex, Vec3 Offset, Vec3 Normal) lastMove;

    /// <summary>None while all are closed.</summary>
    public SceneObject? ActiveWeakGo { get; private set; }

    public Collider? FindWeakPointCollider(int index) => index >= 1 && index <= weakPoints.Length ? weakPoints[index - 1].Collider : null;

    /// <exception cref="Orin2ClientException">He has none of this number; the open one stays.</exception>
    public void SetWeakPoint(int index)
    {
        var spot = FindWeakPointCollider(index).OrNull()
            ?? throw new Orin2ClientException($"Invalid PvpWeak Index. index:{index}, len:{weakPoints.Length}");
        ClearWeakPoint();
        ActiveWeakGo = spot.Owner;
        ActiveWeakGo.IsActive = true;
        effect = EffectPlayer.I.StartEffect(WorkaroundUtil.PvpWeakPointEffect, spot.Transform, "", Vec3.Zero, effectId = ++weakinstanceid);
    }

    public void ClearWeakPoint()
    {
        if (effect)
        {
            foreach (var particles in effect.AllBelow<Particles>(true)) particles.Clear();
            EffectPlayer.I.EndEffect(WorkaroundUtil.PvpWeakPointEffect, "", effectId);
        }
        if (ActiveWeakGo) ActiveWeakGo.IsActive = false;
        (effect, ActiveWeakGo) = (null, null);
    }

    /// <param name="offset">From the struck zone, along the world's axes.</param>
    public void MoveActiveWeakPointTo(Transform parentTr, Vec3 offset, Vec3 hitNormal, byte collindex)
    {
        if (ActiveWeakGo) lastMove = (collindex, offset, hitNormal);
        SetActiveWeakPointPos(parentTr, offset, hitNormal);
    }

    public void SetActiveWeakPointPos(Transform parentTr, Vec3 offset, Vec3 normal)
    {
        if (!ActiveWeakGo) return;
        ActiveWeakGo.Transform.MoveUnder(parentTr, false);
        ActiveWeakGo.Transform.Position = parentTr.Position + offset + normal * Lift;
    }

    /// <summary>Where it was moved last; zone 0 when it never was.</summary>
    public (byte ColliderIndex, Vec3 Offset, Vec3 Normal) GetActiveWeakPointPos() => lastMove;

    public void OnDespawned()
    {
        lastMove = default;
        foreach (var (spot, (parent, place)) in weakPoints.Select(spot => spot.Collider).Zip(rest))
        {
            spot.IsOn = true;
            spot.Transform.MoveUnder(parent, false);
            spot.Transform.LocalPosition = place;
        }
    }

    protected override void OnCreated() =>
        rest = Array.ConvertAll(weakPoints, spot => (spot.Collider.Transform.Parent, spot.Collider.Transform.LocalPosition));
}
