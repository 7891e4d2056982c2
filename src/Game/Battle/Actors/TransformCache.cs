/// <summary>A point of an actor's model that effects need again and again, looked up once.</summary>
public abstract class TransformCache
{
    protected TransformCache(Transform rootTr)
    {
        CachedTransform = FindTransform(rootTr);
        if (CachedTransform == null) BattleLog.LogError("Failed to FindTransform(). Root:{0}, Type:{1}", rootTr, GetType().Name);
    }

    /// <summary>None when the model lacks it.</summary>
    public Transform? CachedTransform { get; }

    protected abstract Transform? FindTransform(Transform rootTr);
}

public sealed class BTypeSpineTransformCache(Transform rootTr) : TransformCache(rootTr)
{
    protected override Transform? FindTransform(Transform rootTr) => SkeletalModelUtil.FindBTypeSpine(rootTr);
}
