namespace Game.Lobby;

using static ItemMainCategory;

/// <summary>
/// Slides in over a screen of the forge to put another piece on the anvil, or to change between strengthening and evolving. The first press
/// on a card ticks it, the second shows its details.
/// </summary>
public sealed class EquipSelectLeft : BaseForm
{
    /// <summary>In the order of <see cref="_tabs"/>.</summary>
    private static readonly ItemMainCategory[] Tabs = [Weapon, Armor, Vehicle];

    private static readonly Dictionary<ItemMainCategory, InvenFilter> InvenSortMap = [];

    public ItemShelf Shelf;
    public Toggle[] _tabs = [];
    public Label _InvenLimt, BtnLabel;
    public Button SelectButton;
    public SceneObject SlideArrowObj, ShowBgObj;

    /// <summary>Hidden, and not filled, while it waits outside the window.</summary>
    public SceneObject Content;

    private ForgeForm screen = null!;
    private long ticked;

    public static EquipSelectLeft? Instance => Live<EquipSelectLeft>.Instance;
    public static bool IsAlive => Live<EquipSelectLeft>.IsAlive;

    public List<vt_PlayerItem> LISTITEMS => Shelf.Items;

    /// <summary>It has slid in.</summary>
    public bool IsShowUI { get; set; }

    /// <summary>The screen that is closing leaves the picker to the other one.</summary>
    public bool IsSwitch { get; private set; }

    private bool isEnchant => screen is ItemEnchantForm;

    /// <summary>The ticked piece, if the screen has a use for it.</summary>
    private vt_PlayerItem? Choice => ticked == screen.Target.ItemUiid ? null
        : Cache.Me.ListPlayerItem.Find(item => item.ItemUiid == ticked && screen.Takes(item));

    public void Attach(ForgeForm served)
    {
        (screen, ticked) = (served, served.Target.ItemUiid);
        BtnLabel.Text = UIHelper.GetLocalSwitchUI(isEnchant ? UI_MESSAGE.UIInven_EquipTab_11 : UI_MESSAGE.UIInven_EquipTab_12);
    }

    /// <summary>Shows the tab of the screen's piece.</summary>
    public void Init()
    {
        if (IsShowUI) SelectTab(Math.Max(0, Array.IndexOf(Tabs, UIManager.I.GetLastInvenTab())));
    }

    public void SelectTab(int index)
    {
        _tabs[index].Value = true;
        Shelf.ShowTab(Tabs[index]);
        Shelf.NewMarks.ShowOn(_tabs, Tabs);
        _InvenLimt.Text = $"{Cache.Me.GetInvenEquipItems().Count}/{Cache.Me.SelectedPlayer!.Inventory}";
        SelectButton.IsOn = Choice is not null;
    }

    public void RefreshSeverList() => SelectTab(Math.Max(0, Array.IndexOf(Tabs, Shelf.Tab)));

    /// <summary>One thing has changed in the cache, as by being locked.</summary>
    public void RefreshListItem(vt_PlayerItem item)
    {
        LISTITEMS.Upsert(item, known => known.ItemUiid == item.ItemUiid);
        RefreshSeverList();
        screen.UpdateEquipState();
        screen.RefreshInfo();
    }

    public void ChangeEquipment()
    {
        if (Choice is not { } piece || screen.IsBusy) return;
        screen.Take(piece);
        SetChatUIActive();
    }

    /// <summary>Takes the screen's piece to the other screen.</summary>
    public void OnClickGoto()
    {
        if (screen.IsBusy) return;
        var piece = screen.Target;
        if (isEnchant ? ItemGrowth.NextRankOf(piece) is null : ItemGrowth.NextLevelOf(piece) is null)
        {
            SimpleToastPopup.Tell(isEnchant ? UI_MESSAGE.ForgeCannotEvolve : UI_MESSAGE.ForgeCannotEnchant);
            return;
        }
        IsSwitch = true;
        if (Root!.ShowFormType(isEnchant ? EFormType.ItemAdvancementForm : EFormType.ItemEnchantForm, true) is ForgeForm other)
            other.Take(piece);
        SetChatUIActive();
        IsSwitch = false;
    }

    /// <summary>Slides in or out.</summary>
    public void SetChatUIActive() => SlideArrowObj.Require<TogglePanel>().OnToggle();

    public void SetSlideArrowActive()
    {
        SlideArrowObj.IsActive = ShowBgObj.IsActive = IsShowUI;
        Content.IsActive |= IsShowUI;
        Init();
    }

    public void OnSlid() => Content.IsActive = IsShowUI;

    protected override void OnCreated()
    {
        Live<EquipSelectLeft>.Set(this);
        Shelf.Init(InvenSortMap, ClickInventory, (card, item) => card.MultiCheckActive(item.ItemUiid == ticked));
    }

    private void ClickInventory(object? pressed, ItemCard? card)
    {
        if (pressed is not vt_PlayerItem item || Root!.IsAsking()) return;
        Shelf.memoryRelocator();
        if (item.ItemUiid == ticked) ShowDetails(item);
        ticked = item.ItemUiid;
        Shelf.Redraw();
        SelectButton.IsOn = Choice is not null;
    }

    /// <summary>Beside what is worn in its place, unless it is that.</summary>
    private void ShowDetails(vt_PlayerItem item)
    {
        var worn = EquipHelper.WornInPlaceOf(item);
        var right = worn?.ItemUiid == item.ItemUiid ? null : item;
        if (Root!.ShowFormType(EFormType.ItemDetailInfoPopup, false) is ItemDetailInfoPopup details)
            details.SetDetailItem(worn, right, right is not null, null, true, BodyType.None);
    }
}
