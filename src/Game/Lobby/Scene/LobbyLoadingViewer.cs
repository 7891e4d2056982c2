using QEL.AssetBundles;

namespace Game.Lobby;

/// <summary>Opens the loading screen, and builds the lobby's place behind it.</summary>
public sealed class LobbyLoadingViewer
{
    private const string Cards = SystemResourcePath.CommonUIAssetBundle;

    private readonly string[] preloadBundles = [SystemResourcePath.ModelUIAssetBundle, SystemResourcePath.StageUIAssetBundle];

    public LobbyLoadingViewer()
    {
        UIManager.I.SceneSelect(SceneType.LobbyNew);
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.LobbyInit);
    }

    public bool IsSceneInitialized { get; private set; }

    /// <summary>A battle has let the lobby's bundles go, and no other follows at once.</summary>
    private static bool IsBackFromBattle =>
        BattleUIManager.isAlive() && (!BattleUIManager.I.ReMatch || GameManager.I.CurrentState == EGameState.WorldRaidList);

    public IEnumerator InitializeLobbyScene()
    {
        LoadingViewerUtil.SetProgress(0.1f);
        yield return null;

        ResourceLoader.LoadPool("ItemCardBig", Cards);
        if (AssetBundleManager.I.GetBundleRef(Cards) <= 1) AssetBundleManager.I.AddBundleRef(Cards);
        ResourceLoader.LoadPool("ItemCardSmall", Cards);
        // The land stands for as long as the scene; screens bring only what they add to it.
        SceneObjectAllocator.Allocate("EveningCamp", SystemResourcePath.SceneryAssetBundle);
        LoadingViewerUtil.SetProgress(0.2f);
        yield return null;

        CutSceneManager.I.SceneSelect(SceneType.LobbyNew);
        var lobby = MainSceneManager.Instance!;
        (lobby.CharacterModelHandler, lobby.VehicleModelHandler) = (new("CharacterModel"), new("HorseModel"));
        ModelManagerUtil.ChangeModelAnimationData(GameStateManager.GameState.GOTO_LOBBY);
        LoadingViewerUtil.SetProgress(0.25f);
        foreach (var (i, bundle) in (IsBackFromBattle ? preloadBundles : []).Index())
        {
            AssetBundleManager.I.LoadAssetBundle(bundle);
            LoadingViewerUtil.SetProgress(0.7f + 0.1f * i);
            yield return null;
        }
        IsSceneInitialized = true;
    }
}
