namespace Game.Ui;

/// <summary>The steps that celebrate a reward. Each calls back when it is over, and at once when it cannot be shown.</summary>
public abstract partial class BaseResultForm
{
    /// <summary>From the result of a victory until <see cref="MonsterDissolve"/>.</summary>
    protected const float DissolveSeconds = 3;

    public void PlayArenaBoxCutScene(SceneObject? template, int boxItemId, Action? onClose) =>
        PlayCutScene<GetArenaBoxCutSceen>(template, onClose, scene => scene.SetBox(boxItemId, onClose));

    public void PlayGoldenArrowCutScene(SceneObject? template, int count, Action? onClose) =>
        PlayCutScene<GetGoldenArrowCutScene>(template, onClose, scene => scene.SetInfo(count, onClose));

    public void ShowRewardPopup(List<vt_PlayerItem> items, int boxItemId, Action? onClose) =>
        ShopGatchyaPopup.Reveal(items, boxItemId, onClose);

    /// <summary>Tells of completed achievements and a completed quest, and fetches the bag with what the battle put into it.</summary>
    public void CheckAchievement()
    {
        if (SuccessAchievementList) AchievementUtil.ShowAchievementSimpleToastPopup(null, OnLobbyButton);
        InventoryRpcHelper.GetInventoryItem();
    }

    /// <summary>The beaten monster fades from the land.</summary>
    public static void MonsterDissolve()
    {
        if (PlayerManager.I.AnyEnemy?.Creature.OrNull() is TheMonster { CanDissolve: true } beaten) beaten.DissolveEffect();
    }

    /// <param name="start">Hands the cut scene its content and <paramref name="onClose"/>.</param>
    protected void PlayCutScene<T>(SceneObject? template, Action? onClose, Action<T> start) where T : ResultCutScene
    {
        if (ResultCutScene.Make<T>(template, rootMain!) is var scene && scene) start(scene);
        else onClose?.Invoke();
    }
}
