namespace Game.Battle;

/// <summary>Opens the loading screen, and behind it the map and the interface of the battle.</summary>
public class CommonSceneLoadingStateController(Component host, SceneStateId fallback = SceneStateId.GotoLobby) : SceneState(host, fallback)
{
    protected override IEnumerator Steps()
    {
        OfflineProxyUtil.TryInitLobbyOfflineProxy();
        Rpc.I.SetBlockGameNoti(false);
        Clock.Scale = 1;
        OpenLoadingScreen();
        yield return null;

        LoadLevel();
        LoadingViewerUtil.SetTipLoadingProgress(0.15f);
        yield return null;

        yield return BattleUIManager.I.InitUI(host, GameManager.I.GetCurrentScene());
        if (ResourceLoader.LoadError is { } error) throw new Orin2ClientException(error);
        LoadingViewerUtil.SetTipLoadingProgress(0.4f);
        MapEngine.LoadEngine();
        yield return null;
        stateMachine.GotoState(ChooseBattle());
    }

    protected virtual void OpenLoadingScreen()
    {
        LoadingViewerUtil.CreateLoadingByType(BattleTutorial.I.TutorialStart ? LoadingViewer.E_TYPE.Common : LoadingViewer.E_TYPE.Battle);
        ResourceLoader.UnloadCommonBundle();
    }

    protected virtual SceneStateId ChooseBattle()
    {
        if (BattleTutorial.I.TutorialStart) return SceneStateId.Tutorial;
        var mode = Cache.Status.CurrentBattleMode;
        // A raid may follow a stage, whose battle id still stands.
        var hasRoom = mode == BattleMode.PvP
            || mode == BattleMode.DType && (Cache.Room.MyMatchType == MatchType.PvERaidBoss || PVEDataHelper.BattleId == 0);
        return hasRoom ? SceneStateId.CommonBattle : SceneStateId.SingleBattle;
    }

    private void LoadLevel()
    {
        var status = Cache.Status;
        var isDuel = status.CurrentBattleMode.IsVersus();
        var mapId = isDuel ? status.pvpMapId
            : Cache.Room.MyMatchType == MatchType.PvERaidBoss
                ? l_Raid.Find(status.modeId)?.RaidMapId ?? throw new Orin2ClientException($"No Raid{status.modeId}")
            : l_Stage.Find(status.modeId)?.StageMapId ?? throw new Orin2ClientException($"No Stage{status.modeId}");
        var map = l_Map.Find(mapId) ?? throw new Orin2ClientException($"No Map{status.modeId}");
        // No notice names the map of a raid.
        if (Cache.Room.MyMatchType == MatchType.PvERaidBoss) Cache.Room.mapId = map.Id;
        // A giant is met behind the picture of its own land.
        var isCommonAllowed = !isDuel && status.CurrentBattleMode != BattleMode.DType;
        LoadingViewerUtil.ShowLoadingGroup(isDuel ? map.PvpLoadingGroup : map.PveLoadingGroup, isCommonAllowed);
        host.StartRoutine(ResourceLoader.LoadLevelAssetAsync(map.MapAssetName));
    }
}
