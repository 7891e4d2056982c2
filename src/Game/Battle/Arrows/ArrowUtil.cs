namespace Game.Battle;

public static class ArrowUtil
{
    /// <summary>A whole bolt would be longer than a hand crossbow.</summary>
    private const float HandBoltScale = 0.62f;

    /// <summary>Puts the arrow on the weapon of a figure on the field, where a single crossbow lies in the left hand.</summary>
    public static ArrowInstaller InitNonHudArrowInstaller(long playerId, TheCharacter character, BodyType bodyType,
        ItemSubCategory weaponCategory) =>
        Install(character.playerLinkPoint!, character.LinkPointCbArrowL!, bodyType, weaponCategory,
            ProjectileUtil.GetArrowAssetNameFromSlotId(weaponCategory, playerId, 0));

    /// <summary>Puts a plain arrow on the weapon of a figure outside a battle, where a single crossbow lies in the right hand.</summary>
    public static ArrowInstaller InitNonHudArrowInstaller(PlayerLinkPoint points, BodyType bodyType, ItemSubCategory weaponCategory) =>
        Install(points, points.linkPointCbArrow!, bodyType, weaponCategory, ProjectileUtil.GetDefaultArrowAssetName(weaponCategory));

    /// <summary>For a crossbow in each hand.</summary>
    public static ArrowInstaller Install(LinkPoint first, LinkPoint second, string? assetName)
    {
        var pair = new AlternatingArrowInstaller(new ArrowFactoryToInstall(HandBoltScale));
        pair.SetLinkPoints(first, second);
        pair.InstallDefaultArrows(assetName);
        return pair;
    }

    /// <summary>For a weapon that holds one arrow, at this point.</summary>
    public static ArrowInstaller Install(LinkPoint point, float arrowScale, string? assetName)
    {
        var single = new SingleArrowInstaller(new ArrowFactoryToInstall(arrowScale));
        single.SetLinkPoint(point);
        single.LoadDefaultArrow(assetName);
        return new SingleArrowInstallerAdaptor(single);
    }

    /// <summary>Smaller people draw shorter arrows.</summary>
    /// <exception cref="Orin2ClientException">No weapon that shoots, or no body.</exception>
    public static float CalcArrowScale(ItemSubCategory weaponCategory, BodyType bodyType)
    {
        if (weaponCategory.IsCrossbowType()) return 1;
        if (!weaponCategory.IsBowType()) throw new Orin2ClientException($"Invalid Weapon:{weaponCategory}");
        return bodyType switch
        {
            BodyType.Normal or BodyType.Small => 0.8f,
            BodyType.Big => 1,
            _ => throw new Orin2ClientException($"Invalid BodyType:{bodyType}"),
        };
    }

    /// <summary>The glow while it is aimed.</summary>
    public static void ShowArrowAimEffect(Transform arrow, bool isShown) => Show(arrow.Child("FX_Aim"), isShown);

    /// <summary>The light and the line of an arrow on its way; before the shooter's own eyes they would hide the target.</summary>
    public static void EnableArrowTrails(Transform arrow, bool isOn)
    {
        Show(arrow.Child("ArrowLineTrail"), isOn);
        Show(arrow.Child("Glow"), isOn);
    }

    public static void EnableArrowCollider(Transform arrow, bool isOn)
    {
        if (arrow.Get<Collider>() is var collider && collider) collider.IsOn = isOn;
        else BattleLog.LogError("Failed to GetComponent<Collider>() from Arrow:{0}", arrow.Owner.Name);
    }

    public static void RestoreArrowScale(Transform arrow) => arrow.LocalScale = Vec3.One;
    public static void SetArrowScale(Transform arrow, float length) => arrow.LocalScale = new(1, 1, length);

    /// <param name="groove">Where the bolt of a single crossbow lies.</param>
    private static ArrowInstaller Install(PlayerLinkPoint points, LinkPoint groove, BodyType bodyType, ItemSubCategory category,
        string? assetName) => category == ItemSubCategory.HandCrossbow
        ? Install(points.linkPointCbArrow!, points.linkPointCbArrowL!, assetName)
        : Install(category.IsBowType() ? points.linkPointArrow! : groove, CalcArrowScale(category, bodyType), assetName);

    private static void Show(Transform? part, bool isShown)
    {
        if (part) part.Owner.IsActive = isShown;
    }
}
