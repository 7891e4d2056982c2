public static class ArrowUtil
{
    /// <summary>Puts the arrow on the bow of a figure on the field.</summary>
    public static ArrowInstaller InitNonHudArrowInstaller(long playerId, TheCharacter character, BodyType bodyType, ItemSubCategory weaponCategory) =>
        InitNonHudArrowInstaller(playerId, character.playerLinkPoint!, bodyType, weaponCategory);

    public static ArrowInstaller InitNonHudArrowInstaller(long playerId, PlayerLinkPoint points, BodyType bodyType, ItemSubCategory weaponCategory)
    {
        var single = new SingleArrowInstaller(new ArrowFactoryToInstall(CalcArrowScale(weaponCategory, bodyType)));
        single.SetLinkPoint(points.linkPointArrow);
        var installer = new SingleArrowInstallerAdaptor(single);
        installer.InstallDefaultArrows(ProjectileUtil.GetArrowAssetNameFromSlotId(weaponCategory, playerId, 0));
        return installer;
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

    private static void Show(Transform? part, bool isShown)
    {
        if (part) part.Owner.IsActive = isShown;
    }
}
