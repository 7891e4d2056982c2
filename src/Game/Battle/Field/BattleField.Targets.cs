namespace Game.Battle;

/// <summary>The practice targets, which burst when the aim touches them.</summary>
public sealed partial class BattleField
{
    /// <summary>In the order in which they are shown.</summary>
    public List<SceneObject> TutorialTarget = [];

    /// <summary>The scene's own, or a new one.</summary>
    public static MeshExploder Exploder => Scenes.First<MeshExploder>().OrNull()
        ?? SceneObjectAllocator.AllocatePool("Exploder", "scenebattle.assetbundle", null)!.Require<MeshExploder>();

    public void TutorialTargetOn(int index)
    {
        if (index >= 0 && index < TutorialTarget.Count) TutorialTarget[index].IsActive = true;
    }

    /// <summary>The aim no longer finds the target; it is put away when its pieces are gone.</summary>
    public void SetTutorialTargetExplod(SceneObject target)
    {
        target.Layer = Layers.Default;
        var exploder = Exploder;
        exploder.Radius = 1;
        exploder.Explode(target, state =>
        {
            if (state == ExplosionState.ExplosionFinished && target) target.IsActive = false;
        });
    }
}
