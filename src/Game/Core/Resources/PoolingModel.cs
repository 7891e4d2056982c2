namespace Game.Core;

/// <summary>Keeps models out of sight through all scenes, in a program that has no <see cref="Pools"/> yet.</summary>
public sealed class PoolingModel : PersistentComponentSingleton<Pools>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) Owner.IsActive = false;
    }
}
