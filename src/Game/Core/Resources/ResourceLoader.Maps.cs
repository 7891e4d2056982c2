using QEL.AssetBundles;

namespace Game.Core;

public static partial class ResourceLoader
{
    /// <summary>The bundle of the map that is loaded now.</summary>
    private static string? loadSceneName;
    /// <summary>The bundle of the opponent's chapter.</summary>
    private static string? loadedChapter;

    /// <summary>False from the beginning of a map's load to its end; the battle's screen waits for it.</summary>
    public static bool IsLoadComplete { get; private set; }

    /// <summary>Why the last map could not be loaded; none when it could.</summary>
    public static string? LoadError { get; private set; }

    /// <summary>Adds the map to the scene. A failure ends the load too, with <see cref="LoadError"/> set.</summary>
    public static IEnumerator LoadLevelAssetAsync(string sceneName)
    {
        (IsLoadComplete, LoadError) = (false, null);
        if (SystemResourcePath.GetScenesBattle().Contains(sceneName))
        {
            loadSceneName = SystemResourcePath.GetSceneAssetBundle(sceneName);
            var load = AssetBundleManager.I.LoadLevelAsync(loadSceneName, sceneName, true);
            yield return load;
            LoadError = load.Error;
        }
        else
        {
            LoadError = $"There is no map '{sceneName}'";
        }
        if (LoadError is not null) EngineLog.Write(LogKind.Error, LoadError);
        IsLoadComplete = true;
    }

    /// <summary>Adds a scene that came with the program, as the first seven tenths of a loading screen.</summary>
    public static IEnumerator LoadLevel(string sceneName)
    {
        IsLoadComplete = false;
        var load = Scenes.LoadAsync(sceneName, true);
        for (; !load.IsDone; LoadingViewerUtil.SetTipLoadingProgress(load.Progress * 0.7f)) yield return null;
        (IsLoadComplete, LoadError) = (true, load.Error);
    }

    /// <summary>
    /// Opens the bundle of the opponent's chapter until the lobby is back; 0 for a battle without one, and duels need none.
    /// </summary>
    public static IEnumerator AsyncLoadBattleBundle(int chapter)
    {
        if (chapter == 0 || Cache.Status.CurrentBattleMode.IsVersus()) yield break;
        loadedChapter = SystemResourcePath.GetChapterAssetBundle(chapter);
        // Opening takes no frame, so the loading screen has no progress to show for it.
        yield return AssetBundleManager.I.LoadAssetBundle(loadedChapter);
    }
}
