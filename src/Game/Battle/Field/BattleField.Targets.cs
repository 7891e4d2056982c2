namespace Game.Battle;

/// <summary>The practice targets, which burst when the aim touches them.</summary>
public sealed partial class BattleField
{
    /// <summary>In the order in which they are shown.</summary>
    public List<SceneObject> TutorialTarget = [];

    /// <summary>The scene's own, or a new one.</summary>
    public static MeshExploder Exploder => Scenes.First<MeshExploder>().OrNull()
        ?? SceneObjectAllocator.AllocatePool("Exploder", SystemResourcePath.SceneBattleAssetBundle, null)!.Require<MeshExploder>();

    public void TutorialTargetOn(int index)
    {
        if (index >= 0 && index < TutorialTarget.Count) TutorialTarget[index].IsActive = true;
    }

    /// <summary>Only its pieces are left, and what its own end sets off comes at once.</summary>
    public void SetTutorialTargetExplod(SceneObject target)
    {
        var exploder = Exploder;
        exploder.Radius = 1;
        exploder.Explode(target);
        target.IsActive = false;
    }
}
