namespace Game.Battle;

/// <summary>The battle's way to everything that the player sees around the fight, and the player's way into the battle.</summary>
public sealed partial class BattleUIManager : Singleton<BattleUIManager>
{
    private const string PartFolder = "Prefab/Battle/";

    /// <summary>The player's controls; shown and hidden together.</summary>
    private readonly List<SceneObject> BattleControllerList = [];

    public static BattleSceneUI BaseScene =>
        UIManager.I.GetScene<BattleSceneUI>().OrNull() ?? throw new EngineException("No battle has its screen yet");

    public SceneType NowScene { get; private set; } = SceneType.None;

    /// <summary>The player has his controls; who has fallen has none.</summary>
    public bool mBattleControllerActive { get; private set; } = true;

    /// <summary>The same battle is wanted once more: this object then lives on into the lobby, which begins it.</summary>
    public bool ReMatch;

    public SceneType GetNowScene() => NowScene;

    /// <summary>Once a frame during the fight.</summary>
    public void Update(float frameTime) => BaseScene.Refresh(frameTime);

    /// <summary>Builds the battle's screen behind the loading picture, and waits for the map.</summary>
    public IEnumerator InitUI(Component host, SceneType scene)
    {
        UIManager.I.SceneSelect(scene);
        yield return null;
        if (UIManager.I.GetScene<BattleSceneUI>() == null) yield break;
        SceneSelect(scene);
        var progress = LoadingViewerUtil.GetProgressValue();
        yield return host.StartRoutine(BaseScene.AsyncInitialize(progress));
        if (scene is not (SceneType.Pvp or SceneType.Survival)) SceneObjectAllocator.ResAllocate("Prefab/HUD/WorldUI");
        yield return host.StartRoutine(PreLoadGiveUp());
        LoadingViewerUtil.SetProgress(progress + 0.01f);
        yield return Wait.Until(() => ResourceLoader.IsLoadComplete);
        if (ResourceLoader.LoadError is not null) yield break;
        Scenes.At(1).MakeActive();
        SceneObjectAllocator.Allocate(ResourceLoader.Load("Arrow", SystemResourcePath.SceneBattleAssetBundle), null);
        yield return null;
    }

    public void SceneSelect(SceneType scene)
    {
        NowScene = scene;
        if (scene is SceneType.Pvp or SceneType.Survival) ShowWaitPlayer();
    }

    /// <summary>Says that the other players are awaited.</summary>
    public void ShowWaitPlayer()
    {
        if (BaseScene.ReadyFightUI is var banner && banner) banner.SetReadyState();
    }

    /// <summary>Gives him the controls that fit his weapon.</summary>
    public void OnMyPlayerIsInserted(c_BattlePlayer? player)
    {
        if (player is null) return;
        if (ArrowLoader == null)
        {
            var pad = player.Weapon?.weaponCategory.IsCrossbowType() == true ? "CrossbowLoader" : "BowLoader";
            if (OptionInfo.I.LeftHandMode == 1) pad += "_Left";
            ArrowLoader = CreateControllerUIWithComponent<UIArrowLoader>(pad, BaseScene.HUD);
            if (ArrowLoader) ArrowLoader.WeaponId = player.Weapon?.WeaponId ?? 0;
        }
        BaseScene.PlayerUpdate(player);
    }

    /// <summary>A crossbow's pad in place of the one there is. It has missed the battle's start, so only the lesson fires it.</summary>
    public void ChangeArrowLoaderForTutorial()
    {
        if (ArrowLoader)
        {
            BattleControllerList.Remove(ArrowLoader.Owner);
            ArrowLoader.Owner.Destroy();
        }
        ArrowLoader = CreateControllerUIWithComponent<UIArrowLoader>("CrossbowLoader", BaseScene.HUD);
    }

    /// <summary>Before the fight there is an aim, but nothing to shoot with.</summary>
    public void SetReadyMode()
    {
        SetFightMode();
        if (ArrowLoader) ArrowLoader.Owner.IsActive = false;
    }

    public void SetFightMode()
    {
        if (BaseScene.AimZoom is var aim && aim) aim.Owner.IsActive = true;
    }

    public void TurnOnUI() => ActiveBattleUI(true);
    public void TurnOffUI() => ActiveBattleUI(false);

    /// <summary>Shows or hides all but banners and dialogs.</summary>
    public void ActiveBattleUI(bool isShown)
    {
        BaseScene.HUD.Owner.IsActive = isShown;
        BaseScene.ShowHUD(isShown);
    }

    public void HideAllUI() => ShowAll(false);
    public void ShowAllUI() => ShowAll(true);

    public void ActiveBattleController(bool isShown)
    {
        mBattleControllerActive = isShown;
        foreach (var part in BattleControllerList)
            if (part) part.IsActive = isShown;
    }

    /// <summary>The battle's scene is gone.</summary>
    public void Reset()
    {
        CloseAllGiveUpPopup();
        BattleControllerList.Clear();
        mBattleControllerActive = true;
        if (ArrowLoader) ArrowLoader.Destroy();
        ArrowLoader = null;
        LockSkillSlot = HoldingArrowLoader = false;
    }

    public static T? CreateComponent<T>(string name, Transform parent) where T : Component =>
        SceneObjectAllocator.ResAllocate(PartFolder + name, parent) is var made && made ? made.Require<T>() : null;

    public T? CreateControllerUIWithComponent<T>(string name, Transform parent) where T : Component
    {
        var made = CreateComponent<T>(name, parent);
        if (made) BattleControllerList.Add(made.Owner);
        return made;
    }

    private void ShowAll(bool isShown)
    {
        if (ArrowLoader) ArrowLoader.Owner.IsActive = isShown;
        if (UIManager.I.GetScene<BattleSceneUI>() is var root && root) root.Owner.IsActive = isShown;
    }
}
