namespace Game.Battle;

/// <summary>
/// A battle against a stage's monster. Its room is made here, from what the lobby said when the stage was begun, and its rules run inside the
/// program. It stays current until the battle is left.
/// </summary>
public sealed class SingleBattleStateController(Component host, Action onEndBattleLoading) : SceneState(host, SceneStateId.GotoLobby)
{
    protected override IEnumerator Steps()
    {
        yield return ResourceLoader.AsyncLoadBattleBundle(Cache.Me.selectStage?.ChapterId ?? 0);
        BattleUtil.CreateBattleRpcs();
        BattleUtil.CreateClientBattleController();
        yield return null;
        BattleUtil.InitClientBattleController();
        yield return null;
        InitRoomConfig();
        Run(OnNetworkJoin());
    }

    /// <summary>The lists are taken over: rules, server and controller share them.</summary>
    private static void InitRoomConfig()
    {
        var (room, start) = (Cache.Room, Cache.Me.PVESingleStartInfo!);
        room.stageId = Cache.Status.modeId;
        room.BattlePlayerList = start.BattlePlayerList;
        room.BattlePlayerAbilityList = start.BattlePlayerAbilityList;
        room.BattlePlayerStatusList = start.BattlePlayerStatusList;
        room.BattlePlayerSkillList = start.BattlePlayerSkillList;
        room.BattlePlayerBuffList = start.BattlePlayerBuffList;
        room.BattlePlayerItemList = start.BattlePlayerItemList;
        room.BattlePlayerWeaponList = start.BattlePlayerWeaponList;
        room.BattlePlayerVehicleList = start.BattlePlayerVehicleList;
        room.BattleBreakablePartsList = start.BattleBreakablePartsList;
        room.BattlePlayerSpecialOptionList = start.BattlePlayerSpecialOptionList;
        room.RandomPveWeakPoint = start.WeakPoint;
        room.BattleSystemVariable = start.BattleSystemVariable;
        room.MyPlayerId = Cache.Me.Account.LastPlayerId;
        // Scripts that choose a place of the party find the lone player in the first.
        room.BattleMultiSlot = [new() { slotId = 1, playerId = room.MyPlayerId }];
        room.UpdateContainer();
        BattleUtil.CreateEnemyAI(player => player.Monster?.AIScriptName ?? "");
    }

    private IEnumerator OnNetworkJoin()
    {
        LoadingViewerUtil.SetTipLoadingProgress(0.5f);
        yield return null;
        ModelManagerUtil.MyModelSetActive(true);
        yield return EffectUtil.PreloadBattleEffects();
        LoadingViewerUtil.SetTipLoadingProgress(0.55f);
        yield return SpOptEffectUtility.SpecialoptionPreLoad();
        yield return BattleUtil.AsyncLoadBattleField(0.6f, 0.8f);
        yield return EffectUtil.PreloadMonsterEffects();
        EffectUtil.PreloadDamageUI3DPanel();
        LoadingViewerUtil.SetTipLoadingProgress(1);
        yield return null;
        BgmUtil.SetBGMMode();
        yield return Wait.FrameEnd;
        BgmUtil.PlayBattleIntroCutsceneBgm();
        CutSceneManagerUtil.PlayPveOpening(Later(OnEndOpeningCutscene));
        InitSingletons();
        LoadingViewerUtil.CloseLoadingViewer();
    }

    private void OnEndOpeningCutscene()
    {
        MainCamera.I.SetEnable(true);
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Battle_Start, Vec3.Zero, 0);
        BattleUtil.SetBattleUIReadyMode();
        BgmUtil.PlayBattleNormalBgm();
        MoveUtil.StartMove();
        if (Cache.Status.CurrentBattleMode == BattleMode.DType) BattleUtil.InitMultiSlot();
        MoveUtil.ReadyMove();
        BattleUtil.SetBattleUIFightMode(null, Later(BeginFight), true);
    }

    private void BeginFight()
    {
        BattleUtil.InitBattleMap();
        BattleUtil.MoveStart();
        BattleUtil.CallbackPlayerOnBattleStart();
        BattleUtil.ReadyClientBattleController();
        BattleUtil.StartClientBattleController();
        BattleUIManager.I.SetFightMode();
        Clock.Scale = 1;
        onEndBattleLoading();
    }
}
