namespace Game.Ui;

/// <summary>
/// An item as all lists show it: its picture on the frame of its rank. The card only reads its record.
/// A screen that shows one card at a fixed place uses a <see cref="CardSlot"/>.
/// </summary>
public sealed partial class ItemCard : UIScrollListBase
{
    private const string Bundle = SystemResourcePath.CommonUIAssetBundle, EmptyFrame = "Bg_SimpleSell_Normal";

    private BaseItem? icon;
    private BodyType bodyType;
    private bool hasDetailToolTip;

    public vt_PlayerItem? PlayerItem { get; private set; }

    /// <summary>Of the cards of one group, <see cref="SelectController"/> frames one.</summary>
    public int GroupId { get; private set; }

    /// <summary>The face of the present size.</summary>
    public Info Infos { get => field ? field : field = this.Below<Info>()!; private set; }

    private ClickController Clicks => this.Require<ClickController>();

    /// <summary>A new card, at the parent's own place.</summary>
    public static ItemCard Make(ItemCardSize size, Transform parent) =>
        SceneObjectAllocator.AllocatePool($"ItemCard{size}", Bundle, parent)!.Require<ItemCard>();

    /// <summary>None for an item that no card can show.</summary>
    public static BaseItem? CreateBaseItemWith(l_Item item) => (item.MainCategory, item.SubCategory) switch
    {
        (ItemMainCategory.None, ItemSubCategory.None) => new BoxItem(),
        (ItemMainCategory.Money, _) => new GoodsItem(),
        (ItemMainCategory.Weapon, _) => new WeaponItem(),
        (ItemMainCategory.Armor, _) => new ArmorItem(),
        (ItemMainCategory.Costume, _) => new CostumeItem(),
        (ItemMainCategory.Vehicle, _) => new VehicleItem(),
        (ItemMainCategory.Etc, ItemSubCategory.FreeBox or ItemSubCategory.RandomBox) => new BoxItem(),
        (ItemMainCategory.Etc, ItemSubCategory.ArenaBox or ItemSubCategory.AllGiveBox) => new BoxItem(),
        (ItemMainCategory.Etc, ItemSubCategory.Buff) => new BuffSkillItem(),
        (ItemMainCategory.WeaponMaterial or ItemMainCategory.ItemMaterial or ItemMainCategory.VehicleMaterial or ItemMainCategory.Etc, _)
            => new MaterialItem(),
        (ItemMainCategory.ItemFrame, _) => new FrameItem(),
        _ => null,
    };

    /// <summary>
    /// Shows a record, without marks. The record that is shown already changes nothing: one that was changed in place needs
    /// <see cref="RefreshUI"/>.
    /// </summary>
    /// <param name="ToolTipOn">Off leaves the long press as it was.</param>
    /// <param name="bodyType">Whose clothes are shown; none means the player's own.</param>
    /// <param name="isRaward">A reward of high class shines.</param>
    public void UpdateItem(
        ItemCardSize size, vt_PlayerItem? item, bool ToolTipOn = true,
        BodyType bodyType = BodyType.None, int GroupID = 0, bool isRaward = false)
    {
        if (PlayerItem is null || !ReferenceEquals(item, PlayerItem)) Bind(size, item, ToolTipOn, bodyType, GroupID, isRaward);
    }

    /// <summary>As <see cref="UpdateItem"/>, also for the record that is shown already.</summary>
    internal void Bind(ItemCardSize size, vt_PlayerItem? item, bool hasToolTip, BodyType wearer, int group, bool isReward)
    {
        (PlayerItem, GroupId, bodyType) = (item, group, BaseItem.OwnUnlessGiven(wearer));
        Resize(size);
        icon = BaseItem.For(item, bodyType);
        if (icon is null) return;
        (icon.Infos, icon.IsRawardItem) = (Infos, isReward);
        if (hasToolTip) Clicks.SetLongClick(item, LongClikc);
        RefreshUI();
    }

    /// <summary>Draws the record again, without marks.</summary>
    public void RefreshUI()
    {
        DefaultSetting();
        Infos.IconTexture.Owner.IsActive = icon is not null;
        icon?.OnInit();
    }

    public void DefaultSetting() => Infos.HideMarks();

    /// <summary>A cell of the item book, which is empty without a record.</summary>
    public void GuideCardSetting(ItemCardSize size, vt_PlayerItem? item, Click? click)
    {
        if (item is not null)
        {
            UpdateItem(size, item, ToolTipOn: false);
            SetClick(click);
            return;
        }
        (PlayerItem, icon) = (null, null);
        Resize(size);
        RefreshUI();
        UIHelper.ShowImage(Infos.BgTexture, EmptyFrame);
        ShowDetailTexture(false);
        Clicks.SetClick(null, this);
    }

    public void ExchangeCardSetting(ItemCardSize size, vt_PlayerItem? item, Click? click) => GuideCardSetting(size, item, click);

    /// <summary>The handler gets the record that is shown now; an empty card takes none.</summary>
    public void SetClick(Click? click = null)
    {
        if (PlayerItem is not null) Clicks.SetClick(PlayerItem, this, click);
    }

    public void CreateSetting(Transform parent)
    {
        Transform.MoveUnder(parent, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (Vec3.Zero, Quat.None, Vec3.One);
    }

    /// <summary>The tooltip tells of this very piece, in place of what such pieces can be.</summary>
    public void EnableDetailToolTip(bool isOn) => hasDetailToolTip = isOn;

    public void ColliderActive(bool isOn) => this.Require<BoxCollider>().IsOn = isOn;

    private void LongClikc(object? item, ItemCard? card)
    {
        if (PlayerItem is null) return;
        if (hasDetailToolTip) ToolTipController.Shared.SetToolTipItemDetail(Owner, PlayerItem, bodyType);
        else ToolTipController.Shared.SetToolTip(PlayerItem, Owner);
    }

    /// <summary>A card comes with one face, and gets the other when it is first asked for it.</summary>
    private void Resize(ItemCardSize size)
    {
        if (Infos.Size == size) return;
        Infos.Owner.IsActive = false;
        Infos = this.AllBelow<Info>(true).FirstOrDefault(face => face.Size == size).OrNull()
            ?? SceneObjectAllocator.AllocatePool($"ItemFace{size}", Bundle, Transform)!.Require<Info>();
        Infos.Owner.IsActive = true;
        this.Require<Widget>().Size = Infos.Require<Widget>().Size;
    }
}
