using Events;

namespace Game.Battle;

using Trigger = CutSceneAniTrigger;

/// <summary>
/// The ending of a battle. A beaten monster has one scene, a battle between riders a chain of them; a defeat by a monster or by the
/// clock has none.
/// </summary>
public sealed partial class BattleEndCutSceneManager : Singleton<BattleEndCutSceneManager>
{
    /// <summary>Those that play, or whose last picture stands.</summary>
    private readonly List<CutSceneSystem> scenes = [];
    private Action? playEndingCallback, openResultUICallback;
    private bool _isWin;

    public SceneObject? CurCutSceneInst => scenes.FindLast(static scene => scene).OrNull()?.Owner;

    private static PlayerManager Players => PlayerManager.I;
    private static bool IsVersusScene => GameManager.I.GetCurrentScene() is SceneType.Pvp or SceneType.Survival;
    private static TheBasePlayer? OpposingRider => Players.GetEnemyList().Find(CutSceneCast.IsOpposingRider);

    /// <param name="resultUICallback">Opens the result, right after <paramref name="onFinish"/>. At once when nothing plays.</param>
    public void ProcessEnd(bool isWin, Action resultUICallback, Action onFinish)
    {
        playEndingCallback = onFinish;
        openResultUICallback = resultUICallback;
        _isWin = isWin;
        viewPortTrans = ViewPortTransition.None;
        BattleChatSingleton.NowBattleChat.OnBattleEndCutSceneStart();
        GamePause.I.DisablePauseButton();
        BattleUIManager.BaseScene.SetDestroyReadyfightForUserLeave();
        BattleUIManager.I.TurnOffUI();
        Live<BattleMessageBox>.Instance.OrNull()?.OnClose(); // What it advised is of no use any more.

        var rival = Cache.Status.CurrentBattleMode.IsVersus() ? OpposingRider : null;
        if (!isWin) Lose(Cache.Room.isTimeOut ? null : rival);
        else if (rival is not null) WinAgainst(rival);
        else CutSceneCast.ForAllEnemies(Fall, EndRoad);

        Players.RepPlayer?.OnBattleEndCutSceneStart();
        Players.MyPlayerCharacter?.OnBattleEndCutSceneStart();
        foreach (var ally in Players.GetAllyList()) ally.OnBattleEndCutSceneStart();
        BattleUIManager.I.LockSkillSlot = BattleUIManager.I.HoldingArrowLoader = false;
    }

    /// <summary>Before the ending of a lost match: the loser's last look at the winner.</summary>
    public void PrepareLoseEnd(long sourceId, long targetId, Action onDone)
    {
        Players.GetPlayerSurely(targetId).OnPlayerDead(0);
        // The clock's verdict has no film, whose end would take the bars away again.
        CameraUtil.ShowLetterBoxCameraView(!Cache.Room.isTimeOut);
        BattleUIManager.I.ActiveBattleUI(false);
        if (Cache.Room.isTimeOut) onDone();
        else CameraUtil.EndCutSceneZoomIn(sourceId, onDone);
    }

    /// <summary>Takes the place of the scene before.</summary>
    /// <param name="onEndCutSceneCallback">At once for an actor without such a scene.</param>
    public void StartCutScene(TheBasePlayer player, Trigger trigger, Action onEndCutSceneCallback)
    {
        // The actors change over first: sent home in between, they would be hidden and forget their movements.
        var scene = CutSceneCast.Stage(player, trigger);
        StopCutScene();
        Play(scene, player, trigger, onEndCutSceneCallback);
    }

    public void OnFinishBattleEndCutScene()
    {
        var me = Players.MyPlayerCharacter;
        me?.UnLinkPlayerOnSaddle();
        if (me is not null && IsVersusScene && _isWin)
        {
            me.SetActive(true);
            me.Character.EnableTargetSpineAngle(false);
            me.Character.EnableBottomLayer(false);
        }
        foreach (var enemy in Players.GetEnemyList().ToArray()) enemy.OnBattleEndCutSceneEnd();
        me?.OnBattleEndCutSceneEnd();
        BattleChatSingleton.NowBattleChat.OnBattleResult();
        EventManager.TriggerEvent(new RunEffectEvent(false));
    }

