/// <summary>Where the sides of a battle stand.</summary>
public sealed class BattleField : ComponentSingleton<BattleField>
{
    /// <summary>The player's side, and the opponent's.</summary>
    public SceneObject Agent, EnemyAgent;

    public EnemyMove? EnemyMove => throw new NotImplementedException();

    public void AddMonster(Transform monster) => throw new NotImplementedException();
}
