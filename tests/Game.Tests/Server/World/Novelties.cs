using System.Reflection;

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

    private static readonly Dictionary<Type, FieldInfo[]> fields = [];

    private readonly int seed, share;
    private readonly TFreeLoadingServer listener;
    private byte[] retold = [];

    /// <param name="seed">Decides which are new.</param>
    /// <param name="share">One of so many.</param>
    public Novelties(int seed, int share) =>
        (this.seed, this.share, listener) = (seed, share, AnyHandler.Serving(CallService.All, Retell));

    /// <summary>The server's own number of what the game knows by this one.</summary>
    public static int Known(int id) => id >= Beyond ? id - Beyond : id;

    public Call Understand(Call call) => call with { Values = [.. call.Values.Select(value => Renumber(value, "", (_, id) => Known(id)))] };

    /// <summary>A copy, since the server goes on with its own.</summary>
    public object? Tell(object? answer) => Renumber(ObjectCopier.Clone(answer), "", Renew);

    /// <summary>A notice as it goes out.</summary>
    public byte[] Tell(byte[] notice)
    {
        listener.OnReceived(new(notice));
        return retold;
    }

    private object? Retell(Call notice)
    {
        var values = notice.Method.GetParameters().Zip(notice.Values, (parameter, value) => Renumber(value, parameter.Name!, Renew));
        notice.Method.Invoke(Connection.Notices(notice.Service, message => retold = message), [.. values]);
        return null;
    }

    private int Renew(string name, int id) =>
        id < Beyond && (items.Contains(name) ? id > LastCurrency : others.Contains(name) && id > 0)
            && new Random(id ^ seed).Next(share) == 0 ? id + Beyond : id;

    /// <param name="name">Of the field or argument in which the value stands.</param>
    private static object? Renumber(object? value, string name, Func<string, int, int> change)
    {
        switch (value)
        {
            case int id: return change(name, id);
            case IList list and not Array:
                for (var i = 0; i < list.Count; i++) list[i] = Renumber(list[i], name, change);
                break;
            case not null when IsRecord(value.GetType()):
                foreach (var field in FieldsOf(value.GetType()))
                    field.SetValue(value, Renumber(field.GetValue(value), NameOf(field), change));
                break;
        }
        return value;
    }

    private static bool IsRecord(Type type) => type.IsClass && type.Assembly == typeof(l_Item).Assembly;

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known)) return known;
        var travelling = type.IsAssignableTo(typeof(ICallRecord))
            ? type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic).Where(field => field.Name.StartsWith('_'))
            : ValueInfo.Members(type);
        return fields[type] = [.. travelling.Where(field =>
            field.FieldType == typeof(int) || field.FieldType.IsGenericType || IsRecord(field.FieldType))];
    }

    /// <summary>Without what a property or a call's record puts around it.</summary>
    private static string NameOf(FieldInfo field) => field.Name.TrimStart('<', '_').Split('>')[0];
}
