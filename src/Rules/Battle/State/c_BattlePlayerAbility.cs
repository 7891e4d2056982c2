using System.Runtime.CompilerServices;

namespace Rules;

public sealed partial class c_BattlePlayerAbility : IStatBlock
{
    public c_BattlePlayerAbility()
    {
    }

    /// <summary>Takes a player's strength into a battle that no server prepares.</summary>
    public c_BattlePlayerAbility(long playerId, c_PlayerStatus status)
    {
        this.playerId = playerId;
        CalcHealth = status.CalcHealth;
        CalcShield = status.CalcShield;
        CalcAttack = status.CalcAttack;
        CalcStunTime = status.CalcStunTime;
        CalcPullingTime = status.CalcPullingTime;
        CalcReloadTime = status.CalcReloadTime;
        foreach (var type in Enum.GetValues<StatOption>())
        {
            ref var value = ref StatValue(type);
            if (!Unsafe.IsNullRef(ref value)) value = status.StatValue(type);
            ref var level = ref StatLevel(type);
            if (!Unsafe.IsNullRef(ref level)) level = status.StatLevel(type);
        }
    }
}
