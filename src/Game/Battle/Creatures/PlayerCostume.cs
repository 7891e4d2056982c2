namespace Game.Battle;

/// <summary>The places of a rider's parts.</summary>
public sealed class PlayerCostume : Component
{
    private static readonly Colour enchantColor = new(1, 1, 1, 0.5f);

    public PartsAttachment HeadPoint, FacePoint, ArmsPoint, BowPoint, CrossbowLPoint, CrossbowRPoint, BodyPoint, LegsPoint;

    /// <summary>How strongly enchanted things of a rank glow.</summary>
    public static Colour GetEnchantRankColor(int rank) =>
        rank >= 0 && rank < DrawCustomSetting.RankEnchantColors.Length ? DrawCustomSetting.RankEnchantColors[rank] : enchantColor;

    public void EnchantWeapon(int rank)
    {
        foreach (var place in new[] { BowPoint, CrossbowRPoint, CrossbowLPoint }) place.EnchantEffect(GetEnchantRankColor(rank));
    }
}
