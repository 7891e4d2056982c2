namespace Game.Developer;

/// <summary>A rider's arms and weapon as he sees them, before a camera.</summary>
public sealed class HUDScenePreviewer
{
    private SceneObject? hud;

    private PlayerAnimationBow? Weapon => hud.OrNull()?.Get<PlayerAnimationBow>();

    public void Show(Camera eyes, SkeletalModel rider)
    {
        Hide();
        hud = SceneObjectAllocator.AllocatePool("HUD_HN_Arms", "scenebattle.assetbundle", eyes.Transform)!;
        (hud.Transform.LocalPosition, hud.Transform.LocalEuler, hud.Transform.LocalScale) =
            (BattleConstants.PositionForHUDArm, BattleConstants.EulerForHUDArm, Vec3.One);
        foreach (var place in hud.AllBelow<PartsAttachment>())
        {
            var worn = place.PartsType switch
            {
                CharacterPartsType.ARMS => rider.Costume.arms,
                CharacterPartsType.BODY => rider.Costume.chest,
                _ => 0,
            };
            if (worn != 0) ModelManager.I.PutOn(worn, rider.ModelBodyType, ItemMainCategory.Armor, part => place.Attach(part));
        }
        ModelManager.I.PutOn(rider.Costume.weapon, rider.ModelBodyType, ItemMainCategory.Weapon, hud.Require<CharacterHUD>().Attach);
    }

    public void Hide()
    {
        if (hud) hud.Destroy();
        hud = null;
    }

    public void Pull() => Weapon.OrNull()?.TriggerPull();
    public void Fire(bool isLastArrow) => Weapon.OrNull()?.TriggerFire(isLastArrow);
}
