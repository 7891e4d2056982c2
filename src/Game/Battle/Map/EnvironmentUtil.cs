using Events;

namespace Game.Battle;

/// <summary>
/// Gives its scene the hour and the weather of a row of l_MapEnvironment, when an <see cref="EnvChangeEvent"/> asks for it.
/// </summary>
public sealed class EnvironmentUtil : Component
{
    /// <summary>The kinds of changes, and of rows. A change of kind 0 draws another row of the kind before.</summary>
    public const int LOBBY_INDEX = 1, PVP_INDEX = 2, PVPLOBBY_INDEX = 3;

    /// <summary>Where the lobby's place in its list is kept, and the hour at which it came to it.</summary>
    private const string PP_KEY = "EnvironmentKey", PP_KEY_H = "EnvironmentTime";
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;
    /// <summary>From the id of a lobby's row to that of its look while a match is found.</summary>
    private const int PvpLobbyOffset = 10000;
    private const float PlainLightStrength = 0.9f, LoadPause = 0.1f;

    public Light? dirLight;

    private readonly ExclusiveRoutine loading = new();
    private Surroundings seen = null!;
    private Colour oldAmbientColor = Colour.White, oldLightColor = Colour.White;
    private SceneObject? weatherEffect;
    private bool sceneActiveWeather;
    private int curIndex, curType;

    /// <summary>The hour in which the lobby was seen last, among those of its matches.</summary>
    public static int HourOfLobby => HourOfMatch(Preferences.Number(PP_KEY));

    /// <summary>What mounts leave on this ground, until the fight is over: they come into the scene after its weather.</summary>
    public static SceneObject? Footprints { get; private set; }

    /// <summary>None while the scene has its own look.</summary>
    public l_MapEnvironment? curEnvData { get; private set; }

    /// <summary>A number from the server that no row has comes round to one of theirs, the same for everybody.</summary>
    public static int HourOfMatch(int environmentId) =>
        RowsOf(PVP_INDEX) is { Count: > 0 } hours && !hours.Exists(row => row.Id == environmentId)
            ? hours[Math.Abs(environmentId % hours.Count)].Id : environmentId;

    public void OnEnvironmentChange(EnvChangeEvent change)
    {
        if ((change.isRecover ? Recover(change.type) : Choose(change)) is { } row) SetEnvSetting(row);
        if (change.type != 0) curType = change.type;
    }

    public void OnReset(EnvResetEvent _) => Clear(false);

    public void SetEnvSetting(l_MapEnvironment row)
    {
        if (row == curEnvData) return;
        Clear(true);
        seen.HasFog = true;
        seen.FogColour = ColourOf(row.FogRGB);
        seen.FogStart = row.FogDistanceMin;
        seen.FogEnd = row.FogDistanceMax;
        seen.Ambient = ColourOf(row.AmbientRGB);
        if (row.IsDirectionalLight == 1 && dirLight)
            (dirLight.Colour, dirLight.Strength) = (ColourOf(row.DirectionalLightRGB), row.DirectionalLightBright * 0.01f);
        if (MapEngine.ExistInstance()) MapEngine.I.ShowLights(row.IsNight);
        loading.Start(this, Load(row));
        curEnvData = row;
    }

    /// <param name="bForce">Another look follows at once, or none ever: mounts need not take up their own dust again.</param>
    public void Clear(bool bForce)
    {
        loading.Stop();
        weatherEffect.OrNull()?.Destroy();
        (weatherEffect, sceneActiveWeather, curEnvData) = (null, false, null);
        EventManager.TriggerEvent(new RunEffectEvent(false, !bForce));
        (seen.HasFog, seen.Ambient) = (false, oldAmbientColor);
        if (dirLight) (dirLight.Colour, dirLight.Strength) = (oldLightColor, PlainLightStrength);
    }

    public void ChangeWeatherEffect(SceneObject? template)
    {
        if (!template) return;
        weatherEffect.OrNull()?.Destroy();
        weatherEffect = SceneObjectAllocator.Allocate(template)!;
        ChangeParent(weatherEffect, Transform);
        sceneActiveWeather = curType != LOBBY_INDEX;
    }

