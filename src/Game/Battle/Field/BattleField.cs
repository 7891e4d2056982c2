/// <summary>Where the sides of a battle stand: the player, and the opponent who moves around him.</summary>
public sealed class BattleField : ComponentSingleton<BattleField>
{
    /// <summary>The player's side, and the opponent's.</summary>
    public SceneObject Agent, EnemyAgent;

    private EnemyMove eMove;

    /// <summary>None on a field where the opponent stands still.</summary>
    public EnemyMove? EnemyMove => eMove ? eMove : eMove = EnemyAgent.Below<EnemyMove>()!;

    /// <summary>The eyes of the player.</summary>
    public void AddAgent(Transform camera) => Place(camera, Agent);

    public void AddMonster(Transform monster) => Place(monster, EnemyAgent);

    private static void Place(Transform placed, SceneObject side)
    {
        placed.Parent = side.Transform;
        SceneObjectAllocator.InitializeTransform(placed, false);
    }
}
