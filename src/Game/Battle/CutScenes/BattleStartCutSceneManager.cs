namespace Game.Battle;

/// <summary>The opening of a battle: the player's side rides in where it has an entrance, then every enemy makes his.</summary>
public sealed class BattleStartCutSceneManager : Singleton<BattleStartCutSceneManager>
{
    private readonly List<CutSceneSystem> entrances = [];
    private Action? playAllOpeningEndCallback;
    private ClearedMonsterGroup? clearedMonsterGroup;

    public event Action? OnPlayOpening, OnStopOpening;

    /// <summary>Of a battle against monsters.</summary>
    public bool IsPlayingOpening { get; private set; }

    private static PlayerManager Players => PlayerManager.I;

    public void PlayPveOpening(Action playAllOpeningEndCallback)
    {
        clearedMonsterGroup = Scenes.Tagged("ClearedMonsters").FirstOrDefault().OrNull()?.Get<ClearedMonsterGroup>();
        clearedMonsterGroup.OrNull()?.StartCutScene();
        (this.playAllOpeningEndCallback, IsPlayingOpening) = (playAllOpeningEndCallback, true);
        OnPlayOpening?.Invoke();
        BattleChatSingleton.NowBattleChat.OnBattleStartCutSceneStart();
        BattleField.I.SetCutScene(true);
        BattleUIManager.I.TurnOffUI();
        OpeningGoals.Show();
        Players.RepPlayer!.OnBattleStartCutSceneStart();
        GamePause.I.DisablePauseButton();
        if (MapEngine.I.StartBossPoint is var mark && mark)
            foreach (var enemy in Players.GetEnemyList())
                (enemy.Transform.Position, enemy.Transform.Rotation) = (mark.Position, mark.Rotation);
        if (Cache.Status.CurrentBattleMode == BattleMode.DType) PlayPartyEntrance();
        else PlayNext_EnemyOpening();
    }

    public void PlayPvpOpening(Action playAllOpeningEndCallback)
    {
        this.playAllOpeningEndCallback = playAllOpeningEndCallback;
        Clock.Scale = 1;
        BattleUIManager.I.TurnOffUI();
        // Nobody is awaited while the film plays: the banner "Ready" says so afterwards.
        BattleUIManager.BaseScene.ReadyFightUI.OrNull()?.StopSetReadyStateImpl();
        BattleUIManager.BaseScene.ReadyFightUI.OrNull()?.ShowWaitPlayerUI(false);
        var me = Players.MyPlayerCharacter!;
        me.SetActive(true);
        BattleChatSingleton.NowBattleChat.OnBattleStartCutSceneStart();
        me.OnBattleStartCutSceneStart();
        StartCutScene(me, CutSceneAniTrigger.Start, PlayNext_EnemyOpening);
    }

    public void PlayNext_EnemyOpening()
    {
        SetActiveStateCutSceneObject(false);
        MainCamera.I.Owner.IsActive = true;
        Players.RepPlayer!.SetActive(true);
        Players.MyPlayerCharacter?.SetActive(false);
        CutSceneCast.ForAllEnemies((enemy, onEnd) =>
        {
            enemy.OnBattleStartCutSceneStart();
            StartCutScene(enemy, CutSceneAniTrigger.Start, onEnd);
        }, FinalizeBattleStartCutScene);
        BattleField.I.UpdatePlayerPositionBySlotIndex();
    }

    /// <param name="onEndCutSceneCallback">At once for an actor without such a scene.</param>
    public void StartCutScene(TheBasePlayer player, CutSceneAniTrigger trigger, Action onEndCutSceneCallback)
    {
        entrances.RemoveAll(static scene => !scene);
        if (CutSceneCast.Stage(player, trigger) is var scene && scene)
        {
            entrances.Add(scene);
            CutSceneCast.Play(scene, player, trigger, onEndCutSceneCallback);
        }
        else onEndCutSceneCallback();
    }

    public void FinalizeBattleStartCutScene()
    {
        clearedMonsterGroup.OrNull()?.EndCutScene();
        (var callback, playAllOpeningEndCallback) = (playAllOpeningEndCallback, null);
        callback?.Invoke();
        IsPlayingOpening = false;
        OnStopOpening?.Invoke();
        BattleField.I.SetCutScene(false);
        foreach (var actor in Players.GetEnemyList().Concat(Players.GetAllyList()))
        {
            actor.OnBattleStartCutSceneEnd();
            actor.Creature!.TriggerBattleIdle();
        }
        Players.MyPlayerCharacter?.OnBattleStartCutSceneEnd();
        Players.RepPlayer!.OnBattleStartCutSceneEnd();
        BattleChatSingleton.NowBattleChat.OnBattleStartCutSceneEnd();
        MapEngine.I.ActivateAllCamera(true);
        if (BattleTutorial.I.TutorialStart) BattleTutorial.I.CreateTutorialPanel(BattleUIManager.BaseScene.HUD);
        else if (Cache.Status.IsPVEEctype) BattleTutorial.I.CreateTutorialEctypePanel(BattleUIManager.BaseScene.HUD);
        else FightHints.ShowIfNew(BattleUIManager.BaseScene.HUD);
    }

    /// <summary>Shows what the map has for cut scenes only, and hides what would be in their way; or the other way round.</summary>
    public static void SetActiveStateCutSceneObject(bool active)
    {
        foreach (var thing in MapEngine.I.CutSceneDisable) thing.OrNull()?.Owner.IsActive = !active;
        foreach (var thing in MapEngine.I.CutSceneEnable) thing.OrNull()?.Owner.IsActive = active;
    }

    /// <summary>Takes away entrances that still stand.</summary>
    public void StopCutScene()
    {
        foreach (var scene in entrances) scene.OrNull()?.Remove();
        entrances.Clear();
    }

    /// <summary>The party rides up to a giant.</summary>
    private void PlayPartyEntrance()
    {
        var scene = SceneObjectAllocator.AllocatePool("PvE_Boss_BattleStart", SystemResourcePath.CharacterAssetBundle, null)!
            .Require<CutSceneSystem>();
        scene.Transform.MoveUnder(MoveField.I.Transform, false);
        scene.SetCutSceneAni();
        Players.MyPlayerCharacter!.SetActive(true);
        CutSceneCast.AttachParty(scene);
        foreach (var rider in Players.GetAllyList().Append(Players.MyPlayerCharacter))
        {
            rider.Creature!.MySkeletalModel?.SetBattleAnimation();
            rider.Creature.TriggerBossStart();
            rider.OnBattleStartCutSceneStart();
        }
        scene.PlayAnimation(() =>
        {
            scene.Remove();
            PlayNext_EnemyOpening();
        }, false, MapEngineAttach.None, CharacterSizeType.None);
    }
}
