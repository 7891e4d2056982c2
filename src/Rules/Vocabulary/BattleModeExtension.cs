namespace Rules;

public static class BattleModeExtension
{
    /// <summary>Two riders fight each other, in the arena or in a survival.</summary>
    public static bool IsVersus(this BattleMode mode) => mode is BattleMode.PvP or BattleMode.Survival;
}
