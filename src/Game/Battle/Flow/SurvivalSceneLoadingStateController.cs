namespace Game.Battle;

/// <summary>A survival's loading screen also shows who is about to meet.</summary>
public sealed class SurvivalSceneLoadingStateController(Component host)
    : CommonSceneLoadingStateController(host, SceneStateId.GotoSurvivalLobby)
{
    protected override void OpenLoadingScreen()
    {
        SurvivalUtil.Set_SurvivalState(SurvivalUtil.SURVIVAL_STATE.BATTLE_LOADING);
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Survival);
    }

    protected override SceneStateId ChooseBattle() => SceneStateId.SurvivalBattle;
}
