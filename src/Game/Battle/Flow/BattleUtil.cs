namespace Game.Battle;

/// <summary>The steps that every battle takes in the same way.</summary>
public static partial class BattleUtil
{
    /// <summary>The services of the coming battle, as its mode needs them.</summary>
    public static void CreateBattleRpcs() => Rpc.I.CreateBattleRpcs(
        Cache.Status.CurrentBattleMode,
        NetworkNevlinController.IsOffline && Cache.Room.MyMatchType is MatchType.PvPLeague or MatchType.PvERaidBoss);

    public static void CreateClientBattleController() => MainStorage.ClientBattleController = new();
    public static void InitClientBattleController() => MainStorage.ClientBattleController!.InitCore();
    public static void InitSurvivalBattleController() => MainStorage.ClientBattleController!.InitSurvival();
    public static void ReadyClientBattleController() => MainStorage.ClientBattleController!.OnBattleReady();
    public static void StartClientBattleController()
    {
        MainStorage.ClientBattleController!.OnBattleStart();
        SpOptEffectUtility.I.ClearEffect();
    }

    public static void EndClientBattleController()
    {
        MainStorage.ClientBattleController!.OnBattleEnd();
        SpOptEffectUtility.I.ClearEffect();
        AutoAttack.I.Release();
        ArrowManager.I.ResetOnBattleEnd();
    }

    public static void TryDestroyClientBattleController()
    {
        MainStorage.ClientBattleController?.Destroying();
        MainStorage.ClientBattleController = null;
    }

    /// <summary>Everybody on the other side thinks for himself, and so do the bots of a party, in the order of the list.</summary>
    /// <param name="scriptOf">Names the script that leads him.</param>
    public static void CreateEnemyAI(Func<c_BattlePlayer, string> scriptOf)
    {
        var room = Cache.Room;
        foreach (var player in room.BattlePlayerList!)
            if (player.playerId != room.MyPlayerId && (player.teamId != room.Me!.teamId || player.IsRaidBot))
                AIUtil.CreateMonsterAISystem(room.BattleMode, Rpc.I.BattleOfflineProxy is not null)
                    .CreateAISystem(BattleTutorial.I.TutorialStart ? nameof(Tutorial00001) : scriptOf(player), player.playerId, room);
    }

    /// <summary>Builds the ground and everybody on it; the bar of the loading screen moves between the two shares.</summary>
    public static IEnumerator AsyncLoadBattleField(float fromProgress, float toProgress)
    {
        Action[] steps =
        [
            MapUtil.LoadBattleFieldByBattleMode,
            static () => BattleField.I.AddAgent(MainCameraRoot.I.Transform),
            PlayerManager.I.CreatePlayers,
            static () => ModelManagerUtil.ChangeModelAnimationData(GameStateManager.GameState.BATTLE),
        ];
        for (var i = 0; i < steps.Length; i++)
        {
            LoadingViewerUtil.SetTipLoadingProgress(Maths.Lerp(fromProgress, toProgress, (float)i / steps.Length));
            yield return null;
            steps[i]();
        }
        LoadingViewerUtil.SetTipLoadingProgress(toProgress);
        yield return null;
        // Else half as much as the fight needs would stay in use until it is over.
        Assets.ReturnMemory();
        if (Cache.Room.BattleMode.IsVersus())
            MainStorage.EnemyVehicleModel?.SkeletalSceneObject.Transform.LocalPosition = Vec3.Zero;
    }

    /// <summary>An opponent who carries a decoy gets his double now, unseen: nothing is built while arrows fly.</summary>
    public static void CheckIfCloneItemExist()
    {
        if (!Cache.Room.BattleMode.IsVersus()) return;
        var item = l_Skill.List.Find(skill => skill.SkillFunction == SkillFunction.MirrorImageItemEffect)
            ?? throw new Orin2ClientException("No clone item info in Skill Table");
        if (PlayerManager.I.GetEnemyList().Find(enemy => enemy is TheHumanEnemy) is not { } rider) return;
        if (!Cache.Room.BattlePlayerSkillList!.Exists(row => row.playerId == rider.PLAYERID && row.skillId == item.Id)) return;
        MainStorage.ClientBattleController!.CreateSummonClone(rider.PLAYERID);
        BattleUIManager.BaseScene.SummonListSetting();
    }

    /// <summary>The player's eyes, his rider on the field, and everybody else.</summary>
    public static void CallbackPlayer(Action<TheBasePlayer> tell)
    {
        if (PlayerManager.I.RepPlayer is { } eyes) tell(eyes);
        if (PlayerManager.I.MyPlayerCharacter is { } body) tell(body);
        foreach (var other in PlayerManager.I.GetAllyList().Concat(PlayerManager.I.GetEnemyList()).ToArray()) tell(other);
    }

    public static void CallbackPlayerOnBattleStart() => CallbackPlayer(static player => player.OnBattleStart());

    public static void CallbackPlayerOnBattleEnd() => CallbackPlayer(static player => player.OnBattleEnd());

    public static void TryResetPlayerManager()
    {
        CallbackPlayer(static player => player.OnReset());
        PlayerManager.I.Reset();
    }

    public static void InitMultiSlot()
    {
        MoveUtil.InitPvEMultiSlot();
        MoveUtil.UpdateMultiSlotPosition(Cache.Room.BattleMultiSlot!);
    }

    public static void InitBattleMap() => MapEngine.I.ActiveMapCamera(true);

    /// <summary>The ride begins.</summary>
    public static void MoveStart() => MapEngine.I.Play();

    public static void SetBattleUIReadyMode()
    {
        BattleUIManager.BaseScene.UICamEnable(true);
        BattleUIManager.I.SetReadyMode();
    }

    /// <param name="onReady">The ready banner begins.</param>
    /// <param name="onFight">The fight banner is over.</param>
    public static void SetBattleUIFightMode(Action? onReady, Action onFight, bool isSingleBattle)
    {
        BattleUIManager.BaseScene.UICamEnable(true);
        BattleUIManager.BaseScene.Refresh(Clock.FrameTime);
        BattleUIManager.BaseScene.SetFightMode(onReady, onFight, isSingleBattle);
    }
}
