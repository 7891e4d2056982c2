/// <summary>The places of a rider's parts.</summary>
public sealed class PlayerCostume : Component
{
    public PartsAttachment HeadPoint, FacePoint, ArmsPoint, BowPoint, CrossbowLPoint, CrossbowRPoint, BodyPoint, LegsPoint;

    public static Colour GetEnchantRankColor(int rank) => throw new NotImplementedException();
    public void EnchantWeapon(int rank) => throw new NotImplementedException();
}
