namespace Game.Battle;

/// <summary>Takes arrows from the pool and gets them ready for their part.</summary>
public abstract class ArrowFactory
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;

    /// <summary>None when there is no such arrow.</summary>
    public Transform? Spawn(string assetName)
    {
        var arrow = Pools.Spawn(assetName, Bundle);
        if (arrow) Prepare(arrow);
        else BattleLog.LogError("[{0}] Spawn : {1}", GetType().Name, assetName);
        return arrow;
    }

    public void Despawn(Transform arrow) => Pools.Despawn(arrow);

    protected abstract void Prepare(Transform arrow);
}

/// <summary>For arrows that fly.</summary>
public sealed class ArrowFactoryToFire : ArrowFactory
{
    protected override void Prepare(Transform arrow)
    {
        ArrowUtil.EnableArrowTrails(arrow, true);
        ArrowUtil.ShowArrowAimEffect(arrow, false);
        ArrowUtil.EnableArrowCollider(arrow, true);
        ArrowUtil.RestoreArrowScale(arrow);
        CommonUtility.ChangeLayersRecursively(arrow, Layers.Default);
    }
}

/// <summary>For arrows that lie on a weapon.</summary>
/// <param name="arrowScale">Of their length only.</param>
public sealed class ArrowFactoryToInstall(float arrowScale = 1) : ArrowFactory
{
    protected override void Prepare(Transform arrow)
    {
        ArrowUtil.EnableArrowTrails(arrow, false);
        ArrowUtil.ShowArrowAimEffect(arrow, false);
        ArrowUtil.EnableArrowCollider(arrow, false);
        ArrowUtil.SetArrowScale(arrow, arrowScale);
    }
}
