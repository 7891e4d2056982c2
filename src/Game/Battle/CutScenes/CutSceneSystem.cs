namespace Game.Battle;

/// <summary>
/// Plays a cut scene: it borrows actors of the battle for its places, and lasts as long as one of its own clips plays. The scenes of
/// the stages stand in content/templates/character/cutscenes.templates.
/// </summary>
public sealed class CutSceneSystem : Component
{
    public CutSceneDummyData[] dummy = [];
    /// <summary>The player's eyes and the map are off meanwhile.</summary>
    public bool offAllCamera;
    /// <summary>Its last picture stays, actors included, until its owner calls <see cref="EndDestroy"/>.</summary>
    public bool whenEndNotDeactive;
    /// <summary>They begin with it, but do not hold it open.</summary>
    public ClipPlayer[] playAnimations = [];
    public CutSceneRevertType revertType;

    private readonly List<(StateAnimator Animator, string Trigger)> actorAnimator = [];
    private readonly List<BorrowedActor> attachedTransform = [];
    private ClipPlayer[]? cutsceneanims;
    /// <summary>They go by real time, so each of them has to be told that the window is away.</summary>
    private Tween[]? resting;
    private Action? OnEndCutScene;
    private bool needAutoDestroy, isStart;

    public bool IsEndNotDeactive => whenEndNotDeactive;

    /// <summary>Actors are attached before.</summary>
    /// <param name="onEndCutScene">Called before this returns when there is nothing to play.</param>
    /// <param name="attachPoint">With <paramref name="monsterType"/>: where on the map it takes place.</param>
    public void PlayAnimation(Action? onEndCutScene, bool needAutoDestroy, MapEngineAttach attachPoint, CharacterSizeType monsterType)
    {
        (OnEndCutScene, this.needAutoDestroy, isStart) = (onEndCutScene, needAutoDestroy, true);
        if (cutsceneanims is null) SetCutSceneAni();
        foreach (var place in dummy)
            if (place.dummyType == CutSceneDummyType.MainCamera) Attach(MainCamera.I.Transform, place.dummyType);
            else if (place.dummyType == CutSceneDummyType.ThisCutScene && place.dummy.Above<CutSceneSystem>() != this)
                Attach(Transform, place.dummyType);

        var isSkipped = CutSceneManager.I.SkipsBattleScenes;
        foreach (var player in Players)
        {
            player.Play();
            // This frame's movements may have been made already.
            if (player.Clips is [var clip, ..]) player.SampleAt(clip.Name, isSkipped ? clip.Length : 0);
            if (isSkipped) player.Stop();
        }
        foreach (var (animator, trigger) in actorAnimator) animator.SetTrigger(Names.Hash(trigger));
        if (MapEngine.ExistInstance())
        {
            if (offAllCamera) MapEngine.I.ActivateAllCamera(false);
            if (MapEngine.I.GetCutScenePoint(attachPoint, monsterType) is var point && point) Transform.MoveUnder(point, false);
        }
        if (isSkipped || cutsceneanims!.Length == 0) End();
        else if (Window.IsAway) OnPaused(true);
    }

    /// <returns>False when the scene has no such place: the actor is hidden until he is given back.</returns>
    public bool Attach(Transform tr, CutSceneDummyType dummyType)
    {
        var place = Array.Find(dummy, place => place.dummyType == dummyType);
        var actor = tr.Owner.GetOrAdd<BorrowedActor>();
        actor.Lend(this, place?.dummy);
        attachedTransform.Add(actor);
        if (place?.GetAnimatorTrigger() is { Length: > 0 } trigger)
            actorAnimator.AddRange(tr.AllBelow<StateAnimator>().Select(animator => (animator, trigger)));
        return place is not null;
    }

    public void End()
    {
        if (!isStart) return;
        isStart = false;
        GoOn();
        actorAnimator.Clear();
        var goes = needAutoDestroy && !whenEndNotDeactive;
        if (revertType == CutSceneRevertType.InactiveAll)
            foreach (var actor in attachedTransform) actor.OrNull()?.Owner.IsActive = false;
        if (revertType == CutSceneRevertType.PrevStateRevert && !whenEndNotDeactive) DetachAll();
        // Whoever stayed below it would be destroyed with it.
        else if (goes) ReturnActors(staysAsHeIs: true);
        if (!whenEndNotDeactive && !needAutoDestroy) Owner.IsActive = false;
        if (offAllCamera && MapEngine.ExistInstance()) MapEngine.I.ActivateAllCamera(true);
        OnEndCutScene?.Invoke();
        if (goes && this) Owner.Destroy();
    }

    public void EndDestroy() => DetachAll();

    public void DetachAll() => ReturnActors(staysAsHeIs: false);

    /// <summary>Takes it away, playing or not, without telling whoever waits for its end. The actors go home.</summary>
    public void Remove()
    {
        OnEndCutScene = null;
        End();
        if (!this) return;
        EndDestroy();
        Owner.Destroy();
    }

    /// <summary>Before actors are attached: clips of their own would hold the scene open.</summary>
    public void SetCutSceneAni() => cutsceneanims = this.AllBelow<ClipPlayer>();

    public void Pause() => SetSpeed(0);
    public void Resume() => SetSpeed(1);

    /// <summary>Told by a clip: the picture opens for the result.</summary>
    public void Event_BattleEnding() => BattleEndCutSceneManager.I.BattleEndingStart();

    /// <summary>Told by a clip: whoever stands on a place goes on to another movement.</summary>
    /// <param name="cue">The kind of place and the trigger: "Me/StopRun".</param>
    public void Cue(string cue)
    {
        var words = cue.Split('/');
        var kind = Enum.Parse<CutSceneDummyType>(words[0]);
        var place = Array.Find(dummy, place => place.dummyType == kind);
        foreach (var animator in place?.dummy.AllBelow<StateAnimator>() ?? []) animator.SetTrigger(Names.Hash(words[1]));
    }

    protected override void OnFrame()
    {
        if (isStart && !Array.Exists(cutsceneanims!, static player => player && player.IsPlaying())) End();
    }

    /// <summary>Like the fight itself, it waits for a lone player who has put the window away.</summary>
    protected override void OnPaused(bool away)
    {
        if (!away) GoOn();
        else if (isStart && resting is null && Cache.Room.MyMatchType == MatchType.PvE)
        {
            Clock.Scale = 0;
            resting = [.. Scenes.All<Tween>().Where(tween => tween.IsOn)];
            foreach (var tween in resting) tween.IsOn = false;
        }
    }

    private void GoOn()
    {
        if (resting is null) return;
        Clock.Scale = 1;
        foreach (var tween in resting)
            if (tween) tween.IsOn = true;
        resting = null;
    }

    private IEnumerable<ClipPlayer> Players => (cutsceneanims ?? []).Concat(playAnimations).Where(player => player);

    private void SetSpeed(float speed)
    {
        foreach (var clip in Players.SelectMany(player => player.Clips)) clip.Speed = speed;
        foreach (var effect in this.AllBelow<Particles>()) effect.Speed = speed;
    }

    private void ReturnActors(bool staysAsHeIs)
    {
        foreach (var actor in attachedTransform) actor.OrNull()?.Return(this, staysAsHeIs);
        attachedTransform.Clear();
    }
}
