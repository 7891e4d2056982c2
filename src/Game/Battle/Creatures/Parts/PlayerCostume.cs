namespace Game.Battle;

/// <summary>The places of a rider's parts.</summary>
public sealed class PlayerCostume : Component
{
    private static readonly Colour enchantColor = new(1, 1, 1, 0.5f);

    public PartsAttachment HeadPoint, FacePoint, ArmsPoint, BowPoint, CrossbowLPoint, CrossbowRPoint, BodyPoint, LegsPoint;

    private readonly LowMaterials low = new();

    /// <summary>How strongly enchanted things of a rank glow.</summary>
    public static Colour GetEnchantRankColor(int rank) =>
        rank >= 0 && rank < DrawCustomSetting.RankEnchantColors.Length ? DrawCustomSetting.RankEnchantColors[rank] : enchantColor;

    /// <summary>None unless the player wears it, enchanted as far as it goes.</summary>
    public static Colour? GlowOf(int itemId)
    {
        var worn = Cache.Me.SelectedPlayerEquipItem.Find(item => item.ItemId == itemId);
        return worn is not null && worn.Elv >= l_SystemVariable.GetData<int>("EnchantMaxLevel") ? GetEnchantRankColor(worn.Rank) : null;
    }

    public void EnchantWeapon(int rank)
    {
        foreach (var place in new[] { BowPoint, CrossbowRPoint, CrossbowLPoint }) place.EnchantEffect(GetEnchantRankColor(rank));
    }

    /// <summary>A preview of the glow of three ranks.</summary>
    public void EnchantMaterial()
    {
        foreach (var (place, rank) in new[] { (HeadPoint, 1), (BodyPoint, 1), (ArmsPoint, 2), (LegsPoint, 3) })
            place.EnchantEffect(GetEnchantRankColor(rank));
        EnchantWeapon(3);
    }

    /// <summary>Of the places that hold a part.</summary>
    public List<Renderer> CollectRenderers() =>
    [
        .. new[] { HeadPoint, FacePoint, ArmsPoint, BodyPoint, LegsPoint, BowPoint, CrossbowRPoint, CrossbowLPoint }
            .Where(place => place.AttachedRenderer).Select(place => place.AttachedRenderer!),
    ];

    public void ChangeMaterialLow() => low.PutOn(CollectRenderers());
    public void ResetMaterial() => low.TakeOff();
}
