namespace Game.Ui;

public sealed partial class UIManager : Singleton<UIManager>
{
    /// <summary>The interface roots of the current scene; the first one is in use.</summary>
    public List<BaseFormScene> FormScenes { get; } = [];
    public SceneType NowScene { get; private set; } = SceneType.None;

    /// <summary>None while no root is registered.</summary>
    public static BaseFormScene? BaseScene => I.FormScenes.FirstOrDefault(root => root);

    /// <summary>The page of the bag that was open last.</summary>
    private ItemMainCategory _invenTabSelect = ItemMainCategory.Weapon;

    public SceneType GetNowScene() => NowScene;
    public ItemMainCategory GetLastInvenTab() => _invenTabSelect;
    public void SetLastInvenTab(ItemMainCategory invenTabSel) => _invenTabSelect = invenTabSel;

    public T? GetScene<T>(int index = 0) where T : BaseFormScene =>
        index < FormScenes.Count && FormScenes[index] ? FormScenes[index] as T : null;

    /// <summary>Takes over the interface of a scene that has just been loaded.</summary>
    public void SceneSelect(SceneType scene)
    {
        if (scene != NowScene) GameManager.I.FireSceneChangeEvent(scene);
        ClearData();
        switch (scene)
        {
            case SceneType.CI or SceneType.LoginNetTest:
                SetRootUI("RootUI");
                break;
            case SceneType.LobbyNew:
                SetRootUI("RootUI");
                if (BaseScene is var lobby && lobby) lobby.Initialize();
                break;
            case SceneType.Pvp or SceneType.Pve:
                SetBattleRootUI("BattleRootUI");
                break;
            case SceneType.Survival:
                SetBattleRootUI("SurvivalBattleRootUI");
                break;
        }
        NowScene = scene;
    }

    public void SetRootUI(string name)
    {
        if (Scenes.Find(name) is var found && found) Register(found);
    }

    /// <summary>Battles bring their interface along, since their maps have none.</summary>
    public void SetBattleRootUI(string rootUI)
    {
        SceneObjectAllocator.ResAllocate("Prefab/HUD/DamageUI");
        SceneObjectAllocator.ResAllocate("Prefab/HUD/MainCameraObject");
        if (SceneObjectAllocator.ResAllocate("Prefab/HUD/" + rootUI) is var made && made) Register(made);
    }

    public void ClearData()
    {
        FormScenes.Clear();
        // Held on to, one would keep the whole scene in which it stood.
        (loadingBox, _fadeView, msgLabelPopup) = (loadingBox.OrNull(), _fadeView.OrNull(), msgLabelPopup.OrNull());
        loadingBoxRefCount = 0;
    }

    public void Destroy() => ClearData();

    private void Register(SceneObject owner)
    {
        if (owner.Get<BaseFormScene>() is var root && root) FormScenes.Add(root);
    }
}
