namespace Rules;

/// <summary>
/// The formulas of a battle. They hold no state and must give the server's numbers bit for bit: single precision, one step
/// after the other as written, truncated towards zero. Rearranging a sum changes battles.
/// </summary>
public static partial class BattleRule
{
    /// <summary>Rates are stored per 100,000.</summary>
    private const float Rate = 0.00001f;

    /// <param name="ActualDamage">Negative when it heals.</param>
    /// <param name="HealthOnlyDamage">Reaches health past the shield.</param>
    /// <param name="castingRate">How far the bow was drawn, 0 to 100.</param>
    public readonly record struct CalcDamageResult(int ActualDamage, int HealthOnlyDamage, bool isFullShot, int castingRate);

    /// <summary>What a hit took, and in the "real" fields what it was aimed to take.</summary>
    public struct ApplyDamageResult
    {
        public int healthDamage;
        public int shieldDamage;
        public int realShieldDamage;
        public int realhealthDamage;
        public bool isShieldBreak;
        public bool isDead;
    }
}
