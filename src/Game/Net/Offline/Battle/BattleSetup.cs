namespace Game.Net;

/// <summary>The rows with which a battle begins, made from characters and tables as a battle server would make them.</summary>
public sealed partial class BattleSetup
{
    private const int FirstItemSlot = 3, LeagueShieldSlot = 5;

    private readonly List<c_BattlePlayer> players = [];
    private readonly List<c_BattlePlayerAbility> abilities = [];
    private readonly List<c_BattlePlayerStatus> states = [];
    private readonly List<c_BattlePlayerSkill> skills = [];
    private readonly List<c_BattlePlayerBuff> buffs = [];
    private readonly List<c_BattlePlayerItem> items = [];
    private readonly List<c_BattlePlayerWeapon> weapons = [];
    private readonly List<c_BattlePlayerVehicle> vehicles = [];
    private readonly List<c_BattlePlayerParts> parts = [];
    private readonly List<c_BattlePlayerSpecialOption> options = [];
    private readonly List<vv_Accuracy> accuracy = [];

    /// <summary>The stage or the raid; 0 for a match between players.</summary>
    public int ModeId { get; init; }

    /// <summary>The arrow skill that a learned stat belongs to, or 0.</summary>
    public static int ArrowOf(StatOption stat) =>
        l_StatOptionGroup.List.Find(row => row.StatType == (int)stat && row.UseEquipBtn == 1) is { } row
            && l_Skill.Find(row.SkillId) is { IsArrow: 1 }
            ? row.SkillId
            : 0;

    public static l_Weapon WeaponOf(OfflineCharacter character) =>
        l_Weapon.Find(Carried(character, character.Costume.Weapon, EquipSlotType.Weapon))
        ?? throw Refusal.Of(ContentsErrorCode.CantFindItemFromCostume);

    /// <param name="consumables">Battle items that the character takes along.</param>
    public void Add(OfflineCharacter character, int team, IReadOnlyList<int> consumables, bool isLeague, int firstItemSlot = FirstItemSlot)
    {
        var (id, player) = (character.Player.PlayerId, character.Player);
        var worn = vt_PlayerItem.GetEquippedItemList(character.Costume, character.Items);
        var weapon = WeaponOf(character);
        var mount = l_Vehicle.Find(Carried(character, character.Costume.Vehicle, EquipSlotType.Vehicle))
            ?? throw Refusal.Of(ContentsErrorCode.CantFindItemFromCostume);
        var strength = c_PlayerStatus.CalculatePlayerStatus(character.Skills, worn, l_Character.Find(player.Level)!,
            player.BodyType, weapon);

        players.Add(new()
        {
            accountId = player.AccountId, playerId = id, teamId = team, playerName = player.PlayerName, playerLevel = player.Level,
            bodyType = player.BodyType, areanRank = player.ArenaRank, areanPoint = character.ArenaPoint, profile = character.Profile,
        });
        abilities.Add(new(id, strength));
        weapons.Add(Gear(id, weapon, strength));
        vehicles.Add(Gear(id, mount));
        var state = new c_BattlePlayerStatus
        {
            playerId = id, health = strength.CalcHealth, shield = strength.CalcShield, acceleration = mount.Acceleration,
            vehiclePatternId = mount.VehiclePatternId, nogroggyCount = strength.NogroggyCount,
        };
        BattleRule.UpdateBuffOptions([], weapons[^1], vehicles[^1], state);
        states.Add(state);
        options.AddRange(worn.SelectMany(item => item.getSpecialOptions()).Select(option => new c_BattlePlayerSpecialOption(id, option)));

        AddSkill(SkillIds.PlainArrow, 0);
        foreach (var skill in character.Skills.Where(skill => skill.Equipped > 0)) AddSkill(ArrowOf(skill.StatType), skill.Equipped);
        for (var i = 0; i < consumables.Count; i++) AddItem(consumables[i], firstItemSlot + i);
        if (isLeague) AddSkill(SkillIds.LeagueShield, LeagueShieldSlot);

        bool AddSkill(int skillId, int slot)
        {
            if (l_Skill.Find(skillId) is null) return false;
            skills.Add(new(skillId, slot, character.Skills) { playerId = id });
            if (c_BattlePlayerBuff.CreateWith(id, skillId, character.Skills) is { } buff) buffs.Add(buff);
            return true;
        }

        void AddItem(int itemId, int slot)
        {
            var uses = character.Items.Where(owned => owned.ItemId == itemId).Sum(owned => owned.Count);
            if (uses == 0 || l_Item.Find(itemId) is not { } item || !AddSkill(item.SkillId1, slot)) return;
            skills[^1].skillCount = skills[^1].maxSkillCount = uses;
            items.Add(new() { playerId = id, slotId = slot, itemId = itemId, count = uses, skillId = item.SkillId1 });
        }
    }

