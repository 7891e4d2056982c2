namespace Game.Battle;

/// <summary>The flying paths of a battle's scene.</summary>
public sealed class ArrowFlyingPathHoming : Component
{
    /// <summary>One for each <see cref="BattleAttackerType"/>, in its order.</summary>
    public FlyingPathInfo[] flyingPathInfo = [];

    /// <summary>The path of one new arrow.</summary>
    public ArrowFlyingPath Begin(BattleAttackerType attackerType) => new(flyingPathInfo[(int)attackerType]);

    /// <summary>Stages say how fast arrows fly at monsters; below 1 they leave it to the game.</summary>
    public void SetSpeed(int baseSpeed, int addSpeed)
    {
        var (speed, bonus) = baseSpeed < 1 ? (50, 10) : (baseSpeed, addSpeed);
        for (var type = BattleAttackerType.PvEHumanToBtype; type <= BattleAttackerType.PvEHumanToDtype; type++)
            (flyingPathInfo[(int)type].BaseSpeed, flyingPathInfo[(int)type].AddUpSpeed) = (speed, bonus);
    }
}
