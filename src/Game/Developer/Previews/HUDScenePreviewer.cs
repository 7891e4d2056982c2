namespace Game.Developer;

/// <summary>A rider's arms and weapon as he sees them, before a camera.</summary>
public sealed class HUDScenePreviewer
{
    private SceneObject? hud;

    private PlayerAnimationBow? Weapon => hud.OrNull()?.Get<PlayerAnimationBow>();

    public void Show(Camera eyes, SkeletalModel rider)
    {
        Hide();
        hud = SceneObjectAllocator.AllocatePool("HUD_HN_Arms", SystemResourcePath.SceneBattleAssetBundle, eyes.Transform)!;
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
            if (worn != 0) PutOn(worn, ItemMainCategory.Armor, part => place.Attach(part));
        }
        PutOn(rider.Costume.weapon, ItemMainCategory.Weapon, hud.Require<CharacterHUD>().Attach);

        void PutOn(int itemId, ItemMainCategory category, Action<CharacterPartsData> attach)
        {
            var part = ModelManager.I.FindPrefabWithId(itemId, rider.ModelBodyType, category);
            if (!part) return;
            attach(part);
            Pools.Despawn(part.Transform);
        }
    }

    public void Hide()
    {
        if (hud) hud.Destroy();
        hud = null;
    }

    public void Pull() => Weapon.OrNull()?.TriggerPull();
    public void Fire(bool isLastArrow) => Weapon.OrNull()?.TriggerFire(isLastArrow);
}
