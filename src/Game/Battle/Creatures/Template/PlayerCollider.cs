namespace Game.Battle;

/// <summary>Where a model can be hit. Positions count from 0 and are this model's own.</summary>
public sealed class PlayerCollider : Component, IPooled
{
    public MonsterColliderData[] colliders = [];

    /// <summary>The state that answers a hit there; 0 for none.</summary>
    public int GetColliderAniState(int position) =>
        At(position)?.HitState.Trim() is { Length: > 0 } state ? Names.Hash(state) : 0;

    public Collider? FindColliderByIndex(int position) => At(position)?.Collider;
    public HitPoint GetColliderHitPoint(int position) => At(position)?.PartType ?? HitPoint.Body;
    public Transform? GetCollider(HitPoint type) => Array.Find(colliders, zone => zone.PartType == type)?.Collider.Transform;

    public void EnableColliders(bool isOn)
    {
        foreach (var zone in colliders) zone.Collider.IsOn = isOn;
    }

    public void OnDespawned() => EnableColliders(true);

    private MonsterColliderData? At(int position) => position >= 0 && position < colliders.Length ? colliders[position] : null;
}
