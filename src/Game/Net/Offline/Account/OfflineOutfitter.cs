namespace Game.Net;

/// <summary>Makes characters by the rules for new ones and dresses them.</summary>
public static class OfflineOutfitter
{
    public const int SkillSlots = 2;

    public static OfflineCharacter Make(long playerId, long accountId, string name, BodyType body, OfflineContent.Outfit outfit,
        Func<long> nextId)
    {
        var player = vt_Player.CreatePlayer(accountId, name, body);
        player.PlayerId = playerId;
        player.ArenaRank = player.TopArenaRank = player.TotalSkillPages = 1;
        player.ProfileImage = l_CharacterProfile.List.Find(row => row.BodyType == body)?.Id ?? 0;
        player.Inventory = l_InvenTabSize.GetInventorySize(0);
        player.GoldenArrow = l_SystemVariable.GetData(SystemVariable.GoldenArrowMax, 0);

        var worn = outfit.Worn.Where(id => Gear.Fits(id, body)).Select(id => Item(id, 1)).ToList();
        // No tab lists what is worn, so it must not mark one.
        foreach (var item in worn) item.IsNew = false;
        return new()
        {
            Player = player,
            Costumes = [vt_PlayerCostume.CreatePlayerCostume(playerId, worn)],
            Items = [.. worn, .. outfit.Bag.Where(entry => Gear.Fits(entry.Key, body)).SelectMany(Pack)],
            SkillPages = [Learn(outfit.Skills)],
            ArenaPoint = 1001,
            Day = Clock.Local.Date,
        };

        // Each piece of gear grows by itself.
        IEnumerable<vt_PlayerItem> Pack(KeyValuePair<int, int> entry) => Gear.Is(l_Item.Find(entry.Key)!)
            ? Enumerable.Range(0, entry.Value).Select(_ => Item(entry.Key, 1))
            : [Item(entry.Key, entry.Value)];

        vt_PlayerItem Item(int id, int count)
        {
            var item = vt_PlayerItem.CreateTutorialItem(playerId, id, count)!;
            (item.ItemUiid, item.OrigBaseStatValue) = (nextId(), item.BaseStatValue);
            return item;
        }
    }

    /// <summary>Players of the program have ids below zero.</summary>
    public static OfflineCharacter MakeOpponent(OfflineContent.Opponent prepared, long? givenId = null)
    {
        var (id, lastItem) = (givenId ?? -1 - prepared.Arena, 0L);
        var opponent = Make(id, id, prepared.Name, prepared.Body, prepared, () => ++lastItem);
        (opponent.Player.Level, opponent.Player.ProfileImage, opponent.Player.Face) = (prepared.Level, prepared.Portrait, prepared.Face);
        foreach (var piece in opponent.Items.Where(static item => item.IsEquipment)) Gear.SetLevel(piece, prepared.GearLevel);
        return opponent;
    }

    /// <summary>A rider whom the player has met before, as he was then.</summary>
    public static OfflineCharacter MakeSparring(BattleUserInfo then)
    {
        var player = vt_Player.CreatePlayer(GameConst.BOT_ID, then.PlayerName, then.BodyType);
        (player.PlayerId, player.Level, player.ArenaRank) = (GameConst.BOT_ID, then.Level, then.ArenaRank);
        (player.ProfileImage, player.ProfileFrame) = (then.PictureID, then.PictureFrameID);
        List<vt_PlayerItem> worn = [.. then.PlayerItemList];
        return new()
        {
            Player = player, Items = worn, Costumes = [vt_PlayerCostume.CreatePlayerCostume(player.PlayerId, worn)],
            SkillPages = [[.. then.ShootingStatOptionList, .. then.SurviveStatOptionList, .. then.TechniqueStatOptionList]],
            ArenaPoint = then.ArenaPoint,
        };
    }

    private static List<vt_StatOption> Learn(Dictionary<StatOption, int> skills)
    {
        var slot = 0;
        return [.. skills.Select(skill => new vt_StatOption
        {
            StatType = skill.Key, StatOptionLevel = skill.Value,
            Equipped = slot < SkillSlots && BattleSetup.ArrowOf(skill.Key) != 0 ? ++slot : 0,
        })];
    }
}
