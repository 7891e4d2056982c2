/*
 * Builds both riders as offline characters and derives two things from the same pair: the caches
 * that answer for their accounts, and the room that the battle takes. The constructor does it all,
 * so caches and room speak of the same players. BattleTutorial then puts the caches in place, and
 * TutorialState takes the room.
 */
namespace Game.Tutorial;

/// <summary>The two riders of the first battle: a copy of the player with a lent weapon, and one of the partners in the tables.</summary>
public sealed class TutorialData
{
    private const long PartnerId = -5;

    /// <summary>For a table that lacks the row which was drawn.</summary>
    private static readonly l_BattleTutoSetting fallback = new()
    {
        Id = 2, MapId = 21, BodyType = 1, HelmetId = 1021, ChestId = 1022, ArmsId = 1023, BootsId = 1024, Accessory = 1025, Vehicle = 1005,
    };

    /// <summary>
    /// One counter serves both riders, so the partner's items go on from the pupil's last number
    /// and none comes twice.
    /// </summary>
    private long lastItemId;

    public TutorialData(UserCache real, int weaponId)
    {
        // Draws an id, not a position: with 5 rows it looks for 1 to 5, and a gap among them ends
        // in the fallback.
        var row = l_BattleTutoSetting.Find(BRRandom.Random.Next(l_BattleTutoSetting.List.Count) + 1) ?? fallback;
        var player = real.SelectedPlayer!;
        var worn = real.ListEquippedPlayerItem.Where(item => item.Item.MainCategory != ItemMainCategory.Weapon).Select(item => item.ItemId);
        var pupil = Make(player.PlayerId, player.AccountId, player.PlayerName, player.BodyType, [weaponId, .. worn]);
        var partner = Make(PartnerId, PartnerId, UIHelper.GetLocalSwitchUI(UI_MESSAGE.LessonPartner), (BodyType)row.BodyType,
        [
            row.WeaponId == 0 ? weaponId : row.WeaponId, row.ChestId, row.HelmetId, row.ArmsId, row.BootsId, row.Vehicle, row.Accessory,
            row.CostumeHelmet, row.CostumeChest, row.CostumeArms, row.CostumeBoots,
        ]);
        var room = new BattleSetup();
        room.Add(pupil, 1, [], false);
        room.Add(partner, 2, [], false);
        Me = CacheOf(pupil);
        Enemy = CacheOf(partner);
        Room = room.ForRoom();
        MapId = row.MapId;
    }

    public UserCache Me { get; }
    public UserCache Enemy { get; }
    public BattleJoinResult Room { get; }
    public int MapId { get; }

    /// <summary>
    /// An id of 0 stands for nothing worn and is dropped. The partner's weapon is the exception:
    /// its 0 has already been replaced by the lent weapon.
    /// </summary>
    private OfflineCharacter Make(long playerId, long accountId, string name, BodyType body, List<int> worn) =>
        OfflineOutfitter.Make(playerId, accountId, name, body, new() { Worn = worn.FindAll(id => id != 0) }, () => ++lastItemId);

    private static UserCache CacheOf(OfflineCharacter rider) => new()
    {
        Account = new() { AccountId = rider.Player.AccountId, LastPlayerId = rider.Player.PlayerId },
        ListPlayer = [rider.Player], ListPlayerCostume = [rider.Costume], ListPlayerItem = rider.Items,
    };
}
