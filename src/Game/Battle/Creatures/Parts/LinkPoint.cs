namespace Game.Battle;

/// <summary>Holds an arrow, a weapon or a rider.</summary>
public sealed class LinkPoint : Component, IPooled
{
    /// <summary>What was linked last, also after it was unlinked.</summary>
    public Transform? LinkedObject { get; private set; }

    public void Link(Transform? obj)
    {
        if (!obj) return;
        LinkWithLocalPositionStay(obj);
        (obj.LocalPosition, obj.LocalRotation) = (Vec3.Zero, Quat.None);
    }

    /// <summary>Its own place and turn count from here on.</summary>
    public void LinkWithLocalPositionStay(Transform? obj)
    {
        if (!obj) return;
        LinkedObject = obj;
        obj.MoveUnder(Transform, false);
    }

    /// <summary>What counted from here counts from the world now.</summary>
    public Transform? Unlink()
    {
        if (LinkedObject) LinkedObject.MoveUnder(null, false);
        return LinkedObject;
    }

    /// <summary>It stays where it is in the world.</summary>
    public Transform? Unlink(Transform? parent)
    {
        if (LinkedObject) LinkedObject.MoveUnder(parent, true);
        return LinkedObject;
    }

    /// <summary>Who left this place may be somebody else by the next time, and would be unlinked from wherever he is then.</summary>
    public void OnDespawned()
    {
        if (LinkedObject && LinkedObject.Parent != Transform) LinkedObject = null;
    }
}
