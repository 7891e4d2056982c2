namespace Game.Battle;

using GameState = GameStateManager.GameState;

/// <summary>Runs the scene of a battle, from loading to the moment in which its result is shown.</summary>
public abstract partial class BattleSceneManager : SceneManager
{
    /// <summary>A defeat by a monster has no scene; it sinks in for so long before anything is said about it.</summary>
    private const float DefeatSeconds = 1.6f;

    /// <summary>The current battle's.</summary>
    public static BattleSceneManager? Manager { get; private set; }

    public BattleSceneStateControllerMain StateController { get; private set; } = null!;
    public override AbstractStateController StateControl => StateController;

    private static bool IsVersus => Cache.Status.CurrentBattleMode.IsVersus();

    private static bool HasResult => Cache.Status.CurrentBattleMode switch
    {
        BattleMode.PvP => Cache.Room.BattleArenaResult is not null,
        BattleMode.Survival => Cache.Room.BattleSurvivalResult is not null,
        _ => Cache.Room.PvEBattleResult is not null || Cache.Room.PvESingleBattleResult is not null,
    };

    /// <summary>All riders but the player put on their fighting face.</summary>
    public static void FacialBattle()
    {
        for (var i = 0; i < ModelManager.I.GetHumanModelListCount; i++)
        {
            var rider = ModelManager.I.GetHumanModelElementInList(i).SkeletalSceneObject;
            rider.OrNull()?.Get<PlayerAnimationFacial>().OrNull()?.PlayBaseAnimation("Battle");
        }
    }

    public override void Run(float frameTime)
    {
        UpdateScene(frameTime);
        StateController.Update();
        if (loadingKeepAliveCheck) LoadingLiveCheck(frameTime);
    }

    /// <summary>The battle has a result.</summary>
    /// <param name="onEndCutScene">Opens the result.</param>
    public void EndToBattle(Action onEndCutScene)
    {
        foreach (var step in StepsOfTheEnd()) step();
        BgmUtil.PlayBattleEndCutsceneBgm();
        GameStateManager.I.ChangeState(GameState.PLAY_TO_ENDING);
        var openResult = UnlessLeaving(onEndCutScene);
        var sinksIn = !Cache.Room.isWin && !IsVersus && !CutSceneManager.I.SkipsBattleScenes;
        BattleEndCutSceneManager.I.ProcessEnd(Cache.Room.isWin, sinksIn ? () => CallLater(openResult, DefeatSeconds) : openResult,
            UnlessLeaving(static () =>
            {
                BgmUtil.PlayBattleResultBgm();
                GameStateManager.I.ChangeState(GameState.PLAY_TO_ENDING_COMPLETED);
            }));
        Cache.Room.isEnd = false;
    }

    protected override void OnCreated()
    {
        GameManager.I.ClearResourceMemory();
        BgmUtil.PrepareBattleBgm();
        if (!Manager) Manager = this;
        NetProcessInit();
        StateController = new(this);
    }

    protected override void OnStarted()
    {
        StateController.Start();
        StateController.OnEndBattleLoading += static () =>
        {
            BattleUIManager.BaseScene.currentForm.OrNull()?.OnClose();
            FacialBattle();
            GameStateManager.I.ChangeState(GameState.BATTLE);
        };
        GameStateManager.I.ChangeState(GameState.MAIN_CONTROLLER);
    }

    protected override void OnDestroyed()
    {
        NetProcessClose();
        BattleUIManager.I.Reset();
        BattleStartCutSceneManager.ReleaseInstance();
        BattleEndCutSceneManager.ReleaseInstance();
        if (ReferenceEquals(Manager, this)) Manager = null;
    }

    private void UpdateScene(float frameTime)
    {
        switch (GameStateManager.I.NowState)
        {
            case GameState.BATTLE:
                BattleUIManager.I.Update(frameTime);
                PlayerManager.I.Update();
                break;
            case GameState.PLAY_TO_ENDING_COMPLETED:
                BattleUIManager.BaseScene.UICamEnable(true);
                GameStateManager.I.ChangeState(GameState.WAIT_TO_RESULT);
                break;
            case GameState.WAIT_TO_RESULT when HasResult:
                if (IsVersus && !Cache.Room.isTimeOut) ClearField();
                else if (!Cache.Room.isWin) ShowDefeat();
                GameStateManager.I.ChangeState(GameState.RESULT);
                break;
            case GameState.GOTO_MATCH:
                GotoMatch();
                break;
        }
    }

    /// <summary>The result of a match is seen through the camera of its last scene.</summary>
    private static void ClearField()
    {
        CameraUtil.ShowLetterBoxCameraView(false);
        MainCamera.I.Transform.MoveUnder(MainCameraRoot.I.Transform, false);
        MainCamera.I.Owner.IsActive = false;
        MapUtil.UnloadBattleField();
        BattleUIManager.I.ActiveBattleController(false);
        MainCameraRoot.I.SetEnable(false);
    }

    /// <summary>The eyes stay on the winner, and the world loses its colours.</summary>
    private static void ShowDefeat()
    {
        AimSpace.I.SetDeath(true);
        PlayerManager.I.RepPlayer?.SetActive(false);
        // Who has fled from a survival's fight, or outlasted its clock, still sits in the saddle.
        if (Cache.Status.CurrentBattleMode == BattleMode.Survival
            && Cache.Room.BattleSurvivalResult is { ResultType: not ESurvivialResultType.Defeat }) return;
        MainCamera.I.SetSepia(true);
        MainCamera.I.Get<DefeatSlump>().OrNull()?.Begin();
    }

    private Action[] StepsOfTheEnd() =>
    [
        StateController.EndBattle,
        TutorialManager.I.ForceStopTutorial,
        static () =>
        {
            if (MapEngine.ExistInstance()) MapEngine.I.Stop();
        },
        static () => BattleUIManager.BaseScene.BattleTimer.StopTimer(),
        static () => BattleUIManager.I.ActiveBattleUI(false),
        static () => PlayerManager.I.RepPlayer?.SetActive(false),
    ];

    private Action UnlessLeaving(Action step) => () =>
    {
        if (!isLeaving) step();
    };
}

public sealed class PveSceneManager : BattleSceneManager;

public sealed class PvpSceneManager : BattleSceneManager;

public sealed class SurvivalSceneManager : BattleSceneManager;
