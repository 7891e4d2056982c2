namespace Rules;

public sealed partial class l_Equip
{
    /// <summary>What a build shows in a slot where nothing is worn, or 0.</summary>
    public static int GetBaseLookItemId(BodyType bodyType, EquipSlotType equipSlotType) =>
        List.Find(row => row.BodyType == bodyType && l_Item.GetEquipSlotType(l_Item.Find(row.ItemId)) == equipSlotType)?.ItemId ?? 0;
}
