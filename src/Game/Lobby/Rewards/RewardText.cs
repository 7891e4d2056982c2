namespace Game.Lobby;

/// <summary>
/// Reads rewards as the tables write them: "3#10" is ten of item 3, ";" joins the entries of a list, "|" the lists of days.
/// </summary>
public static class RewardText
{
    /// <summary>None when the text is no entry, or the item is not known.</summary>
    public static PassBuyLevelItem? Entry(string text, char separator = '#') =>
        text.Split(separator) is [var id, var count, ..] && int.TryParse(id, out var itemId) && int.TryParse(count, out var amount)
        && l_Item.Find(itemId) is { } item
            ? new(item, amount)
            : null;

    /// <summary>A list may have a single entry; what cannot be read is left out.</summary>
    public static List<PassBuyLevelItem> List(string text) => [.. text.Split(';').Select(entry => Entry(entry)).OfType<PassBuyLevelItem>()];

    /// <summary>A day without rewards keeps its place.</summary>
    public static List<List<PassBuyLevelItem>> Days(string text) =>
        string.IsNullOrWhiteSpace(text) ? [] : [.. text.Split('|').Select(List)];
}
