namespace Game.Core;

/// <summary>The languages that have a bundle of their own.</summary>
public enum ELocale
{
    KO, EN, JA, TH, ZH_CN, ZH_TW, VI, UG, MAX,
}

/// <summary>Names of bundles, templates and scenes. Content that is called otherwise is not found.</summary>
public static partial class SystemResourcePath
{
    public const string ArenaAssetBundle = "arenaui.assetbundle";
    public const string SceneBattleAssetBundle = "scenebattle.assetbundle";
    public const string SceneryAssetBundle = "scenery.assetbundle";
    public const string CharacterAssetBundle = "character.assetbundle";
    public const string ArmorSAssetBundle = "armorhs.assetbundle";
    public const string ArmorNAssetBundle = "armorhn.assetbundle";
    public const string ArmorBAssetBundle = "armorhb.assetbundle";
    public const string VehicleSAssetBundle = "vehiclevs.assetbundle";
    public const string VehicleNAssetBundle = "vehiclevh.assetbundle";
    public const string VehicleBAssetBundle = "vehiclevb.assetbundle";
    public const string PatchImageAssetBundle = "patchimage.assetbundle";
    public const string ImageAssetBundle = "image.assetbundle";
    public const string ModelUIAssetBundle = "modelui.assetbundle";
    public const string CommonUIAssetBundle = "commonui.assetbundle";
    public const string StageUIAssetBundle = "stageui.assetbundle";
    public const string NewUIAssetBundle = "newui.assetbundle";
    public const string ImageFontsAssetBundle = "imagefont.assetbundle";
    public const string Weapon01AssetBundle = "weapon01.assetbundle";
    public const string Weapon02AssetBundle = "weapon02.assetbundle";
    public const string Weapon03AssetBundle = "weapon03.assetbundle";
    public const string Weapon04AssetBundle = "weapon04.assetbundle";

    // In the program's own content.
    public const string SoundPath = "Prefab/Sound/";
    public const string OfflineProxyPath = "Prefab/OfflineProxy/";
    public const string LoadingPath = "Prefab/Loading/";
    public const string UIPath = "Prefab/UI/";
    public const string LoadingUIPrefabPath = "Prefab/UI/LoadingUI";
    public const string SurvivalLoadingUIPrefabPath = "Prefab/UI/SurvivalLoadingUI";

    // Templates in bundles.
    public const string FaceIconPrefabPath = "FaceHair";
    public const string LogoDunmarPrefabPath = "Login_LogoDunmar";
    public const string ItemIconPrefabPath = "ItemButton";
    public const string ItemEmptyPrefabPath = "ItemEmpty";
    public const string StagePrefabPath = "Stage";
    public const string LobbyBGPrefabPath = "Lobby";
    public const string CharacterInfoStagePrefabPath = "Lobby_Character_Select";
    public const string EntranceCutScenePrefabPath = "LobbyEntrance";
    public const string LobbyStoreCutScenePrefabPath = "LobbyStore";
    public const string LobbyInventoryCutScenePrefabPath = "Lobby_Equipment_Vehicle";
    public const string LobbyHelperCutScenePrefabPath = "LobbyHelper";
    public const string LobbyReactionCutScenePrefabPath = "LobbyReaction";
    public const string LeveUpEventCutScenePrefabPath = "LevelUp_N";
    public const string RankingUpEvenCutScenePrefabPath = "League";
    public const string SuccessiveEvenCutScenePrefabPath = "Consecutive";
    public const string EquipItemEffectPrefabPath = "FX_UI_OnItem";
    public const string UnEquipItemEffectPrefabPath = "FX_UI_OffItem";
    public const string LobbyPotalEffectPrefabPath = "FX_Portal";
    public const string SkillEquipEffectPrefabPath = "Skill_Spark";
    public const string MyInfoEffectPrefabPath = "FX_MyInfoVehicle";
    public const string StarEffectPrefabPath = "FX_UI_WinStar";
    public const string LoseEffectPrefabPath = "FX_UI_Lose";
    public const string WinEffectPrefabPath = "FX_UI_Win";
    public const string WinFireCrackerEffectPrefabPath = "FX_complete";

    private const string AssetBundleExtension = ".assetbundle";

    private static readonly HashSet<string> mBattleSecnes =
    [
        "Arena00",
        .. Enumerable.Range(1, 8).SelectMany(i => (string[])[$"Chapter{i:00}_Normal", $"Chapter{i:00}_Boss", $"Arena{i:00}"]),
    ];

    /// <summary>The maps that battles can load, each in a bundle of its own.</summary>
    public static IReadOnlySet<string> GetScenesBattle() => mBattleSecnes;

    /// <summary>The bundle of a map.</summary>
    public static string GetSceneAssetBundle(string scene) => (scene + AssetBundleExtension).ToLowerInvariant();

    public static string GetLocaleAssetBundle(ELocale language) => $"locale_{language}{AssetBundleExtension}".ToLowerInvariant();
    public static string GetChapterAssetBundle(int number) => $"chapter{number:00}{AssetBundleExtension}";
    public static string GetChapterUIAssetBundle(int number) => $"chapterui{number:00}{AssetBundleExtension}";
    public static string GetWeaponAssetBundle(int number) => $"weapon{number:00}{AssetBundleExtension}";
}
