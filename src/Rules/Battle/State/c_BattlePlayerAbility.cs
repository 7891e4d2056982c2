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

    /// <summary>What his level and build, and his weapon, give before gear and learning. It is told to nobody.</summary>
    public (int Attack, int Health, int Shield) BodyOriginal { get; private init; }
    public (int PullingTime, int ReloadTime, int StunTime) WeaponOriginal { get; private init; }

    /// <summary>The bare strength by changed rows. Without a row it stays as it was. Both records are that rider's then.</summary>
    public c_BattlePlayerAbility GetAbilityFromNewMeta(vt_Player player, l_Character? character, l_Weapon? weapon)
    {
        playerId = player.PlayerId;
        return new()
        {
            playerId = playerId,
            BodyOriginal = character?.BaseOf(player.BodyType) ?? BodyOriginal,
            WeaponOriginal = weapon is null ? WeaponOriginal : (weapon.PullingTime, weapon.ReloadTime, weapon.HorseHeadStunTime),
        };
    }
}
