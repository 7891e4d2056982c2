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
        return Card.Show(item, bodyType);
    }

    private T Only<T>(string template) where T : Component
    {
        if (!panels.Exists(panel => panel is T))
            panels.Add(SceneObjectAllocator.AllocatePool(template, SystemResourcePath.NewUIAssetBundle, Transform)!.Require<T>());
        foreach (var panel in panels) panel.Owner.IsActive = panel is T;
        return panels.OfType<T>().First();
    }
}
