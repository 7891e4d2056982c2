/*
 * Opens the bag and the item book at a given tab and then handles them like a player. BagSheet
 * stores the tab, shows the form, waits for its body and hands the form to Use, which subclasses
 * override to equip, sell or resize. ItemBookSheet works in the same way but takes its tab and the
 * pieces to try on from Tried.
 */
namespace Journeys;

public class BagSheet : ScreenSheet<InventoryForm>
{
    protected virtual ItemMainCategory Tab => ItemMainCategory.Weapon;

    public override IEnumerator Open()
    {
        // Set before the form is shown, which opens at the last tab used.
        UIManager.I.SetLastInvenTab(Tab);
        Root.ShowFormType(EFormType.InventoryForm, false);
        // Use reads the item list and clicks buttons, so it has to wait for the body.
        yield return Wait.Until(() => Shown.Body.IsActive);
        Use(Shown);
    }

    protected virtual void Use(InventoryForm bag) { }
}

public sealed class BagCostumesSheet : BagSheet
{
    protected override ItemMainCategory Tab => ItemMainCategory.Costume;
}

/// <summary>He has just taken the best mount that carries him.</summary>
public sealed class BagMountsSheet : BagSheet
{
    protected override ItemMainCategory Tab => ItemMainCategory.Vehicle;

    protected override void Use(InventoryForm bag)
    {
        // Find takes the first mount that fits the rider's body, so the best one is found only
        // while the list is sorted from the best down. With none that fits, nothing is equipped.
        if (bag.LISTITEMS.Find(mount => mount.Item.BodyType == Cache.Me.SelectedPlayer!.BodyType) is { } best)
            InventoryRpcHelper.Equip(best.ItemUiid, _ => bag.RefreshModel(Tab, best.Item.SubCategory, true));
    }
}

public sealed class BagMaterialsSheet : BagSheet
{
    protected override ItemMainCategory Tab => ItemMainCategory.WeaponMaterial;
}

public sealed class BagSaleSheet : BagSheet
{
    protected override void Use(InventoryForm bag)
    {
        bag.ClickSimpleSell();
        // Marks the 1st, 4th, 7th item and so on, so that chosen and unchosen cards lie side by
        // side.
        foreach (var item in bag.LISTITEMS.Where((_, i) => i % 3 == 0)) bag.Sale.Toggle(item);
    }
}

/// <summary>500 weapons, as small cards.</summary>
public class BagOf500Sheet : BagSheet
{
    protected override void Prepare(OfflineAccount saved)
    {
        var weapons = l_Item.List.FindAll(item => item.MainCategory == ItemMainCategory.Weapon);
        // Steps of 7 mix the kinds: with 10 weapons the places are 0, 7, 4, 1, 8 and so on. If the
        // count were a multiple of 7, only every seventh weapon would come up.
        for (var i = 0; i < 500; i++) saved.Selected.Give(weapons[i * 7 % weapons.Count].Id, 1, saved);
    }

    protected override void Use(InventoryForm bag) => bag.Shelf.SwitchIconSize();
}

public class ItemBookSheet : ScreenSheet<ItemBookForm>
{
    /// <summary>The place of the tab, and what is tried on there.</summary>
    protected virtual (int Tab, int[] Items) Tried => (1, [2201, 2202, 2203, 2204]);

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.ItemBookForm, false);
        yield return Wait.Until(() => Shown.Body.IsActive);
        // Toggles without a group are no tabs and are passed over; the tab's place counts from 0
        // among the rest.
        Shown.AllBelow<Toggle>().Where(toggle => toggle.Group != 0).ElementAt(Tried.Tab).OnClick();
        // The list is copied before the first click, so a click that changes the rows cannot upset
        // the loop. Cards without an item count as id 0, which no sheet tries on.
        foreach (var card in Shown.dragPanel.Rows<ItemCard>().Where(card => Tried.Items.Contains(card.PlayerItem?.ItemId ?? 0)).ToList())
            card.Require<ClickController>().OnClick();
    }
}

public sealed class ItemBookTentSheet : ItemBookSheet
{
    protected override (int Tab, int[] Items) Tried => (2, [311, 312, 313, 314]);
}

public sealed class ItemBookMothSheet : ItemBookSheet
{
    protected override (int Tab, int[] Items) Tried => (2, [361, 362, 363, 364]);
}
