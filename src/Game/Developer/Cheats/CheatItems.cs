namespace Game.Developer;

/// <summary>Which things a word means: a kind as the tables name it, a name as the player reads it, a number, or all of a tier.</summary>
public static class CheatItems
{
    private const int Goldbar = 1, Gold = 2, Honor = 4;

    private static readonly string[] tierWords = ["tier", "티어"];

    /// <summary>What counts as money goes the way of money.</summary>
    public static void Send(string what, int count, Action<Exception?> ended)
    {
        var ids = GetCheatItemId(what.Trim());
        if (ids.Count == 0) throw new ArgumentException($"There is no item '{what}': type its number, its name, its kind, or 'tier1'");
        CheatGoods? goods = null;
        if (ids.Contains(Gold)) (goods ??= new()).Gold = count;
        if (ids.Contains(Goldbar)) (goods ??= new()).Cash = count;
        if (ids.Contains(Honor)) (goods ??= new()).Honor = count;
        var items = ids.Except([Gold, Goldbar, Honor]).Select(id => new CheatItem { ItemId = id, Count = count }).ToList();

        if (goods is null) CheatRpcHelper.SendCheatItem(items, ended);
        else CheatRpcHelper.SendCheatGoods(goods, failure =>
        {
            if (failure is not null || items.Count == 0) ended(failure);
            else CheatRpcHelper.SendCheatItem(items, ended);
        });
    }

    /// <summary>As testers in Korea note down what they were given.</summary>
    public static string PrintCheatGoodsMessage(CheatGoods goods) => $"금화: {goods.Gold} 금괴: {goods.Cash} 은화살: {goods.Honor}";

    public static List<int> GetCheatItemId(string text)
    {
        int[][] kinds =
        [
            [.. l_Weapon.List.Where(row => Is(row.SubCateName)).Select(row => row.Id)],
            [.. l_Vehicle.List.Where(row => Is(row.SubCateName)).Select(row => row.Id)],
            [.. l_Item.List.Where(row => Is(row.SubCateName) || Is($"{row.SubCategory}")).Select(row => row.Id)],
        ];
        var named = l_Item.List.Where(row => Is(LocalSwitch.GetLocalItemMessage(row.Id).Name)).Select(row => row.Id).Take(1);
        IEnumerable<int> numbered = int.TryParse(text, out var number) && l_Item.Find(number) is not null ? [number] : [];
        var tier = Array.Find(tierWords, word => text.StartsWith(word, StringComparison.OrdinalIgnoreCase)) is { } word
            && int.TryParse(text[word.Length..], out var asked) ? asked : -1;
        var ofTier = l_Item.List.Where(row => row.Tier == tier).Select(row => row.Id);
        return [.. kinds.FirstOrDefault(found => found.Length > 0, []).Concat(named).Concat(numbered).Concat(ofTier).Distinct()];

        // Things without a kind or a name are not what an empty word means.
        bool Is(string? name) => text != "" && text.Equals(name?.Trim(), StringComparison.OrdinalIgnoreCase);
    }
}
