namespace Game.Battle;

/// <summary>
/// Where the body can be hit. Shots name a zone by its number, counted from 1 in the order in which the zones were added: everybody in a
/// battle must come to the same numbers.
/// </summary>
public abstract partial class TheCreature
{
    private readonly Dictionary<Collider, MonsterColliderInfo> colliders = [];
    private readonly List<MonsterColliderInfo> colliderOrder = [];

    public void AddCacheCollider(IEnumerable<MonsterColliderData> list)
    {
        foreach (var zone in list) AddCacheCollider(zone);
    }

    /// <exception cref="Orin2ClientException">The template lists the collider twice.</exception>
    public void AddCacheCollider(MonsterColliderData one)
    {
        var info = new MonsterColliderInfo(colliderOrder.Count + 1, one);
        if (!colliders.TryAdd(one.Collider, info))
            throw new Orin2ClientException($"{Owner.Name}: collider '{one.Collider.Owner.Name}' is listed twice");
        colliderOrder.Add(info);
    }

    public MonsterColliderInfo? ContainCollider(Collider collider) => colliders.GetValueOrDefault(collider);
    public MonsterColliderInfo? ContainCollider(HitPoint point) => colliderOrder.Find(zone => zone.partType == point);

    public Collider? FindColliderByIndex(int index, HitPoint hitpart) =>
        FindColliderOnlyIndex(index) is var found && found && colliders[found].partType == hitpart ? found : null;

    public Collider? FindColliderOnlyIndex(int index) =>
        index >= 1 && index <= colliderOrder.Count ? colliderOrder[index - 1].collider : null;

    public List<Collider> FindColliderByHitpoint(HitPoint hitpoint)
    {
        var found = new List<Collider>();
        foreach (var zone in colliderOrder)
            if (zone.partType == hitpoint) found.Add(zone.collider);
        return found;
    }
}
