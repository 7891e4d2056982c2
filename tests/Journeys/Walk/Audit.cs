/*
 * Checks the offline account in two steps: Loss compares the disk with the account in memory, and
 * Flaw looks for contradictions inside an account. Both answer with a sentence about the first
 * trouble they meet, or null if there is none. Loss gives Flaw the account as read from the disk,
 * so what is judged is what a next start would find.
 */
namespace Journeys;

/// <summary>Finds what no lobby may let an account come to.</summary>
internal static class Audit
{
    /// <summary>What the disk has is whole, sound, and all that there is. Who has no rider yet has nothing to lose.</summary>
    public static string? Loss()
    {
        if (Rpc.I.LobbyOfflineProxy is not { Me: { Characters.Count: > 0 } account }) return null;
        var file = new AccountFile(SavedAccount.Folder);
        var read = file.Load();
        if (file.Rescue != AccountRescue.None) return $"The saved account is damaged: {file.Rescue}";
        var path = Path.Combine(SavedAccount.Folder, "account.json");
        // The bytes must be read before the save, which writes the file anew: if they differ
        // afterwards, memory held something that the disk did not. The save also stores it, so a
        // second call would not report it again.
        var before = File.ReadAllBytes(path);
        account.Save();
        return File.ReadAllBytes(path).SequenceEqual(before) ? Flaw(read) : "The account has changes that were not saved";
    }

    /// <summary>
    /// Ids are compared across all riders together, and riders, items, gifts and boxes share one
    /// range: a gift with the id of another rider's item is a flaw. Only then is each rider checked
    /// alone, with the account's common cash.
    /// </summary>
    public static string? Flaw(OfflineAccount account) =>
        Twice(account.Characters.SelectMany(IdsOf)) is { } id ? $"Two things of the account have the id {id}"
        : account.Characters.Select(rider => Flaw(rider, account.Account.Cash)).FirstOrDefault(flaw => flaw is not null);

    private static IEnumerable<long> IdsOf(OfflineCharacter rider) =>
    [
        rider.Player.PlayerId, .. rider.Items.Select(item => item.ItemUiid), .. rider.Gifts.Select(gift => gift.GiftId),
        .. rider.Chests.Boxes.Select(box => box.Itemuiid),
    ];

    private static string? Flaw(OfflineCharacter rider, long cash)
    {
        var player = rider.Player;
        long[] purse =
        [
            cash, player.Gold, player.FragmentCount, player.GuildCoin, player.FreeMarketPoint, player.GoldenArrow, player.ArenaToken1,
            player.EventCoin, rider.PassPoints,
        ];
        if (purse.Min() < 0) return $"The account has a debt: {string.Join(", ", purse)}";
        // An entry with nothing left should be gone, and each piece of equipment has an entry of
        // its own.
        if (rider.Items.Find(item => item.Count < 1 || (item.IsEquipment && item.Count > 1)) is { } odd)
            return $"The account has {odd.Count} of item {odd.ItemId} in one place";
        // Items that do not stack may fill several entries; those that do have one for each rider.
        if (Twice(rider.Items.Where(item => item.Item.Stack > 1).Select(item => item.ItemId)) is { } stack)
            return $"The account has two stacks of item {stack}";
        foreach (var page in rider.Costumes)
        {
            // Only what he owns gets a place, and the one where it belongs.
            var worn = vt_PlayerCostume.CreatePlayerCostume(0, vt_PlayerItem.GetEquippedItemList(page, rider.Items));
            // The order counts too, since each part has its place. A page without weapon or
            // vehicle is a flaw in any case.
            if (page.Weapon == 0 || page.Vehicle == 0 || !worn.Parts.SequenceEqual(page.Parts))
                return $"The account wears [{string.Join(", ", page.Parts)}], of which [{string.Join(", ", worn.Parts)}] is in order";
        }
        // Each list is checked by itself, so a quest and a star reward may have the same number.
        return RewardsOf(rider).Select(Twice).FirstOrDefault(id => id is not null) is { } reward
            ? $"The account has had the reward {reward} twice"
            : null;
    }

    private static IEnumerable<List<int>> RewardsOf(OfflineCharacter rider) =>
    [
        rider.QuestsDone, rider.StarRewards, rider.ArenaRewardsToday, rider.HuntTasksTaken, rider.HuntBonusesTaken, rider.Deeds.Ever.Taken,
        rider.Deeds.Season.Taken, rider.Deeds.Week.Taken, rider.Deeds.Today.Taken, rider.Stages.ConvertAll(stage => stage.StageId),
    ];

    /// <summary>
    /// The first id that comes again: 3, 5, 5, 3 gives 5. Null means none, which keeps a repeated 0
    /// apart from no repeat.
    /// </summary>
    private static T? Twice<T>(IEnumerable<T> ids) where T : struct
    {
        var known = new HashSet<T>();
        foreach (var id in ids)
            if (!known.Add(id)) return id;
        return null;
    }
}
