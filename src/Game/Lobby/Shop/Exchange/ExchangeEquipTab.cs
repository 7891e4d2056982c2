/*
 * Lists the exchange's entries in a grid, narrowed by a kind of gear and an arena. The arrows
 * change the arena in Step and the kind buttons change the kind; both ways end in ShowKind, which
 * selects the entries anew and fills the scroll. Show loads the player's look, which a cell reads
 * when it is pressed.
 */
namespace Game.Lobby;

/// <summary>What the exchange has of one kind of gear in one arena.</summary>
public sealed class ExchangeEquipTab : BaseTab
{
    /// <summary>As the column Tab of l_Exchange has them.</summary>
    public enum TAB_TYPE { WEAPON = 2, ARMOR, HORSE }

    /// <summary>A cell of the grid: an entry, and the item whose card stands for it.</summary>
    public sealed record ExchangeBook(l_Exchange Exchange, vt_PlayerItem Item);

    private const int EveryArena = 0;

    public Label ArenaLabel;
    public UIDraggablePanel2 ContentScroll;
    public SceneObject ShowRightArrow, ShowLeftArrow;

    private int currentFilter;
    private TAB_TYPE currentTabType = TAB_TYPE.WEAPON;

    /// <summary>What the player wears, to compare with.</summary>
    public ItemBookForm.GuidePlayerLook GetPlayerLook { get; private set; } = new();

    public static ItemBookForm.ITEMBOOK_TYPE GetItemBookType(l_Item item) => ItemBookForm.getItemBookType(item);

    public override void Show()
    {
        base.Show();
        GetPlayerLook = new();
        GetPlayerLook.DefaultPlayerLookSetting();
        Step(0);
    }

    public void FilterToRight() => Step(1);
    public void FilterToLeft() => Step(-1);
    public void WeaponTab() => ShowKind(TAB_TYPE.WEAPON);
    public void ArmorTab() => ShowKind(TAB_TYPE.ARMOR);
    public void VehicleTab() => ShowKind(TAB_TYPE.HORSE);

    private void Step(int by)
    {
        // The last arena is one below the setting: 6 gives 5. A setting of 1 or less gives 0,
        // which stands for every arena.
        var last = Math.Max(EveryArena, l_SystemVariable.GetData<int>(SystemVariable.ItemBookMaxArenaShow) - 1);
        // The upper bound is applied last and therefore wins. With last at 5, Step(0) turns the
        // initial 0 into 1, and a step from 5 stays at 5; with last at 0 the filter is 0, not 1.
        currentFilter = Math.Min(Math.Max(1, currentFilter + by), last);
        (ShowLeftArrow.IsActive, ShowRightArrow.IsActive) = (currentFilter > 1, currentFilter < last);
        ArenaLabel.Text = currentFilter == EveryArena
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChattingForm_01)
            : ArenaShowUtil.NameOfArena(currentFilter);
        ShowKind(currentTabType);
    }

    private void ShowKind(TAB_TYPE kind)
    {
        currentTabType = kind;
        var entries = l_Exchange.List.Where(row => row.Tab == (int)kind && (currentFilter == EveryArena || row.Arena == currentFilter));
        // A null row stays a null cell, so that each index still matches its place in the grid.
        var cells = ColumnGrid.Arrange(entries, row => row.Position).ConvertAll(row =>
            row is null ? null : new ExchangeBook(row, vt_PlayerItem.CreateItem(0, row.ShowItemId, 1, false)!));
        ContentScroll.Fill<ExchangeItem>(cells.Count, (row, i) => row.SetExchangeItem(this, cells[i], currentFilter));
    }
}
