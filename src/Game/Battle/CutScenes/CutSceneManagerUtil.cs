namespace Game.Battle;

/// <summary>How a battle's state begins its opening. Without a scene to play, the callback comes before these return.</summary>
public static class CutSceneManagerUtil
{
    public static void PlayPveOpening(Action allOpeningEndCallback)
    {
        MapEngine.I.MainCamera = MainCamera.I.camera;
        BattleStartCutSceneManager.I.PlayPveOpening(allOpeningEndCallback);
        PlayerManager.I.OnBattleEntry();
    }

    public static void PlayPvpOpening(Action allOpeningEndCallback)
    {
        BattleStartCutSceneManager.I.PlayPvpOpening(allOpeningEndCallback);
        PlayerManager.I.OnBattleEntry();
    }

    public static void InitBattle() => CutSceneManager.I.SceneSelect(GameManager.I.GetCurrentScene());
}
