namespace Game.Battle;

/// <summary>Knows the lobby's cut scenes by name, and plays those that are asked for one after another.</summary>
public sealed class CutSceneManager : PersistentComponentSingleton<CutSceneManager>
{
    public enum CutSceneName { None, Idle, MatchUpEnter, Skill, BattleMenu }

    private readonly Dictionary<CutSceneName, ICutScene> cutSceneDic = [];
    private readonly Queue<(ICutScene CutScene, bool IsForward)> CutSceneQueue = new();
    private CameraData? backupData;

    private readonly record struct CameraData(Vec3 Position, Quat Rotation, Vec3 Scale, float Fov, float Near, float Far)
    {
        public static CameraData Of(Camera camera) =>
            new(camera.Transform.Position, camera.Transform.Rotation, camera.Transform.LocalScale,
                camera.FieldOfView, camera.Near, camera.Far);

        public void Apply(Camera camera)
        {
            (camera.Transform.Position, camera.Transform.Rotation, camera.Transform.LocalScale) = (Position, Rotation, Scale);
            (camera.FieldOfView, camera.Near, camera.Far) = (Fov, Near, Far);
        }
    }

    public SceneType NowScene { get; private set; } = SceneType.None;
    public ICutScene? ActivatedCutScene { get; private set; }
    public bool IsPlaying => ActivatedCutScene.OrNull()?.IsPlaying == true;

    /// <summary>For whoever only wants the fight, as tests do: the scenes of a battle leap to their end.</summary>
    public bool SkipsBattleScenes { get; set; }

    /// <summary>The first under a name stays.</summary>
    public void AddCutScene(CutSceneName key, ICutScene cutscene) => cutSceneDic.TryAdd(key, cutscene);

    public ICutScene? GetCutScene(CutSceneName key) => cutSceneDic.GetValueOrDefault(key);

    public void AddCutSceneQueue(CutSceneName key, bool isforward = true)
    {
        if (cutSceneDic.TryGetValue(key, out var scene)) CutSceneQueue.Enqueue((scene, isforward));
    }

    /// <summary>Hides all, and chooses the one that the next calls mean.</summary>
    public void ActiveCutScene(CutSceneName key)
    {
        ActivatedCutScene = null;
        foreach (var scene in cutSceneDic.Values) scene.SetActive(false);
        ActivatedCutScene = GetCutScene(key);
    }

    public void PlayForword() => ActivatedCutScene.OrNull()?.Play();
    public void PlayReverse() => ActivatedCutScene.OrNull()?.PlayReverse();

    public void Stop()
    {
        ActivatedCutScene.OrNull()?.Stop();
        ActivatedCutScene = null;
    }

    /// <summary>The lobby is seen as the scene's camera sees it.</summary>
    public void UpdateMainCamera() => LookLike(ActivatedCutScene);
    public void UpdateMainCamera(CutSceneName key) => LookLike(GetCutScene(key));

    public static void CopyCamera(Camera src, Camera dst) => CameraData.Of(src).Apply(dst);
    public void BackupCameraData(Camera camera) => backupData = CameraData.Of(camera);
    public void RestoreCameraData(Camera camera) => backupData?.Apply(camera);

    /// <summary>Of the scenes; their names stay known.</summary>
    public void Destroy()
    {
        ActivatedCutScene = null;
        foreach (var scene in cutSceneDic.Values) scene.Destroy();
    }

    public void ClearData()
    {
        Destroy();
        cutSceneDic.Clear();
    }

    public void LobbyInit()
    {
        ClearData();
        Owner.Name = "CutSceneManager(Lobby)";
    }

    /// <summary>A battle forgets the lobby's scenes.</summary>
    public void SceneSelect(SceneType scene)
    {
        if (scene != NowScene && scene is (SceneType.Pvp or SceneType.Pve or SceneType.Survival)) StartRoutine(LeaveLobby());
        NowScene = scene;
    }

    protected override void OnStarted() => Transform.MoveUnder(GameManager.I.Transform, false);

    protected override void OnFrame()
    {
        if (IsPlaying) return;
        Stop();
        if (!CutSceneQueue.TryDequeue(out var next)) return;
        ActivatedCutScene = next.CutScene;
        if (next.IsForward) PlayForword();
        else PlayReverse();
    }

    private static void LookLike(ICutScene? scene)
    {
        if (scene.Alive()) CopyCamera(scene.CutSceneCamera, MainSceneManager.CameraHandler!.MainCamera);
    }

    private IEnumerator LeaveLobby()
    {
        ClearData();
        yield return null;
        Owner.Name = "CutSceneManager(WorldMap)";
    }
}
