using System.Runtime.CompilerServices;

namespace Rules;

public sealed partial class c_PlayerStatus : IStatBlock
{
    /// <summary>
    /// A character's strength, from its level row and build, its bow, what it wears and what it has learned. Everything is
    /// single precision in a fixed order: the server gets the same numbers.
    /// </summary>
    public static c_PlayerStatus CalculatePlayerStatus(
        List<vt_StatOption> statOptions, List<vt_PlayerItem> items, l_Character character, BodyType bodyType, l_Weapon weapon)
    {
        var status = new c_PlayerStatus { weapon = new(), vehicle = new() };
        var sums = new Sums(status);
        (sums.Base(StatOption.Attack), sums.Base(StatOption.Health), sums.Base(StatOption.Shield)) = character.BaseOf(bodyType);
        sums.Base(StatOption.PullingTime) = weapon.PullingTime;
        sums.Base(StatOption.ReloadTime) = weapon.ReloadTime;
        sums.Base(StatOption.StunTime) = weapon.HorseHeadStunTime;
        sums.SetAbilityData(statOptions, items);
        return status;
    }

    private static bool IsBase(StatOption type) => type is StatOption.Health or StatOption.Shield or StatOption.Attack
        or StatOption.StunTime or StatOption.PullingTime or StatOption.ReloadTime;

    /// <summary>The sums behind one calculation: whole base values, and bonuses in real units.</summary>
    private sealed class Sums(c_PlayerStatus status)
    {
        private const int Count = (int)StatOption.SkillEnhenceDecoy + 1;
        private readonly int[] bases = new int[Count];
        private readonly float[] bonuses = new float[Count];

        public ref int Base(StatOption type) => ref bases[(int)type];

        public void SetAbilityData(List<vt_StatOption> statOptions, List<vt_PlayerItem> items)
        {
            SetSumStatLevel(statOptions);
            SetItemBaseStatValue(items);
            foreach (var item in items) SumUpNormalValueByType(item.NormalOptionType, item.NormalOptionValue);
            foreach (var (stat, value) in l_SetItem.BonusesOf(items)) SumUpNormalValueByType(stat, value);
            SetNotPredefinableStatValue();
            SetPredefinableStatValue();
            GenerateMulipliedValues();
        }

        private void SetSumStatLevel(List<vt_StatOption> statOptions)
        {
            foreach (var learned in statOptions)
            {
                ref var level = ref status.StatLevel(learned.StatType);
                if (!Unsafe.IsNullRef(ref level)) level += learned.StatOptionLevel;
            }
        }

        /// <summary>Only the six stats with a final value do anything as an item's main stat.</summary>
        private void SetItemBaseStatValue(List<vt_PlayerItem> items)
        {
            foreach (var item in items)
                if (IsBase(item.BaseStatType)) Base(item.BaseStatType) += item.BaseStatValue;
        }

        private void SumUpNormalValueByType(StatOption type, int value)
        {
            if (type > StatOption.None && (int)type < Count)
                bonuses[(int)type] += value / StatOptionHelper.GetUnitValueByStatType(type);
        }

        /// <summary>
        /// The levels learned of one stat are added up and give the bonus of the level that this makes. What was never learned is not
        /// looked up: a bag asks for the strength with each of its weapons.
        /// </summary>
        private void SetNotPredefinableStatValue()
        {
            foreach (var row in l_StatType.List!)
            {
                var type = (StatOption)row.StatType;
                ref var level = ref status.StatLevel(type);
                if (Unsafe.IsNullRef(ref level) || level == 0) continue;
                if (l_StatOption.List.First((type, level), static (option, key) =>
                        option.StatType == key.type && option.StatOptionLevel == key.level) is { } learned)
                    SumUpNormalValueByType(type, learned.OptionValue);
            }
        }

        private void SetPredefinableStatValue()
        {
            status.CalcHealth = Raise(StatOption.Health, StatOption.HealthPer);
            status.CalcShield = Raise(StatOption.Shield, StatOption.ShieldPer);
            status.CalcAttack = Raise(StatOption.Attack, StatOption.AttackPer);
            status.CalcStunTime = Raise(StatOption.StunTime, StatOption.StunTimePer);
            status.CalcPullingTime = Shorten(StatOption.PullingTime, StatOption.PullingTimePer);
            status.CalcReloadTime = Shorten(StatOption.ReloadTime, StatOption.ReloadTimePer);
        }

        /// <summary>Stores every other bonus as a whole number in its stat's unit; halves go to the even one.</summary>
        private void GenerateMulipliedValues()
        {
            foreach (var row in l_StatType.List!)
            {
                var type = (StatOption)row.StatType;
                ref var value = ref status.StatValue(type);
                if (!Unsafe.IsNullRef(ref value))
                    value = Convert.ToInt32(bonuses[row.StatType] * StatOptionHelper.GetUnitValueByStatType(type));
            }
        }

        private int Raise(StatOption flat, StatOption rate) =>
            (int)(bonuses[(int)rate] * Base(flat) + (Base(flat) + (int)bonuses[(int)flat]));

        private int Shorten(StatOption flat, StatOption rate) =>
            (int)(Base(flat) - (int)bonuses[(int)flat] - bonuses[(int)rate] * Base(flat));
    }
}
