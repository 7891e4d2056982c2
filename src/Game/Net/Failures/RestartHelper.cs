using QEL.AssetBundles;

namespace Game.Net;

/// <summary>Ends everything that stays when scenes change, and begins with the first scene. Lives until that is done.</summary>
public sealed class RestartHelper : Component
{
    public void PrepareRestart() => StartRoutine(Restart());

    protected override void OnCreated() => Owner.Survives = true;

    private IEnumerator Restart()
    {
        NetworkExceptionPolicyUtil.GiveUp();
        AssetBundleManager.I.FlushAssetsBundleHeap();
        SavedObjectUtil.DestoryAll();
        yield return Wait.RealSeconds(1);
        Scenes.Load(nameof(SceneType.Main));
        yield return Wait.RealSeconds(1);
        GameManager.I.nextSceneType = SceneType.CI;
        Owner.Destroy();
    }
}
