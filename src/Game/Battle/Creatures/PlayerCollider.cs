/// <summary>Where a model can be hit.</summary>
public sealed class PlayerCollider : Component
{
    public MonsterColliderData[] colliders = [];

    public void EnableColliders(bool isOn)
    {
        foreach (var zone in colliders) zone.Collider.IsOn = isOn;
    }
}
