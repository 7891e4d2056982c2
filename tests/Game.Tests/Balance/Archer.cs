using System.Text.Json;

namespace Game.Tests.Balance;

/// <summary>A rider on the way through the chapters, with what he wears, owns and has learned.</summary>
internal sealed class Archer
{
    public const long Id = 1;

    /// <summary>What most players spend their first points on, one level of each in turn.</summary>
    private static readonly StatOption[] Favourites = [StatOption.AttackPer, StatOption.HealthPer, StatOption.MobAttackPer, StatOption.ShieldPer];

    private readonly vt_Player player = new() { Level = 1 };
    private readonly Dictionary<EquipSlotType, l_Item> worn = [];
    private readonly List<vt_StatOption> learned;
    private readonly BodyType body;

    /// <param name="beginner">The part of beginner.json that says what a new rider gets.</param>
    public Archer(BodyType body, JsonElement beginner)
    {
        this.body = body;
        foreach (var item in beginner.GetProperty("Worn").EnumerateArray().Select(id => l_Item.Find(id.GetInt32())!))
            if (item.BodyType.HasFlag(body)) Wear(item);
        learned = beginner.GetProperty("Skills").EnumerateObject()
            .Select((skill, slot) => new vt_StatOption { StatType = Enum.Parse<StatOption>(skill.Name), StatOptionLevel = skill.Value.GetInt32(), Equipped = slot + 1 })
            .ToList();
    }

    public int Level => player.Level;

    public l_Weapon Weapon => l_Weapon.Find(worn[EquipSlotType.Weapon].Id)!;

    /// <summary>Rewards the first clear of a stage. Answers whether the rider now wears something better.</summary>
    public bool Earn(l_Stage stage, bool wears = true)
    {
        vt_Player.ProcessForExp(player, stage.Exp);
        Learn();
        var (found, slot) = (l_Item.Find(stage.Reward)!, l_Item.GetEquipSlotType(l_Item.Find(stage.Reward)));
        if (!wears || worn.TryGetValue(slot, out var old) && old.Rank >= found.Rank) return false;
        Wear(found);
        return true;
    }

    public void Wear(l_Item item) => worn[l_Item.GetEquipSlotType(item)] = item;

    /// <summary>The rider's rows for a battle.</summary>
    public void Join(RoomCache room)
    {
        var strength = c_PlayerStatus.CalculatePlayerStatus(learned, worn.Values.Select(Owned).ToList(), l_Character.Find(Level)!, body, Weapon);
        room.BattlePlayerList!.Add(new() { playerId = Id, teamId = 1, bodyType = body });
        room.BattlePlayerAbilityList!.Add(new(Id, strength));
        room.BattlePlayerStatusList!.Add(new() { playerId = Id, health = strength.CalcHealth, shield = strength.CalcShield });
        room.BattlePlayerWeaponList!.Add(new()
        {
            playerId = Id, weaponCategory = Weapon.SubCategory, MaxMag = Weapon.MaxMAG, PullingTime = strength.CalcPullingTime, ReloadTime = strength.CalcReloadTime,
            HeadDmgIncPercent = Weapon.HeadDmgIncPercent, BodyDmgIncPercent = Weapon.BodyDmgIncPercent,
            BaseOptionValueMax = Weapon.BaseOptionValueMax, RandomDmgRate = Weapon.RadomDmgRate, WeakDmgIncPercent1 = Weapon.WeakDmgIncPercent1,
            WeakDmgIncPercent2 = Weapon.WeakDmgIncPercent2, WeakDmgIncPercent3 = Weapon.WeakDmgIncPercent3,
            WeakDmgIncPercent4 = Weapon.WeakDmgIncPercent4, WeakDmgIncPercent5 = Weapon.WeakDmgIncPercent5,
        });
        room.BattlePlayerSkillList!.Add(new(Id, 20002, 0));
        foreach (var skill in learned.Where(skill => skill.Equipped > 0))
        {
            var arrow = l_StatOptionGroup.List.Find(group => group.StatType == (int)skill.StatType)!.SkillId;
            room.BattlePlayerSkillList.Add(new(arrow, skill.Equipped, learned) { playerId = Id });
            if (c_BattlePlayerBuff.CreateWith(Id, arrow, learned) is { } buff) room.BattlePlayerBuffList!.Add(buff);
        }
    }

    /// <summary>A piece with middling rolls.</summary>
    private static vt_PlayerItem Owned(l_Item row) => new()
    {
        ItemId = row.Id, BaseStatType = row.BaseOptionType, BaseStatValue = (row.BaseOptionValueMin + row.BaseOptionValueMax) / 2,
        NormalOptionType = row.NormalOptionType, NormalOptionValue = (row.NormalOptionValueMin + row.NormalOptionValueMax) / 2,
    };

    private void Learn()
    {
        var points = l_SystemVariable.GetData<int>(SystemVariable.CharacterBaseStatPoint) + l_Character.List.Where(row => row.Level <= Level).Sum(row => row.GiveStatPoint);
        learned.RemoveAll(skill => Favourites.Contains(skill.StatType));
        for (var turn = 0; turn < 5 * Favourites.Length; turn++)
        {
            var (stat, level) = (Favourites[turn % Favourites.Length], turn / Favourites.Length + 1);
            var step = l_StatOption.List.Find(row => row.StatType == stat && row.StatOptionLevel == level)!;
            if (step.NeedCharecterLevel > Level || (points -= step.NeedSp) < 0) return;
            learned.RemoveAll(skill => skill.StatType == stat);
            learned.Add(new() { StatType = stat, StatOptionLevel = level });
        }
    }
}
