namespace Game.Support;

/// <summary>Colours and measures of the fight's picture, kept with the program's own content as "DrawSettings".</summary>
public sealed class DrawCustomSetting : SettingsAsset
{
    private const string SettingsAssetName = "DrawSettings";
    private static DrawCustomSetting? instance;

    public AimSelect pvpAimSelect = new(), pveAimSelect = new();
    public LoseCameraFov cameraFov = new();
    /// <summary>The glow of full enchantments, by the item's rank.</summary>
    public Colour[] rankEnchantColors = [];
    /// <summary>By <see cref="ELightSettingType"/>.</summary>
    public DirectionLightInfo[] lightInfos = [];

    /// <summary>The line around what the player aims at.</summary>
    public static AimSelect PVPAimSelect => Instance.pvpAimSelect;
    public static AimSelect PVEAimSelect => Instance.pveAimSelect;
    public static LoseCameraFov CameraFov => Instance.cameraFov;
    public static Colour[] RankEnchantColors => Instance.rankEnchantColors;
    public static DirectionLightInfo[] DirLightInfos => Instance.lightInfos;

    private static DrawCustomSetting Instance =>
        instance.OrNull() ?? (instance = ResourceLoader.Load<DrawCustomSetting>(SettingsAssetName).OrNull() ?? new());

    [Filled]
    public sealed class AimSelect
    {
        public float OutlineSize = 0.04f;
        public Colour TintColor = new(0.4f, 1, 0.3f), OutlineColor = new(0.2f, 1, 0.1f);
    }

    /// <summary>How the camera looks on when somebody falls, by the size of the enemy.</summary>
    [Filled]
    public sealed class LoseCameraFov
    {
        /// <summary>Seconds in which a beaten monster fades.</summary>
        public float DissolveTime = 2.5f;
        public float BTypeFov = 24, CTypeFov = 20, DTypeFov = 33;
        public float BOffsetY = 5, COffsetY, DOffsetY = -5;
    }

    [Filled]
    public sealed class DirectionLightInfo
    {
        public Colour LightColor = new(1, 1, 0.98f);
        /// <summary>Degrees.</summary>
        public Vec3 direction = new(50, 149, 179);
    }
}

public enum ELightSettingType { Lobby, CharacterSelect, Match }
