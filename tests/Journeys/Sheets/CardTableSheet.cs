/*
 * Clears the lobby and gives derived sheets a table to lay cards on. ShowInLobby hides the
 * sprites, makes the Table, calls Lay and waits for the cards to settle. Lay fills the table with
 * the help of Item and the two Put methods.
 */
using static Game.Ui.ItemCard;

namespace Journeys;

/// <summary>Cards on an empty ground that covers the lobby.</summary>
public abstract class CardTableSheet : LobbySheet
{
    /// <summary>
    /// Null until ShowInLobby has made it, so Put may be called from Lay onwards but not earlier.
    /// </summary>
    protected Transform Table { get; private set; } = null!;

    protected sealed override IEnumerator ShowInLobby()
    {
        // Done before any card exists, so that only the lobby's own sprites vanish.
        foreach (var shown in Root.AllBelow<Sprite>()) shown.Owner.IsActive = false;
        (Root.UICam!.Clear, Root.UICam.ClearColour) = (CameraClear.Colour, Colour.Parse("182038"));
        Table = new SceneObject("Table").Add<Panel>().Transform;
        Table.MoveUnder(Root.Transform, keepWorld: false);
        // The camera takes its measure in the first frame.
        yield return null;
        Lay();
        yield return Wait.RealSeconds(0.6f);
    }

    protected abstract void Lay();

    protected static vt_PlayerItem Item(int id, int count = 1, int level = 1, ItemQuality quality = ItemQuality.None)
    {
        var item = vt_PlayerItem.CreateItem(0, id, count, isFirst: true)!;
        (item.Elv, item.Quality) = (level, (int)quality);
        return item;
    }

    /// <summary>
    /// Without an item the card becomes a guide card, and isReward has no effect.
    /// </summary>
    protected ItemCard Put(ItemCardSize size, vt_PlayerItem? item, float x, float y, bool isReward = false)
    {
        var card = Make(size, Table);
        card.Transform.LocalPosition = new(x, y);
        if (item is null) card.GuideCardSetting(size, null, null);
        else card.UpdateItem(size, item, isRaward: isReward);
        return card;
    }

    protected T Put<T>(string template, float x, float y, string bundle = "commonui.assetbundle") where T : Component
    {
        // The position goes to a holder of its own, so that the thing made keeps whatever offset
        // its template has.
        var place = Table.Owner.Put("Place", x, y).Transform;
        var made = bundle == ""
            ? SceneObjectAllocator.ResAllocate(template, place)
            : SceneObjectAllocator.AllocatePool(template, bundle, place);
        return made!.Require<T>();
    }
}
