namespace Game.Battle;

/// <summary>
/// A battle against a stage's monster. Its room is made here, from what the lobby said when the stage was begun, and its rules run
/// inside the program.
/// </summary>
public sealed class SingleBattleStateController(Component host, Action onEndBattleLoading)
    : BattleStateController(host, SceneStateId.GotoLobby)
{
    protected override void EnterRoom()
    {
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
        // Scripts that choose a place of the party find the player in the first.
        room.BattleMultiSlot = [.. room.BattlePlayerList.Where(player => !player.isMonster)
            .Select((player, i) => new c_BattleMultiSlot { slotId = i + 1, playerId = player.playerId })];
        room.UpdateContainer();
        room.RandSync(BRRandom.Random);
        BattleUtil.CreateEnemyAI(player => player.Monster?.AIScriptName ?? OfflineProxyConfig.I.BotAIScpript);
    }

    private IEnumerator OnNetworkJoin()
    {
        yield return LoadActors();
        yield return Wait.FrameEnd;
        PlayOpening();
    }

    protected override void OnEndOpeningCutscene()
    {
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Battle_Start, Vec3.Zero, 0);
        BattleUtil.SetBattleUIReadyMode();
        BgmUtil.PlayBattleNormalBgm();
        MoveUtil.StartMove();
        if (Cache.Status.CurrentBattleMode == BattleMode.DType) BattleUtil.InitMultiSlot();
        MoveUtil.ReadyMove();
        var begin = Later(() => BattleUtil.SetBattleUIFightMode(null, Later(BeginFight), true));
        var isFirstBoss = Cache.Status.CurrentBattleMode == BattleMode.CType && !TutorialManager.I.CheckTutorial(TutorialCode.SkillCancel);
        if (isFirstBoss) BattleTutorial.I.StartBossTutorial(begin);
        else begin();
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
