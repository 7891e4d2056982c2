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
        // Or the next fight would go on counting this one's shots.
        BattleUtil.TryDestroyClientBattleController();
        // The scene goes first: whatever of it asked for the application object afterwards would make a new one, which begins by itself.
        GameManager.I.GetSceneManager().OrNull()?.Owner.Destroy();
        for (var i = 0; i < Scenes.Count; i++)
            foreach (var root in Scenes.At(i).Roots.Where(root => !root.Survives)) root.Destroy();
        yield return null;
        BattleTutorial.I.Reset();
        ReplayManager.I.Reset();
        // The next manager will not know what this one has open.
        AssetBundleManager.I.CloseAll();
        SavedObjectUtil.DestoryAll();
        yield return Scenes.Load(nameof(SceneType.Main));
        Owner.Destroy();
    }
}
