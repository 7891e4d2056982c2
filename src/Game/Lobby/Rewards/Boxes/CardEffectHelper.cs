namespace Game.Lobby;

/// <summary>The glow on the card of a lucky draw.</summary>
public static class CardEffectHelper
{
    public static l_ItemGroup? GetItemGroup(int itemId) => l_ItemGroup.List.Find(row => row.ItemID == itemId);

    /// <summary>Empty for a card without one.</summary>
    public static string GetEffectName(int effectType) =>
        effectType == l_SystemVariable.GetData<int>("ItemGroupEffect_Special") ? "FX_Ui_CardGrade 02"
        : effectType == l_SystemVariable.GetData<int>("ItemGroupEffect_Normal") ? "FX_Ui_CardGrade 03"
        : "";

    /// <summary>Takes the place of the glow that the card had for another item.</summary>
    /// <returns>Whether the item has one.</returns>
    public static bool CreateEffect(int itemId, Transform trans)
    {
        foreach (var former in trans.Children.ToArray()) former.Owner.DestroyNow();
        if (GetItemGroup(itemId) is not { } row || GetEffectName(row.Effect) is not { Length: > 0 } name) return false;
        var effect = SceneObjectAllocator.AllocatePool(name, SystemResourcePath.NewUIAssetBundle, trans);
        if (effect) UIManager.InitializeTransform(effect.Transform);
        return true;
    }
}
