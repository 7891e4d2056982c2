namespace Game.Lobby;

/// <summary>The buttons that both sides of the <see cref="ItemDetailInfoPopup"/> have, and where they lead.</summary>
public sealed class ItemButtons : Component
{
    public SceneObject _LockOn, _LockOff;
    public Button BuildUp, Advancement;

    public static void Enchant(vt_PlayerItem item)
    {
        if (UIManager.BaseScene!.ShowFormType(EFormType.ItemEnchantForm, false) is ItemEnchantForm forge) forge.SetEnchantItem(item);
    }

    public static void Evolve(vt_PlayerItem item)
    {
        if (UIManager.BaseScene!.ShowFormType(EFormType.ItemAdvancementForm, false) is ItemAdvancementForm forge) forge.SetTargetItem(item);
    }

    public void Show(vt_PlayerItem item)
    {
        (_LockOn.IsActive, _LockOff.IsActive) = (item.IsLocked, !item.IsLocked);
        BuildUp.Owner.IsActive = Advancement.Owner.IsActive = item.IsEquipment;
        BuildUp.IsOn = ItemGrowth.NextLevelOf(item) is not null;
        Advancement.IsOn = ItemGrowth.NextRankOf(item) is not null;
    }
}
