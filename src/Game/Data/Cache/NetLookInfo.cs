namespace Game.Data;

/// <summary>What a figure is put together from: the build and the item in each place.</summary>
public sealed class NetLookInfo
{
    public int bodyType, face, helmet, chest, arms, boots, weapon, vehicle;

    public NetLookInfo()
    {
    }

    public NetLookInfo(NetLookInfo other)
    {
        (bodyType, face, helmet, chest) = (other.bodyType, other.face, other.helmet, other.chest);
        (arms, boots, weapon, vehicle) = (other.arms, other.boots, other.weapon, other.vehicle);
    }

    public NetLookInfo(int bodyType, PlayerLook look)
    {
        (this.bodyType, face, helmet, chest) = (bodyType, look.FaceLook, look.HelmetLook, look.ChestLook);
        (arms, boots) = (look.ArmsLook, look.BootsLook);
        (weapon, vehicle) = (Known(look.WeaponLook, EquipSlotType.Weapon), Known(look.VehicleLook, EquipSlotType.Vehicle));

        // A server may have weapons and mounts that are newer than this program's tables. Nobody rides without.
        int Known(int itemId, EquipSlotType slot) =>
            l_Item.Find(itemId) is null ? l_Equip.GetBaseLookItemId((BodyType)bodyType, slot) : itemId;
    }
}
