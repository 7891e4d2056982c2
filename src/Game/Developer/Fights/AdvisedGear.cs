namespace Game.Developer;

/// <summary>Weighs a rider's bow and armour until they give what a fight advises.</summary>
internal static class AdvisedGear
{
    /// <param name="attack">Damage a second.</param>
    /// <param name="toughness">As the bag shows it.</param>
    public static void Strengthen(OfflineCharacter rider, float attack, float toughness)
    {
        var worn = vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items);
        var weapon = worn.Single(static item => item.Item.MainCategory == ItemMainCategory.Weapon);
        List<vt_PlayerItem> armour = [.. worn.Where(static item => item.BaseStatType is StatOption.Health or StatOption.Shield)];
        // Each option also raises others a little, so it takes some rounds.
        for (var i = 0; i < 10; i++)
        {
            var status = c_PlayerStatus.CalculatePlayerStatus(
                rider.Skills, worn, l_Character.Find(rider.Player.Level)!, rider.Player.BodyType, l_Weapon.Find(weapon.ItemId)!);
            weapon.BaseStatValue += Maths.Round(weapon.BaseStatValue * (attack / UIHelper.getDPS(weapon, status) - 1));
            var share = Maths.Round((toughness - UIHelper.getViabilityNum(status)) / armour.Count);
            // A strong outfit for a weak fight has pieces that would fall below nothing.
            foreach (var piece in armour) piece.BaseStatValue = Math.Max(1, piece.BaseStatValue + share);
        }
    }
}
