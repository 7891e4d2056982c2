using QEL.AssetBundles;

namespace Game.Core;

/// <summary>Groups of bundles that come and go together when the game moves between lobby and battle.</summary>
public static partial class ResourceLoader
{
    private static readonly string[] CommonUnloadBundles =
        [SystemResourcePath.ArenaAssetBundle, SystemResourcePath.CommonUIAssetBundle, SystemResourcePath.ImageAssetBundle];

    private static readonly string[] lobbyUnloadBundles =
    [
        SystemResourcePath.NewUIAssetBundle, SystemResourcePath.StageUIAssetBundle, SystemResourcePath.ModelUIAssetBundle,
        SystemResourcePath.ArenaAssetBundle, SystemResourcePath.ImageFontsAssetBundle,
    ];

    private static readonly string[] battleUnloadBundles = [SystemResourcePath.SceneBattleAssetBundle];

    private static readonly string[] battleSurvivalUnloadBundles =
    [
        SystemResourcePath.SceneBattleAssetBundle, SystemResourcePath.ArmorSAssetBundle, SystemResourcePath.ArmorNAssetBundle,
        SystemResourcePath.VehicleSAssetBundle, SystemResourcePath.VehicleNAssetBundle, SystemResourcePath.Weapon01AssetBundle,
        SystemResourcePath.Weapon02AssetBundle, SystemResourcePath.Weapon03AssetBundle, SystemResourcePath.Weapon04AssetBundle,
    ];

    public static void UnloadBundle(string bundleName, DeleteMode mode) => AssetBundleManager.I.UnloadAssetBundle(bundleName, mode);

    /// <summary>What lobby and battle share begins anew, without what was loaded from it.</summary>
    public static void UnloadCommonBundle()
    {
        foreach (var bundle in CommonUnloadBundles)
        {
            Release(bundle);
            if (File.Exists(PatchManager.GetAssetBundlePath(bundle, false))) AssetBundleManager.I.LoadAssetBundle(bundle);
        }
    }

    public static void UnloadLobbySceneBundle() => ReleaseAll(lobbyUnloadBundles);

    public static void UnloadBattleSceneBundle()
    {
        if (BattleUIManager.isAlive() && !BattleUIManager.I.ReMatch) BattleUIManager.ReleaseInstance();
        ReleaseAll(loadedChapter is null ? battleUnloadBundles : [loadedChapter, .. battleUnloadBundles]);
        loadedChapter = null;
    }

    /// <summary>Another survival battle follows at once: instances go, bundles stay open.</summary>
    public static void RemoveBattleSurvivalSceneBundle()
    {
        foreach (var bundle in WithMap(battleSurvivalUnloadBundles)) Pools.I.DestroyPool(bundle);
        EndGroup();
    }

    private static void ReleaseAll(string[] bundles)
    {
        foreach (var bundle in WithMap(bundles)) Release(bundle);
        EndGroup();
    }

    private static void Release(string bundle)
    {
        Pools.I.DestroyPool(bundle);
        AssetBundleManager.I.UnloadAssetBundle(bundle, DeleteMode.Immidiate);
    }

    private static void EndGroup()
    {
        AssetBundleManager.I.FlushAssetsBundleHeap();
        loadSceneName = null;
    }

    private static IEnumerable<string> WithMap(string[] bundles) => loadSceneName is null ? bundles : [.. bundles, loadSceneName];
}
