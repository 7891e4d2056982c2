/*
 * Maps a stage monster's kind to its battle mode; BigBoss and unnamed values give DType.
 */
namespace Rules;

public static class ModeMonsterTypeHelper
{
    public static BattleMode ToBattleMode(this ModeMonsterType type) => type switch
    {
        ModeMonsterType.Monster => BattleMode.BType,
        ModeMonsterType.MiddleBoss => BattleMode.CType,
        _ => BattleMode.DType,
    };
}
