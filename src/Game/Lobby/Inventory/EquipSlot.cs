namespace Game.Lobby;

/// <summary>One of the seven places around a rider.</summary>
public sealed class EquipSlot : Component
{
    public ItemMainCategory Category;
    /// <summary>None takes every kind of the category.</summary>
    public ItemSubCategory Kind;
    /// <summary>What the costume view shows in its place; none for a slot that stays as it is.</summary>
    public ItemSubCategory CostumeKind;

    public CardSlot Card;
    /// <summary>The look of the empty slot; the switch of a costume piece, and its mark for "shown".</summary>
    public SceneObject NoEquip, CosBtn, CosView;

    public void Show(List<vt_PlayerItem> worn, bool isCostumeView, Click pressed)
    {
        CosBtn.IsActive = isCostumeView && CostumeKind != ItemSubCategory.None;
        CosView.IsActive = Cache.Me.SelectedPlayer!.ShowsCostume(CostumeKind);
        // Only the bag has a shelf, and not in Last Rider.
        NoEquip.Require<BoxCollider>().IsOn = !SurvivalUtil.bInnerSurvival;
        TouchListener.Of(NoEquip).Clicked = _ => ClickEmpty();
        if (ShowPiece(worn, isCostumeView, BodyType.None, pressed) is { } item) Card.Card!.LockActive(item.IsLocked);
    }

    /// <summary>Of any rider, without the marks and switches of one's own gear.</summary>
    public vt_PlayerItem? ShowPiece(List<vt_PlayerItem> worn, bool isCostumeView, BodyType wearer, Click pressed)
    {
        var showsCostume = isCostumeView && CostumeKind != ItemSubCategory.None;
        var (category, kind) = showsCostume ? (ItemMainCategory.Costume, CostumeKind) : (Category, Kind);
        var item = worn.Find(it => it.Item.MainCategory == category && (kind == ItemSubCategory.None || it.Item.SubCategory == kind));
        NoEquip.IsActive = item is null;
        if (item is null) Card.Clear();
        else Card.Show(item, wearer).SetClick(pressed);
        return item;
    }

    public void ClickCostumeView() => this.Above<InventoryForm>()!.ChangeCostumeLook(CostumeKind);

    /// <summary>Leads to what would fill it.</summary>
    private void ClickEmpty() => this.Above<InventoryForm>()!.ShowShelf(CosBtn.IsActive ? ItemMainCategory.Costume : Category);
}
