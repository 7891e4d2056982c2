/*
 * Sets up the forge screens in fixed states, several of them from one shared bag.
 * ForgeSheet.Prepare gives the saved character a bow and material and keeps the bow's ItemUiid;
 * Piece later finds that same bow in the cache, and Bench opens a form, lays the bow on it and
 * clicks spares from its shelf. The enchant, strike, evolve and picker sheets start from Bench, so
 * Prepare must have run before they open. The mount and result sheets are prompts and fill their
 * form themselves.
 */
namespace Journeys;

/// <summary>A bow on the anvil, and others of its kind to spare.</summary>
public abstract class ForgeSheet<T> : ScreenSheet<T> where T : Component
{
    private const int Bow = 21021;

    private long uiid;

    protected vt_PlayerItem Piece => Cache.Me.ListPlayerItem.Find(item => item.ItemUiid == uiid)!;

    protected override void Prepare(OfflineAccount saved)
    {
        uiid = saved.Selected.Give(Bow, 1, saved).ItemUiid;
        // Three more bows share the item id of the first, so an id cannot tell the piece on the
        // anvil from its spares; the ItemUiid kept above can.
        foreach (var itemId in new[] { 21019, 21019, 21019, 21020, 21020, Bow, Bow, Bow }) saved.Selected.Give(itemId, 1, saved);
        saved.Selected.Give(503, 14, saved);
        saved.Selected.Give(533, 5, saved);
        saved.Selected.Player.Gold = 124_500;
    }

    protected TForm Bench<TForm>(EFormType type, int chosen) where TForm : ForgeForm
    {
        var form = (TForm)Root.ShowFormType(type, false)!;
        form.Take(Piece);
        foreach (var spare in form.Shelf.Items.Take(chosen)) form.OnClickInven(spare);
        return form;
    }
}

public sealed class ForgeEnchantSheet : ForgeSheet<ItemEnchantForm>
{
    public override IEnumerator Open()
    {
        Bench<ItemEnchantForm>(EFormType.ItemEnchantForm, 4);
        yield break;
    }
}

/// <summary>As the hammer lands.</summary>
public sealed class ForgeStrikeSheet : ForgeSheet<ItemEnchantForm>
{
    protected override float Settling => 0.65f;

    public override IEnumerator Open()
    {
        // The blow runs on as a routine of the form while Open ends at once, so Settling decides
        // how far the hammer has come.
        Bench<ItemEnchantForm>(EFormType.ItemEnchantForm, 0).StartRoutine(Shown.Anvil.Strike([]));
        yield break;
    }
}

public sealed class ForgeEvolveSheet : ForgeSheet<ItemAdvancementForm>
{
    public override IEnumerator Open()
    {
        Bench<ItemAdvancementForm>(EFormType.ItemAdvancementForm, 2);
        yield break;
    }
}

/// <summary>With nothing to spare.</summary>
public sealed class ForgeMountSheet : PromptSheet<ItemAdvancementForm>
{
    protected override void Prepare(OfflineAccount saved)
    {
        // Nothing is removed from the bag: the lock on each saved item is what leaves the form
        // without material.
        foreach (var item in saved.Selected.Items) item.IsLocked = true;
    }

    protected override void Ask()
    {
        var mount = Cache.Me.SelectedPlayerEquipItem.Find(item => item.Item.MainCategory == ItemMainCategory.Vehicle);
        ((ItemAdvancementForm)Root.ShowFormType(EFormType.ItemAdvancementForm, false)!).SetTargetItem(mount);
    }
}

public sealed class ForgeResultSheet : PromptSheet<ItemAdvanceResultForm>
{
    protected override float Settling => 2.2f;

    protected override void Ask()
    {
        var former = DetailPanelsSheet.Piece(21041, 6);
        var result = (ItemAdvanceResultForm)Root.ShowFormType(EFormType.ItemAdvanceResultForm, false)!;
        result.SetAdvanceItem(ItemGrowth.Evolved(former), former);
    }
}

public sealed class ForgePickerSheet : ForgeSheet<EquipSelectLeft>
{
    public override IEnumerator Open()
    {
        Bench<ItemEnchantForm>(EFormType.ItemEnchantForm, 0).OnClickItem();
        yield break;
    }
}
