namespace Game.Lobby;

/// <summary>One of the seven places around the rider in the bag.</summary>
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
        var showsCostume = CosBtn.IsActive = isCostumeView && CostumeKind != ItemSubCategory.None;
        var (category, kind) = showsCostume ? (ItemMainCategory.Costume, CostumeKind) : (Category, Kind);
        var item = worn.Find(it => it.Item.MainCategory == category && (kind == ItemSubCategory.None || it.Item.SubCategory == kind));
        CosView.IsActive = Cache.Me.SelectedPlayer!.ShowsCostume(CostumeKind);
        NoEquip.IsActive = item is null;
        if (item is null)
        {
            Card.Clear();
            return;
        }
        var card = Card.Show(item);
        card.LockActive(item.IsLocked);
        card.SetClick(pressed);
    }

    public void ClickCostumeView() => this.Above<InventoryForm>()!.ChangeCostumeLook(CostumeKind);
}