    /// <summary>The opponent of a duel, whom a script plays.</summary>
    public void AddBot(OfflineCharacter bot, int team, OfflineContent.Opponent prepared, long targetId)
    {
        AddScripted(bot, team, prepared, isLeague: true);
        // How well he shoots stands with the player whom he shoots at; the script adds 100 to it.
        AddAccuracy(new()
        {
            PlayerId = targetId, TotalPer = prepared.Accuracy - 100, HeadShotPer = prepared.Hits[0], BodyShotPer = prepared.Hits[1],
            HorseHeadShotPer = prepared.Hits[2], HorseBodyShotPer = prepared.Hits[3], WeakPointShotPer = prepared.Hits[4],
        });
    }

    public void Add(l_Monster monster)
    {
        var player = new c_BattlePlayer(monster);
        players.Add(player);
        abilities.Add(
            new() { playerId = player.playerId, CalcHealth = monster.MaxHP, CalcAttack = (monster.MinDamage + monster.MaxDamage) / 2 });
        states.Add(new(monster) { playerId = player.playerId });
        weapons.Add(Gear(player.playerId, monster));
        for (var slot = 1; slot <= monster.CancelParts.Count; slot++)
        {
            var skillId = monster.CancelParts[slot - 1].skill;
            if (l_Skill.Find(skillId) is null) continue;
            skills.Add(new(player.playerId, skillId, slot));
            if (c_BattlePlayerBuff.CreateWith(player.playerId, skillId, []) is { } buff) buffs.Add(buff);
        }

        for (var i = 0; i < monster.NormalParts.Count; i++)
        {
            if (monster.NormalParts[i] is not { partsHP: > 0 } part) continue;
            parts.Add(new()
            {
                playerId = player.playerId, hitType = HitType.DestroyParts, hitPoint = HitPoint.DestroyParts1 + (byte)i, partsIndex = i + 1,
                addDamagePercent = part.addDamage, iniPartsHP = part.partsHP, curPartsHP = part.partsHP,
            });
        }
    }

    /// <summary>How well others shoot at a player.</summary>
    public void AddAccuracy(vv_Accuracy row) => accuracy.Add(row);

    public BattlePVESingleStartData ForStage(long battleId, l_Stage stage, int weakPoint) => new()
    {
        BattleId = battleId, ChapterId = stage.ChapterId, StageId = stage.Id, WeakPoint = weakPoint, BattlePlayerList = players,
        BattlePlayerAbilityList = abilities, BattlePlayerStatusList = states, BattlePlayerSkillList = skills, BattlePlayerBuffList = buffs,
        BattlePlayerItemList = items, BattlePlayerWeaponList = weapons, BattlePlayerVehicleList = vehicles,
        BattleBreakablePartsList = parts, BattleSystemVariable = Settings(), BattlePlayerSpecialOptionList = options,
    };

    public BattleJoinResult ForRoom() => new()
    {
        ModeId = ModeId, BattlePlayerList = players, BattlePlayerAbilityList = abilities, BattlePlayerStatusList = states,
        BattlePlayerSkillList = skills, BattlePlayerBuffList = buffs, BattlePlayerItemList = items, BattlePlayerWeaponList = weapons,
        BattlePlayerVehicleList = vehicles, BattleBreakablePartsList = parts, BattleMultiSlotList = places,
        BattleSystemVariable = Settings(), RandomPveWeakPoint = partyWeakPoint,
        BattlePlayerAccuracyList = accuracy, BattlePlayerSpecialOptionList = options,
        BattlePlayerPvpWeakPoint = players.ConvertAll(player =>
            new c_BattlePlayerPvpWeakPoint { PlayerId = player.playerId, Index = 1, HitPoint = HitPoint.PvpWeak }),
    };

    /// <summary>His script looks for items in the slots of the skill arrows: his bag fills those that are free.</summary>
    private void AddScripted(OfflineCharacter bot, int team, OfflineContent.Opponent prepared, bool isLeague) =>
        Add(bot, team, [.. prepared.Bag.Keys], isLeague, bot.Skills.Count(static skill => skill.Equipped > 0) + 1);

    private static c_BattleSystemVariable Settings() => new()
    {
        CharacterWeakComboPerDamage1 = l_SystemVariable.GetData(SystemVariable.CharacterWeakComboPerDamage1, 0),
        CharacterWeakComboPerDamage2 = l_SystemVariable.GetData(SystemVariable.CharacterWeakComboPerDamage2, 0),
        CharacterWeakComboPerDamage3 = l_SystemVariable.GetData(SystemVariable.CharacterWeakComboPerDamage3, 0),
        CharacterWeakComboPerDamage4 = l_SystemVariable.GetData(SystemVariable.CharacterWeakComboPerDamage4, 0),
    };

    /// <summary>Who has taken off his bow or his mount gets the plain one of his build, as his figure shows.</summary>
    private static int Carried(OfflineCharacter character, long uiid, EquipSlotType slot) =>
        character.Items.Find(item => item.ItemUiid == uiid)?.ItemId ?? l_Equip.GetBaseLookItemId(character.Player.BodyType, slot);
}
