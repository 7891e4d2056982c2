namespace Game.Core;

public static class ProfileUtil
{
    /// <summary>The fight itself is on: not its loading, its count-down or its result.</summary>
    public static bool IsBattleRunning() => GameManager.ExistInstance()
        && GameManager.I.currentSceneType is SceneType.Pvp or SceneType.Pve or SceneType.Survival
        && GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;
}
