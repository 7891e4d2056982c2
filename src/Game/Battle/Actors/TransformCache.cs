namespace Game.Battle;

/// <summary>A point of an actor's model that effects need again and again, looked up once.</summary>
public abstract class TransformCache
{
    protected TransformCache(Transform rootTr, Func<Transform, Transform?> findTransform)
    {
        CachedTransform = findTransform(rootTr);
        if (CachedTransform == null) BattleLog.LogError("Failed to FindTransform(). Root:{0}, Type:{1}", rootTr, GetType().Name);
    }

    /// <summary>None when the model lacks it.</summary>
    public Transform? CachedTransform { get; }
}

public sealed class HumanSpineTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindHumanSpine);

public sealed class BTypeSpineTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindBTypeSpine);

public sealed class CTypeSpineTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindCTypeSpine);

public sealed class DTypeSpineTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindDTypeSpine);

public sealed class WeaponTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindWeapon);

public sealed class VehicleHeadTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindVehicleHead);

public sealed class HumanFaceTransformCache(Transform rootTr) : TransformCache(rootTr, SkeletalModelUtil.FindFace);
