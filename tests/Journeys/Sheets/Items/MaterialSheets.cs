/*
 * Opens the material screens and popups with fixed item ids and brings each to one state by
 * calling its handlers directly. The chain sheets share one Open, and a subclass changes the item
 * or adds a step after it.
 */
namespace Journeys;

/// <summary>The materials for weapons, with one of them chosen.</summary>
public sealed class MaterialsSheet : ScreenSheet<MaterialEditForm>
{
    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.MaterialEditForm, null);
        Shown.OnClickInven(Cache.Me.ListPlayerItem.Find(item => item.ItemId == 502), null);
    }
}

public sealed class MaterialMixSheet : DialogSheet<MaterialEditPopup>
{
    protected override void Ask()
    {
        Made().SetTargetItem(Item(502, 10), null);
        Shown.ClickPlusButton();
    }
}

/// <summary>The simplest of a family cannot be broken down.</summary>
public sealed class MaterialBreakSheet : DialogSheet<MaterialEditPopup>
{
    protected override void Ask()
    {
        Made().SetTargetItem(Item(511, 10), null);
        // The toggle is found by position, as the last one in the popup; a toggle added behind it
        // would be pressed instead.
        Shown.AllBelow<Toggle>().Last().OnClick();
    }
}

public class MaterialChainSheet : ScreenSheet<MaterialDetailPopup>
{
    protected virtual int ItemId => 512;

    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.MaterialDetailPopup, null);
        Shown.SelectItem(vt_PlayerItem.CreateItem(0, ItemId, 1, true)!, null);
    }
}

public sealed class MaterialChainEndSheet : MaterialChainSheet
{
    protected override int ItemId => 524;
}

/// <summary>What was combined is on its way to the middle.</summary>
public sealed class MaterialFlightSheet : MaterialChainSheet
{
    protected override float Settling => 1.2f;

    public override IEnumerator Open()
    {
        yield return base.Open();
        yield return Unseen(Wait.RealSeconds(0.3f));
        // The click comes after the popup has had 0.3 seconds to settle, and is left out for a
        // newcomer, for whom the sheet shows the chain at rest.
        if (!IsForNewcomer) Shown.ClickCompose();
    }
}
