namespace Rules;

public sealed partial class l_Character
{
    public int GetAttack(BodyType body) => Select(body, StandardAttack, HeavyAttack, SlimAttack);

    public int GetHealth(BodyType body) => Select(body, StandardMaxHp, HeavyMaxHp, SlimMaxHp);

    public int GetShield(BodyType body) => Select(body, StandardMaxShield, HeavyMaxShield, SlimMaxShield);

    /// <summary>What a level gives before gear and learning; nothing to a body of no build.</summary>
    public (int Attack, int Health, int Shield) BaseOf(BodyType body) => body is BodyType.Normal or BodyType.Big or BodyType.Small
        ? (GetAttack(body), GetHealth(body), GetShield(body))
        : default;

    public static int GetNeedExp(int level) => Find(level)?.NeedExp ?? 0;

    /// <summary>How far a rider is on the way to the next level. The last level is always full.</summary>
    public static float ExpShare(int level, float experience) => Find(level + 1) is null ? 1 : experience / GetNeedExp(level);

    /// <summary>Whether the acquired experience lifts a character to the next level. The highest level is the end.</summary>
    public static bool IsLevelUp(int level, int currentExp, int acquiredExp)
    {
        if (level == List.Max(row => row.Level)) return false;
        var row = Find(level) ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.UndefinedException };
        return currentExp + acquiredExp >= row.NeedExp;
    }

    private static int Select(BodyType body, int standard, int heavy, int slim) => body switch
    {
        BodyType.Normal => standard,
        BodyType.Big => heavy,
        BodyType.Small => slim,
        _ => throw new ArgumentException($"Invaild BodyType:{body}"),
    };
}
