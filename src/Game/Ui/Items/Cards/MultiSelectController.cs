namespace Game.Ui;

/// <summary>Gathers cards up to a limit. There is one such choice at a time.</summary>
public sealed class MultiSelectController : Component
{
    /// <summary>Runs after a card was added.</summary>
    public Action? SelectFunc { get; set; }

    public static List<ItemCard> MultiList { get; private set; } = [];

    /// <summary>A negative limit is ignored.</summary>
    public int MaxCount { get; set => field = value < 0 ? field : value; }

    public static bool IsContainItem(ItemCard card) => MultiList.Contains(card);

    public void Add(ItemCard card)
    {
        if (MultiList.Count >= MaxCount || IsContainItem(card)) return;
        MultiList.Add(card);
        SelectFunc?.Invoke();
    }

    public void Remove(ItemCard card) => MultiList.Remove(card);

    public void Clear() => (MaxCount, MultiList) = (0, []);
}
