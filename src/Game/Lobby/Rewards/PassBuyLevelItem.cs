namespace Game.Lobby;

/// <summary>One entry of any list of rewards: so many of an item.</summary>
public sealed record PassBuyLevelItem(l_Item Item, int Count)
{
    public static PassBuyLevelItem CreateItem(l_Item item, int count) => new(item, count);
}