    public static void ChangeParent(SceneObject moved, Transform parent)
    {
        if (moved.Transform.Parent == parent) return;
        moved.Transform.MoveUnder(parent, false);
        SceneObjectAllocator.InitializeTransform(moved.Transform, false);
    }

    protected override void OnStarted()
    {
        EventManager.AddListener<EnvChangeEvent>(OnEnvironmentChange);
        EventManager.AddListener<EnvResetEvent>(OnReset);
        EventManager.AddListener<RunEffectEvent>(OnRunEffect);
        curIndex = Preferences.Number(PP_KEY);
        // A map becomes the active scene only when the battle's interface stands.
        seen = Scenes.Of(this).Surroundings;
        oldAmbientColor = seen.Ambient;
        if (dirLight) oldLightColor = dirLight.Colour;
    }

    protected override void OnDestroyed()
    {
        if (seen is not null) Clear(true);
        EventManager.RemoveListener<EnvChangeEvent>(OnEnvironmentChange);
        EventManager.RemoveListener<EnvResetEvent>(OnReset);
        EventManager.RemoveListener<RunEffectEvent>(OnRunEffect);
    }

    /// <summary>Outside the lobby the weather stays with the player.</summary>
    protected override void OnFixedStep()
    {
        if (!sceneActiveWeather || !weatherEffect || !MapEngine.ExistInstance()) return;
        var followed = curType != PVP_INDEX ? ModelManager.I.MyVechicle?.SkeletalSceneObject
            : MoveField.ExistInstance() ? MoveField.I.Owner : null;
        if (followed) ChangeParent(weatherEffect, followed.Transform);
    }

    private static void OnRunEffect(RunEffectEvent change) => Footprints = change.runFxPrefab;

    private static List<l_MapEnvironment> RowsOf(int type) => l_MapEnvironment.List.FindAll(row => row.MapType == type);

    private static Colour ColourOf(string text) => MapUtil.ConvertToColor(text, '.');

    /// <summary>The lobby's last row; a place that the table no longer has comes round to one that it has.</summary>
    private l_MapEnvironment? Recover(int type)
    {
        if (RowsOf(LOBBY_INDEX) is not { Count: > 0 } lobby) return null;
        curIndex = Math.Abs(Preferences.Number(PP_KEY) % lobby.Count);
        if (type != PVPLOBBY_INDEX) return lobby[curIndex];
        var wanted = lobby[curIndex].Id + PvpLobbyOffset;
        if (RowsOf(PVPLOBBY_INDEX).Find(row => row.Id == wanted) is { } found) return found;
        UIManager.I.Tell(wanted + LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Error_MapEnvironment));
        return lobby[curIndex];
    }

    private l_MapEnvironment? Choose(EnvChangeEvent change)
    {
        if (change.type == PVP_INDEX) return RowsOf(PVP_INDEX).Find(row => row.Id == change.index);
        var kindBefore = curType is LOBBY_INDEX or PVPLOBBY_INDEX ? curType : PVP_INDEX;
        var rows = RowsOf(change.type == LOBBY_INDEX ? LOBBY_INDEX : kindBefore);
        if (rows.Count == 0) return null;
        if (change.type != LOBBY_INDEX) return rows[EngineRandom.Range(0, rows.Count)];
        // One step for each visit, however often it is asked for.
        var next = curIndex >= 0 && curIndex + 1 < rows.Count ? curIndex + 1 : 0;
        Preferences.Set(PP_KEY, next);
        Preferences.Set(PP_KEY_H, Clock.Local.Hour);
        return rows[next];
    }

    private IEnumerator Load(l_MapEnvironment row)
    {
        if (row.SkyBoxName != "" && ResourceLoader.LoadType<Material>(row.SkyBoxName, Bundle) is var sky && sky) seen.Sky = sky;
        yield return Wait.Seconds(LoadPause);
        if (row.WeatherName != "") ChangeWeatherEffect(ResourceLoader.LoadPool(row.WeatherName, Bundle));
        yield return Wait.Seconds(LoadPause);
        if (row.FootprintEffectName != "" && ResourceLoader.LoadPool(row.FootprintEffectName, Bundle) is var prints && prints)
            EventManager.TriggerEvent(new RunEffectEvent(true, true, prints));
    }
}