    /// <summary>Every rider who has that set of movements ready takes it.</summary>
    public void SetCutSceneAnimCont(AnimationControllerType contType)
    {
        var models = ModelManager.I;
        var riders = Enumerable.Range(0, models.GetHumanModelListCount).Select(models.GetHumanModelElementInList);
        foreach (var rider in riders.Append(models.MyCharacter))
            rider?.SkeletalSceneObject.OrNull()?.Get<AnimSwitch>().OrNull()?.SetCutSceneAnimData(contType);
    }

    /// <summary>Takes away what still plays or stands; the actors go home.</summary>
    public void StopCutScene()
    {
        foreach (var scene in scenes) scene.OrNull()?.Remove();
        scenes.Clear();
    }

    /// <summary>Beside the scenes of the others. Whoever has fallen no longer glows with rage, nor does the sky.</summary>
    private void Fall(TheBasePlayer enemy, Action onEnd)
    {
        if (enemy.Creature.OrNull() is TheMonster beaten) beaten.ChangePhaseColor(false, default);
        MapEngine.I.SkyBoxPhase.OrNull()?.Calm();
        enemy.OnBattleEndCutSceneStart();
        Play(CutSceneCast.Stage(enemy, Trigger.WinPve), enemy, Trigger.WinPve, onEnd);
    }

    /// <summary>After the last victory of the road comes what it was good for.</summary>
    private void EndRoad()
    {
        var film = RoadsEnd.Stage();
        if (!film)
        {
            Complete();
            return;
        }
        scenes.Add(film);
        film.PlayAnimation(() =>
        {
            // At the end of the frame it would be too late: its own camera would see once more, and its actors are gone.
            film.Owner.DestroyNow();
            RoadsEnd.KeepEvening();
            Complete();
        }, true, MapEngineAttach.None, CharacterSizeType.Dtype);
    }

    private void WinAgainst(TheBasePlayer rival)
    {
        SetCutSceneAnimCont(Cache.Room.randAnimContType);
        CameraUtil.ShowLetterBoxCameraView(true);
        rival.OnBattleEndCutSceneStart();
        StartCutScene(rival, Trigger.Win_Pvp_1, () =>
        {
            rival.Creature!.InActiceStirrupOnly();
            StartCutScene(rival, VersusEnding.LastShot, () =>
                StartCutScene(Players.MyPlayerCharacter!, VersusEnding.VictoryPose, Complete));
        });
    }

    /// <param name="rival">The rider whose triumph is shown, if any.</param>
    private void Lose(TheBasePlayer? rival)
    {
        foreach (var enemy in Players.GetEnemyList())
            if (enemy.Type <= TheBasePlayer.PlayerType.MONSTER_B)
                (enemy.Transform.LocalPosition, enemy.Transform.LocalRotation) = (Vec3.Zero, Quat.None);
        if (rival is null)
        {
            Complete();
            return;
        }
        CameraUtil.ShowLetterBoxCameraView(true);
        rival.OnBattleEndCutSceneStart();
        SetCutSceneAnimCont(VersusEnding.LoseSet);
        StartCutScene(rival, Trigger.Lose_Pvp_1, () =>
            StartCutScene(rival, VersusEnding.ByWinner(Trigger.Lose_Pvp_2_A, Trigger.Lose_Pvp_2_B, Trigger.Lose_Pvp_2_C), Complete));
    }

    private void Play(CutSceneSystem? scene, TheBasePlayer player, Trigger trigger, Action onEnd)
    {
        if (!scene)
        {
            player.OnBattleEndCutSceneEnd();
            onEnd();
            return;
        }
        scenes.RemoveAll(static gone => !gone);
        scenes.Add(scene);
        if (IsVersusScene) ChangeViewPortValue(scene.AllBelow<Camera>(), LetterBoxHeight);
        CutSceneCast.Play(scene, player, trigger, onEnd);
    }

    private void Complete()
    {
        var (finish, openResult) = (playEndingCallback, openResultUICallback);
        playEndingCallback = openResultUICallback = null;
        finish?.Invoke();
        openResult?.Invoke();
        OnFinishBattleEndCutScene();
    }
}
