namespace Game.Battle;

/// <summary>Carries a battle from its loaded scene to the start of the fight, and stays current until the battle is left.</summary>
public abstract class BattleStateController(Component host, SceneStateId fallback) : SceneState(host, fallback)
{
    protected override IEnumerator Steps()
    {
        var raid = Cache.Room.MyMatchType == MatchType.PvERaidBoss ? l_Raid.Find(Cache.Status.modeId) : null;
        var opponent = l_Monster.Find(raid?.MonsterId ?? Cache.Me.selectStage.MonsterId);
        yield return ResourceLoader.AsyncLoadBattleBundle(opponent?.AssetGroup ?? 0);
        CreateServices();
        yield return null;
        BattleUtil.InitClientBattleController();
        yield return null;
        EnterRoom();
    }

    protected virtual void CreateServices()
    {
        BattleUtil.CreateBattleRpcs();
        BattleUtil.CreateClientBattleController();
    }

    /// <summary>Fills the room's cache, and then builds what stands in it.</summary>
    protected abstract void EnterRoom();

    protected abstract void OnEndOpeningCutscene();

    /// <summary>The field and everybody on it, while the loading screen's bar moves on to its end.</summary>
    protected static IEnumerator LoadActors()
    {
        LoadingViewerUtil.SetTipLoadingProgress(0.5f);
        yield return null;
        ModelManagerUtil.MyModelSetActive(true);
        yield return EffectUtil.PreloadBattleEffects();
        LoadingViewerUtil.SetTipLoadingProgress(0.55f);
        yield return SpOptEffectUtility.SpecialoptionPreLoad();
        yield return BattleUtil.AsyncLoadBattleField(0.6f, 0.8f);
        yield return EffectUtil.PreloadMonsterEffects();
        yield return RoadsEnd.Prepare();
        BattleUtil.CheckIfCloneItemExist();
        EffectUtil.PreloadDamageUI3DPanel();
        LoadingViewerUtil.SetTipLoadingProgress(1);
        yield return null;
        BgmUtil.SetBGMMode();
    }

    /// <summary>The loading screen gives way to the first scene.</summary>
    protected void PlayOpening()
    {
        BgmUtil.PlayBattleIntroCutsceneBgm();
        var onEnd = Later(() =>
        {
            MainCamera.I.SetEnable(true);
            OnEndOpeningCutscene();
        });
        if (Cache.Room.BattleMode.IsVersus()) CutSceneManagerUtil.PlayPvpOpening(onEnd);
        else CutSceneManagerUtil.PlayPveOpening(onEnd);
        InitSingletons();
        LoadingViewerUtil.CloseLoadingViewer();
    }
}
