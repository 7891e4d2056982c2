public static class ArrowUtil
{
    /// <summary>Shows the arrow on the weapon of a figure on the field.</summary>
    public static ArrowInstaller InitNonHudArrowInstaller(long playerId, TheCharacter character, BodyType bodyType, ItemSubCategory weaponCategory) =>
        throw new NotImplementedException();
}
