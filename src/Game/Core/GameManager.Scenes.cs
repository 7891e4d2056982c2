namespace Game.Core;

public sealed partial class GameManager
{
    private SceneType sceneType = SceneType.Main;
    private SceneType prevSceneType = SceneType.None;
    private SceneManager? curScene;

    /// <summary>The scene asked for. Setting it tells nobody: see <see cref="SetNextScene"/>.</summary>
    public SceneType nextSceneType { get; set; } = SceneType.CI;
    public SceneType currentSceneType => sceneType;
    /// <summary>The part of the lobby that opens first.</summary>
    public EGameState CurrentState { get; private set; } = EGameState.Lobby;

    public SceneType GetCurrentScene() => sceneType;
    public SceneType GetPrevSceneType() => prevSceneType;
    /// <summary>None while a scene is loading.</summary>
    public SceneManager? GetSceneManager() => curScene;
    public void SetGameState(EGameState state) => CurrentState = state;

    /// <summary>The switch itself comes with the next <see cref="WorldUpdate"/>; the last one asked for counts.</summary>
    public void SetNextScene(SceneType next)
    {
        nextSceneType = next;
        if (next != sceneType) FireSceneChangeEvent(next);
    }

    public void SetGotoLobby() => SetNextScene(SceneType.LobbyNew);

    /// <summary>The current scene is loaded anew with the next <see cref="WorldUpdate"/>.</summary>
    public void ReloadScene() => (nextSceneType, sceneType) = (sceneType, SceneType.None);

    /// <summary>The first battle may have run inside any scene: the lobby is loaded in any case.</summary>
    public void TutorialEndGotoLobby()
    {
        sceneType = SceneType.Pvp;
        SetGotoLobby();
    }

    /// <summary>Takes over a scene that stands already.</summary>
    public void SetScene(SceneType type, SceneManager? manager)
    {
        nextSceneType = sceneType = type;
        curScene = manager;
        if (manager) manager.Transform.MoveUnder(Transform, false);
    }

    /// <summary>Frees what the last scene used; the new one calls it when it is created.</summary>
    public void ClearResourceMemory() => StartRoutine(ClearScene());

    private void WorldUpdate(float frameTime)
    {
        if (nextSceneType != sceneType) SwitchScene();
        else if (curScene) curScene.Run(frameTime);
        else if (Scenes.Find("SceneManager") is var found && found && found.Below<SceneManager>() is var manager && manager)
            SetScene(sceneType, manager);
    }

    private void SwitchScene()
    {
        if (curScene) curScene.Owner.Destroy();
        curScene = null;
        NextSceneCommonProcess();
        Scenes.Load(nextSceneType.ToString());
        prevSceneType = sceneType;
        sceneType = nextSceneType;
    }

    private void NextSceneCommonProcess()
    {
        if (ModelManager.isAlive()) ModelPooling.I.SaveCharactorObject();
        if (nextSceneType is >= SceneType.Main and <= SceneType.Downloading)
        {
            TimeScheduler.I.ClearSchedule();
            ModelManager.Release();
            if (IsBattle(sceneType)) PlayerManager.I.Destroy();
        }
        else if (nextSceneType == SceneType.LobbyNew)
        {
            SetTargetFrame(targetFrameRate);
        }
    }

    private IEnumerator ClearScene()
    {
        yield return Wait.FrameEnd;
        ClearMemory();
        // Else the clothes of every rider whom one has met would stay.
        PoolRegistry.Tidy();
        yield return Wait.FrameEnd;
        Assets.ReleaseUnused();
    }

    /// <summary>Atlases need no care of their own: they go with their bundles.</summary>
    private void ClearMemory()
    {
        if (IsBattle(nextSceneType)) ResourceLoader.UnloadLobbySceneBundle();
        else if (nextSceneType == SceneType.LobbyNew) ResourceLoader.UnloadBattleSceneBundle();
    }

    private static bool IsBattle(SceneType scene) => scene is SceneType.Pvp or SceneType.Pve or SceneType.Survival;
}
