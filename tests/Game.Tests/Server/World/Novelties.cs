namespace Game.Tests.Server;

/// <summary>
/// Makes the server newer than the game: some items, quests, stages, achievements, wares and more have a number that the game's tables
/// lack, in all that the server says. What the game asks with such a number is understood.
/// </summary>
public sealed class Novelties
{
    private const int Beyond = 900_000_000;
    /// <summary>No server renames the currencies.</summary>
    private const int LastCurrency = 9;

    /// <summary>Where the number of an item travels, and where that of another table's row does.</summary>
    private static readonly HashSet<string> items = new(StringComparer.OrdinalIgnoreCase)
    {
        "ItemId", "ItemId1", "ItemId2", "ItemId3", "RewardBoxItemId", "RewardedItem", "StolenItemId", "WeaponId", "Face", "Hair",
        "FaceLook", "HelmetLook", "ChestLook", "ArmsLook", "BootsLook", "WeaponLook", "VehicleLook", "ActionItem1", "ActionItem2",
    },
    others = new(StringComparer.OrdinalIgnoreCase)
    {
        "ProfileImage", "ProfileFrame", "QuestId", "AchievementId", "ActionCode", "PatrolHuntId", "StageId", "LastStageId", "ProductId",
        "MapId", "EnvironmentId", "FlagId", "RaidId", "LastRaidId", "EmoticonId", "BuffId", "TitleId", "TitleTopId", "TitleInfoId",
    };

    private readonly int seed, share;
    private readonly TFreeLoadingServer listener;
    private byte[] retold = [];

    /// <param name="seed">Decides which are new.</param>
    /// <param name="share">One of so many.</param>
    public Novelties(int seed, int share) =>
        (this.seed, this.share, listener) = (seed, share, AnyHandler.Serving(CallService.All, Retell));

    /// <summary>The server's own number of what the game knows by this one.</summary>
    public static int Known(int id) => id >= Beyond ? id - Beyond : id;

    public Call Understand(Call call) => call with { Values = Leaves.Change(call.Values, (_, leaf) => leaf is int id ? Known(id) : leaf) };

    /// <summary>A copy, since the server goes on with its own.</summary>
    public object? Tell(object? answer) => Leaves.Change(ObjectCopier.Clone(answer), Renew);

    /// <summary>A notice as it goes out.</summary>
    public byte[] Tell(byte[] notice)
    {
        listener.OnReceived(new(notice));
        return retold;
    }

    private object? Retell(Call notice)
    {
        var values = notice.Method.GetParameters().Zip(notice.Values, (parameter, value) => Leaves.Change(value, Renew, parameter.Name!));
        notice.Method.Invoke(Connection.Notices(notice.Service, message => retold = message), [.. values]);
        return null;
    }

    private object Renew(string name, object leaf) =>
        leaf is int id && id < Beyond && (items.Contains(name) ? id > LastCurrency : others.Contains(name) && id > 0)
            && new Random(id ^ seed).Next(share) == 0 ? id + Beyond : leaf;
}
