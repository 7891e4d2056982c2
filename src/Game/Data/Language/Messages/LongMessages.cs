/*
 * Turns a number into a small record of several texts, copied from one message row. Each getter
 * asks its table's Get and, when that yields no row, builds a record of numbers, calling Lacking
 * once for each text, so listeners of Asked hear the same number several times. Items can also
 * answer with the words for new things. Guides and quests can be listed whole in the current
 * language as well, through the same row constructors as their single lookups.
 */
namespace Game.Data;

using static MissingText;

// Texts of several parts. Where a text is missing, its number stands in each of them.

public readonly record struct ItemMessage(string Name, string Desc)
{
    public static ItemMessage GetItemMessage(int itemId) =>
        IItemMessage.Get(itemId) is { } row ? new(row.Name, row.Desc) : GetDefautMessage(itemId);

    /// <summary>
    /// Only a loaded item table can prove an id unknown, so before loading the number stands. Item
    /// 0 is never called new: it gives "0" for both parts. An item that is in the table but has no
    /// message row also shows its number.
    /// </summary>
    public static ItemMessage GetDefautMessage(int itemId) =>
        l_Item.DicTable is not null && itemId != 0 && l_Item.Find(itemId) is null
            ? new(NewThing, NewThingHint)
            : new(Lacking(itemId), Lacking(itemId));
}

public readonly record struct RaidMessage(string Name, string Scenario)
{
    public static RaidMessage GetRaidMessage(int raidId) =>
        IRaidMessage.Get(raidId) is { } row ? new(row.Name, row.Scenario) : GetDefaultMessage(raidId);

    public static RaidMessage GetDefaultMessage(int raidId) => new(Lacking(raidId), Lacking(raidId));
}

public readonly record struct StageMessage(string Name, string Scenario)
{
    public static StageMessage GetStageMessage(int stageId) =>
        IStageMessage.Get(stageId) is { } row ? new(row.Name, row.Scenario) : GetDefaultMessage(stageId);

    public static StageMessage GetDefaultMessage(int stageId) => new(Lacking(stageId), Lacking(stageId));
}

public readonly record struct GuideMessage(string GuideTitle, string Desc)
{
    /// <summary>
    /// Shared by the single lookup and the list, so that both copy a row alike.
    /// </summary>
    private GuideMessage(IGuideMessage row) : this(row.GuideTitle, row.Desc) { }

    public static GuideMessage GetGuideMessage(int id) => IGuideMessage.Get(id) is { } row ? new(row) : GetDefaultMessage(id);

    public static GuideMessage GetDefaultMessage(int id) => new(Lacking(id), Lacking(id));

    /// <summary>
    /// Empty until the English table is loaded, whatever the current language, and also when that
    /// language has no rows. The rows keep their table order, and missing ones are not filled in
    /// with numbers.
    /// </summary>
    public static List<GuideMessage> GetGuideMessageList() =>
        l_GuideMessageEn.List is null ? [] : [.. (IGuideMessage.In(LocalSwitch.CurLocal) ?? []).Select(row => new GuideMessage(row))];
}

public readonly record struct GuildBuffMessage(string TitleText, string BasicDesc, string EnhanceDesc)
{
    /// <summary>
    /// Has no separate default method, so the numbers are built here.
    /// </summary>
    public static GuildBuffMessage GetGuildBuffMessage(int id) =>
        IGuildBuffMessage.Get(id) is { } row
            ? new(row.TitleText, row.BasicDesc, row.EnhenceDesc)
            : new(Lacking(id), Lacking(id), Lacking(id));
}

public readonly record struct StatOptionMessage(string Text, string Data, string Desc)
{
    public static StatOptionMessage GetStatOptionMessage(int id) =>
        IStatOptionMessage.Get(id) is { } row ? new(row.Text, row.Data, row.Desc) : GetDefaultMessage(id);

    public static StatOptionMessage GetDefaultMessage(int id) => new(Lacking(id), Lacking(id), Lacking(id));
}

/// <param name="BuyPopup">Asks before buying; so far with the words of the detail.</param>
public readonly record struct ShopMessage(string ProductName, string ProductDesc, string ProductDetail, string BuyPopup)
{
    /// <summary>
    /// The detail text fills two parts, ProductDetail and BuyPopup.
    /// </summary>
    public static ShopMessage GetShopMessage(int id) => IShopMessage.Get(id) is { } row
        ? new(row.ProductName, row.ProductDesc, row.ProductDetailDesc, row.ProductDetailDesc)
        : GetDefaultMessage(id);

    public static ShopMessage GetDefaultMessage(int id) => new(Lacking(id), Lacking(id), Lacking(id), Lacking(id));
}

public readonly record struct Quest(int QuestId, string QuestName, string QuestDesc, string QuestGoal)
{
    private Quest(IQuest row) : this(row.Id, row.QuestName, row.QuestDesc, row.QuestGoal) { }

    public static Quest GetQuestMessage(int id) => IQuest.Get(id) is { } row ? new(row) : GetDefaultMessage(id);

    /// <summary>
    /// The asked id is kept as QuestId, so a caller can still tell which quest it is: 12 gives 12,
    /// "12", "12", "12".
    /// </summary>
    public static Quest GetDefaultMessage(int id) => new(id, Lacking(id), Lacking(id), Lacking(id));

    /// <summary>
    /// Gives an empty list, not null, when the current language has no rows.
    /// </summary>
    public static List<Quest> GetQuestList() => [.. (IQuest.In(LocalSwitch.CurLocal) ?? []).Select(row => new Quest(row))];
}
