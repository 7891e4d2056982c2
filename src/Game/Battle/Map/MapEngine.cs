using Events;

namespace Game.Battle;

/// <summary>The place of a battle: its light, which differs from battle to battle, and the marks that its author has set.</summary>
public sealed class MapEngine : ComponentSingleton<MapEngine>
{
    /// <summary>Degrees of the light in which results are shown.</summary>
    private static readonly Vec3 resultLight = new(27, -143, 22);

    /// <summary>Everything that is seen of the map.</summary>
    public Transform MapObject;
    /// <summary>What stands on the ground finds it here.</summary>
    public MeshCollider? FloorCollider;
    /// <summary>The marks of the way that the battle rides along.</summary>
    public Transform? Path;
    /// <summary>Where every monster is looked at, in place of its own view point; where a large one stands in the opening.</summary>
    public Transform? StartViewPoint, StartBossPoint;
    public List<CutScenePointInfo> CutScenePoint = [];
    /// <summary>Hidden during the opening, and shown only then.</summary>
    public List<Transform> CutSceneDisable = [], CutSceneEnable = [];
    public SkyBoxPhaseCtrl? SkyBoxPhase;

    /// <summary>
    /// Where it is not grass that one rides on: what the names of the running sounds end with here, as in Ani_Run_Horse_Snow.
    /// </summary>
    public string Footing = "";

    public Light? DirectionLight;
    public List<MapEnvironment> EnvSettings = [];
    /// <summary>Surfaces that each environment colours in its own way.</summary>
    public List<Material> GroundMats = [];
    public List<ShadowMatInfo> ShadowMatInfos = [];
    /// <summary>Shown at night only.</summary>
    public List<SceneObject> lightEffects = [];
    /// <summary>Around an arena.</summary>
    public Spectators? Spectators;
    public Colour vignetteColor = new(0, 0, 0, 0.3f);

    private (Vec3 Direction, Colour Colour)? lightBefore;

    /// <summary>Where a kind of cut scene takes place, for one size of monster.</summary>
    [Filled]
    public sealed class CutScenePointInfo
    {
        public MapEngineAttach attachType;
        public CharacterSizeType sizeType;
        public Transform point;
    }

    /// <summary>Ground that takes shadows, and the surface that shows them.</summary>
    [Filled]
    public sealed class ShadowMatInfo
    {
        public Renderer groundRender;
        public Material shadowMat;
    }

    public bool IsPlaying { get; private set; }

    /// <summary>The player's eyes.</summary>
    public Camera? MainCamera { get; set => field = value.OrNull() ?? field; }

    /// <summary>All players of one match see the same light; a battle against monsters draws its own.</summary>
    private static bool IsShared => Cache.Status.CurrentBattleMode.IsVersus() || Cache.Room.MyMatchType == MatchType.PvERaidBoss;

    public static void LoadEngine() => I.InitEngine();

    public void InitEngine()
    {
        if (MapObject && MapObject.Get<MapPlaces>() is var places && places)
        {
            var place = places.Show(Cache.Room.mapId);
            (EnvSettings, Footing) = (place.Lights, place.Footing);
        }
        if (DirectionLight) InitDirectionalLight(DirectionLight);
        OptionInfo.I.ResetShadows();
        if (Path) Path.Owner.IsActive = true;
    }

    public void Play() => IsPlaying = true;
    public void Stop() => IsPlaying = false;

    public void ShowLights(bool isNight)
    {
        foreach (var effect in lightEffects) effect.IsActive = isNight;
    }

    public void ActiveMapCamera(bool isShown) => MapObject.Owner.IsActive = isShown;

    public void ActivateAllCamera(bool isShown)
    {
        if (MainCamera) MainCamera.IsOn = isShown;
        ActiveMapCamera(isShown);
    }

    public Transform? GetCutScenePoint(MapEngineAttach mapEngineAttach, CharacterSizeType sizeType) =>
        CutScenePoint.Find(place => place.attachType == mapEngineAttach && place.sizeType == sizeType)?.point;

    /// <summary>Until <see cref="SetResetLightSetting"/>.</summary>
    public void SetLightSetting(DrawCustomSetting.DirectionLightInfo info)
    {
        if (!DirectionLight) return;
        lightBefore = (DirectionLight.Transform.Euler, DirectionLight.Colour);
        (DirectionLight.Transform.Euler, DirectionLight.Colour) = (info.direction, info.LightColor);
    }

    public void SetResetLightSetting()
    {
        if (DirectionLight && lightBefore is { } before) (DirectionLight.Transform.Euler, DirectionLight.Colour) = before;
    }

    public void SetResultSetting() => DirectionLight.OrNull()?.Transform.Euler = resultLight;

    /// <exception cref="Orin2ClientException">A cut scene would take place below a hidden object, where nobody sees it.</exception>
    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        if (FloorCollider && !FloorCollider.Owner.InScene) FloorCollider.Transform.Root.Owner.IsActive = true;
        if (Path) Path.Owner.IsActive = false;
        HideMark(StartBossPoint);
        HideMark(StartViewPoint);
        foreach (var place in CutScenePoint)
        {
            HideMark(place.point);
            if (!place.point.Owner.InScene)
                throw new Orin2ClientException($"CutScenePoint('{place.point.Owner.Name}') object is inactive.");
        }
    }

    private static void HideMark(Transform? mark) => mark.OrNull()?.Get<MeshRenderer>().OrNull()?.IsOn = false;

    /// <summary>A number from the server that the map lacks comes round to one that it has, the same for everybody.</summary>
    private void InitDirectionalLight(Light light)
    {
        foreach (var ground in ShadowMatInfos)
            (ground.groundRender.CastsShadow, ground.groundRender.TakesShadow, ground.groundRender.SharedMaterial) =
                (false, true, ground.shadowMat);
        DamageUIRoot.I.SetVignetteColor(vignetteColor);
        if (EnvSettings.Count == 0)
        {
            // An arena has no lights of its own: its hours and their weather are those of l_MapEnvironment.
            var hour = EnvironmentUtil.HourOfMatch(Cache.Status.environmentId);
            if (IsShared) EventManager.TriggerEvent(new EnvChangeEvent(hour, EnvironmentUtil.PVP_INDEX));
            return;
        }
        var chosen = IsShared ? Math.Abs(Cache.Status.environmentId % EnvSettings.Count) : EngineRandom.Range(0, EnvSettings.Count);
        EnvSettings[chosen].Setting(light, lightEffects, GroundMats);
    }
}

public enum MapEngineAttach { None, StartCutScenePoint, Win_CutScenePointPve, PVP_Win, PVP_Victory, PVP_Lose }
