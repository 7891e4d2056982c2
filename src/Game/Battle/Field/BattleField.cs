namespace Game.Battle;

/// <summary>Where the sides of a battle stand: the player, and the opponent who moves around him.</summary>
public sealed partial class BattleField : ComponentSingleton<BattleField>
{
    /// <summary>The player's side, and the opponent's.</summary>
    public SceneObject Agent, EnemyAgent;
    /// <summary>The player looks on from above and aside.</summary>
    public bool IsThirdCamera;

    private EnemyMove? eMove;

    /// <summary>Carries the field along the map's way; none on a field that stands still.</summary>
    public SplineController? pathController { get; private set; }

    /// <summary>The opening plays.</summary>
    public bool cutScene { get; private set; }

    /// <summary>None on a field where the opponent stands still.</summary>
    public EnemyMove? EnemyMove => eMove ? eMove : eMove = EnemyAgent.OrNull()?.Below<EnemyMove>();

    /// <summary>The opponent is on his usual round.</summary>
    public bool IsDefaultMove => EnemyMove is var move && move && move.IsMoving;

    private EnemyApproach? Approach => EnemyAgent.Get<EnemyApproach>();

    /// <summary>The eyes of the player.</summary>
    public void AddAgent(Transform camera) => Place(camera, Agent);

    public void AddMonster(Transform monster) => Place(monster, EnemyAgent);

    /// <summary>One of a pack, where the field has one: all of it take their starting places anew.</summary>
    public void AddEnemyInGroup(Transform monster)
    {
        AddMonster(monster);
        if (EnemyAgent.Get<FlockingGroup>() is var pack && !pack) return;
        pack.AddToList(monster.Owner);
        monster.Owner.GetOrAdd<FlockingBehaviour>().FGroup = pack;
        pack.InitialArrangeMonster();
    }

    public void RemoveFromEnemyGroup(Transform monster) => EnemyAgent.Get<FlockingGroup>().OrNull()?.RemoveFromList(monster.Owner);

    /// <summary>A human. An opponent stays where he is in the world.</summary>
    public void AddPlayer(Transform player, bool isAlly)
    {
        if (isAlly) Place(player, MultiSlotHolder!);
        else player.MoveUnder(EnemyAgent.Transform, true);
    }

    public void SetCutScene(bool isPlaying) => cutScene = isPlaying;

    /// <summary>The usual round must rest while the opponent dashes: both move the same side.</summary>
    public void UseDefaultMoveRoutine(bool use)
    {
        if (use != IsDefaultMove) EnemyMove.OrNull()?.DoMoveCoroutine(use);
    }

    /// <param name="done">Called when the opponent has reached the player; never on a field without dashes.</param>
    public void StartApproachAttackSkill(Action? done) => Approach.OrNull()?.DoApproachCoroutine(true, done);

    /// <summary>The opponent stays where he has come to, and nobody is called.</summary>
    public void StopApproachAttackSkill() => Approach.OrNull()?.DoApproachCoroutine(false, null);

    /// <param name="done">Called when the opponent is back where his dash began.</param>
    public void ReturnAttackSkill(Action? done) => Approach.OrNull()?.DoReturnCoroutine(true, done);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy)
        {
            BattleLog.LogError("BattleField Already Exists. old:{0}, this:{1}", I.Owner.Name, Owner.Name);
            return;
        }
        startTime = Clock.Now;
        pathController = this.Below<SplineController>();
        foreach (var target in TutorialTarget) target.IsActive = false;
    }

    private static void Place(Transform placed, SceneObject side)
    {
        placed.MoveUnder(side.Transform, false);
        SceneObjectAllocator.InitializeTransform(placed, false);
    }
}
