namespace Game.Battle;

/// <summary>The player's own arms and weapon, as he sees them.</summary>
public sealed class CharacterHUD : Component
{
    public PartsAttachment BowPoint, CrossbowLPoint, CrossbowRPoint;
    public LinkPoint linkPointString, linkPointArrow, linkPointCbArrowL, linkPointCbArrowR;

    public ModelShadowController? shadowCtrler { get; set; }

    /// <summary>From his own eyes the crossbow lies in the other hand than on the field.</summary>
    public void Attach(CharacterPartsData part) =>
        this.Require<PlayerAnimationBow>().SetWeaponType(part, BowPoint, CrossbowRPoint, CrossbowLPoint, false);

    /// <summary>A weapon enchanted to the limit glows in the colour of its rank.</summary>
    public void EnchantCheck(SkeletalModel model)
    {
        var glow = PlayerCostume.GlowOf(model.Costume.weapon);
        foreach (var point in new[] { BowPoint, CrossbowLPoint, CrossbowRPoint })
            if (point) point.EnchantEffect(glow);
    }
}
