/// <summary>The place of a battle: its light, which differs from battle to battle, and the marks that its author has set.</summary>
public sealed class MapEngine : ComponentSingleton<MapEngine>
{
    /// <summary>Everything that is seen of the map.</summary>
    public Transform MapObject;
    /// <summary>What stands on the ground finds it here.</summary>
    public MeshCollider FloorCollider;
    /// <summary>Where every monster is looked at, in place of its own view point.</summary>
    public Transform StartViewPoint;
    public Light DirectionLight;
    public List<MapEnvironment> EnvSettings = [];
    /// <summary>Shown at night only.</summary>
    public List<SceneObject> lightEffects = [];
    public Colour vignetteColor = new(0, 0, 0, 0.3f);

    public bool IsPlaying { get; private set; }

    /// <summary>All players of one match see the same light; a battle against monsters draws its own.</summary>
    private static bool IsShared => Cache.Status.CurrentBattleMode is BattleMode.PvP or BattleMode.Survival || Cache.Room.MyMatchType == MatchType.PvERaidBoss;

    public static void LoadEngine() => I.InitEngine();

    public void InitEngine()
    {
        if (!DirectionLight || EnvSettings.Count == 0) return;
        DamageUIRoot.I.SetVignetteColor(vignetteColor);
        var chosen = IsShared ? Math.Clamp(Cache.Status.environmentId, 0, EnvSettings.Count - 1) : EngineRandom.Range(0, EnvSettings.Count);
        EnvSettings[chosen].Setting(DirectionLight, lightEffects);
    }

    public void Play() => IsPlaying = true;
    public void Stop() => IsPlaying = false;

    public void ActiveMapCamera(bool isShown) => MapObject.Owner.IsActive = isShown;
}
