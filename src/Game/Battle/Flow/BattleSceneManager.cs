using GameState = GameStateManager.GameState;

/// <summary>Runs the scene of a battle, from loading to the moment in which its result is shown.</summary>
public abstract class BattleSceneManager : SceneManager
{
    private BattleSceneStateControllerMain controller = null!;
    private bool isLeaving;

    /// <summary>The current battle's.</summary>
    public static BattleSceneManager? Manager { get; private set; }

    public override void Run(float frameTime)
    {
        UpdateScene(frameTime);
        controller.Update();
    }

    /// <summary>The battle has a result.</summary>
    /// <param name="onEndCutScene">Opens the result.</param>
    public void EndToBattle(Action onEndCutScene)
    {
        StopFight();
        GameStateManager.I.ChangeState(GameState.PLAY_TO_ENDING);
        BgmUtil.PlayBattleEndCutsceneBgm();
        StartRoutine(PlayEnding(onEndCutScene));
    }

    /// <summary>Leaves without a result. What has not been built, or has gone already, is passed over.</summary>
    public void ForceEndBattle()
    {
        try
        {
            StopFight();
        }
        catch (Exception e)
        {
            EngineLog.Write(LogKind.Message, $"The battle was left half-way: {e.Message}");
        }
        GameStateManager.I.ChangeState(GameState.GOTO_LOBBY);
        GotoLobby();
    }

    /// <summary>Once is enough, however often the player presses.</summary>
    public void GotoLobby()
    {
        if (isLeaving) return;
        isLeaving = true;
        LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.BattleEnd);
        BattleUIManager.I.LockSkillSlot = BattleUIManager.I.HoldingArrowLoader = false;
        CallLater(controller.GotoLobby, 0);
    }

    protected override void OnCreated()
    {
        GameManager.I.ClearResourceMemory();
        Manager = this;
        NetProcessInit();
        controller = new(this);
        controller.OnEndBattleLoading += () => GameStateManager.I.ChangeState(GameState.BATTLE);
    }

    protected override void OnStarted()
    {
        controller.Start();
        GameStateManager.I.ChangeState(GameState.MAIN_CONTROLLER);
    }

    protected override void OnDestroyed()
    {
        NetProcessClose();
        BattleUIManager.I.Reset();
        if (Manager == this) Manager = null;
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
            case GameState.WAIT_TO_RESULT when Cache.Room.PvESingleBattleResult is not null:
                GameStateManager.I.ChangeState(GameState.RESULT);
                break;
        }
    }

    private static void StopFight()
    {
        Manager!.controller.EndBattle();
        MapEngine.I.Stop();
        BattleUIManager.BaseScene.BattleTimer.StopTimer();
        BattleUIManager.I.ActiveBattleUI(false);
        PlayerManager.I.RepPlayer?.SetActive(false);
    }

    /// <summary>He comes to rest on the ground while the player rides on.</summary>
    private static IEnumerator Fall(TheBasePlayer enemy)
    {
        const float seconds = 0.9f;
        enemy.OnBattleEndCutSceneStart();
        enemy.RequestAnimationPlay("FallDown", null);
        var (body, from) = (enemy.Transform, enemy.Transform.Position);
        yield return null;
        var speed = (body.Position - from) / Clock.FrameTime;
        body.MoveUnder(null, true);
        for (var left = seconds; left > 0; left -= Clock.FrameTime)
        {
            body.Position += speed * (left / seconds * Clock.FrameTime);
            yield return null;
        }
    }

    /// <summary>The last blow sinks in before anything is said about it.</summary>
    private IEnumerator PlayEnding(Action onEndCutScene)
    {
        var isWin = Cache.Room.isWin;
        if (isWin) PlayerManager.I.GetEnemyList().ForEach(enemy => StartRoutine(Fall(enemy)));
        else
        {
            AimSpace.I.SetDeath(true);
            MainCamera.I.SetSepia(true);
        }
        yield return Wait.Seconds(isWin ? 1.6f : 2.2f);
        Cache.Room.isEnd = false;
        GameStateManager.I.ChangeState(GameState.PLAY_TO_ENDING_COMPLETED);
        yield return Wait.Until(static () => GameStateManager.I.NowState == GameState.RESULT);
        onEndCutScene();
    }
}

public sealed class PveSceneManager : BattleSceneManager;
