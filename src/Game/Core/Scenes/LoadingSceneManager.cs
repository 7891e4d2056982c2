namespace Game.Core;

/// <summary>For a scene that only waits for a download, says what goes wrong with it, and leads into the lobby.</summary>
public sealed class LoadingSceneManager : SceneManager
{
    public void ShowPopup(string title, string contents) => AssetDownloadManager.CreatePopup(title, contents, null);

    public void ChangeNextScene() => GameManager.I.SetGotoLobby();

    /// <summary>The download needs the room that the last scene took.</summary>
    protected override void OnCreated() => Assets.ReleaseUnused();
}
