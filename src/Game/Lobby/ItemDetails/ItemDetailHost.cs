namespace Game.Lobby;

/// <summary>An item's big card with the panel of its kind, made when it is first needed. Template: commonui:ItemDetail.</summary>
public sealed class ItemDetailHost : Component
{
    public CardSlot Card;

    private readonly List<Component> panels = [];

    /// <param name="compared">What the item's figures are measured against.</param>
    /// <param name="bodyType">Whose clothes are shown; none means the player's own.</param>
    public ItemCard Show(vt_PlayerItem? compared, vt_PlayerItem item, BodyType bodyType = BodyType.None)
    {
        switch (item.Item.MainCategory)
        {
            case ItemMainCategory.Weapon:
                Only<BowDetailInfo>("BowDetailInfo").SetBowInfo(compared, item);
                break;
            case ItemMainCategory.Vehicle:
                Only<HorseDetailInfo>("HorseDetailInfo").SetHorseInfo(compared, item);
                break;
            case ItemMainCategory.Armor or ItemMainCategory.Costume:
                Only<ArmorAccDetailInfo>("ArmorAccCostumeDetailInfo").SetArmorInfo(compared, item);
                break;
            default:
                Only<ResourceDetailInfo>("ResourceDetailInfo").SetItemInfo(item);
                break;
        }
        var card = Card.Show(item, bodyType);
        ExplainClass(card);
        return card;
    }

    /// <summary>Says what the letter on the card means to whoever rests the mouse on it.</summary>
    private void ExplainClass(ItemCard card)
    {
        var clicks = Card.Require<ClickController>();
        if (card.Infos.Quality.Owner.IsActive && l_ItemClass.Find(card.PlayerItem!.Quality) is { } own)
            clicks.SetToolTip(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemClass, EquipHelper.ClassLetter(own)),
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemClassHint));
        else clicks.SetLongClick(null);
    }

    private T Only<T>(string template) where T : Component
    {
        if (!panels.Exists(panel => panel is T))
            panels.Add(SceneObjectAllocator.AllocatePool(template, SystemResourcePath.NewUIAssetBundle, Transform)!.Require<T>());
        foreach (var panel in panels) panel.Owner.IsActive = panel is T;
        return panels.OfType<T>().First();
    }
}
