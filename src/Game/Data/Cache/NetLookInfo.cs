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
        bodyType = other.bodyType;
        face = other.face;
        helmet = other.helmet;
        chest = other.chest;
        arms = other.arms;
        boots = other.boots;
        weapon = other.weapon;
        vehicle = other.vehicle;
    }

    public NetLookInfo(int bodyType, PlayerLook look)
    {
        this.bodyType = bodyType;
        face = look.FaceLook;
        helmet = look.HelmetLook;
        chest = look.ChestLook;
        (arms, boots) = (look.ArmsLook, look.BootsLook);
        (weapon, vehicle) = (Known(look.WeaponLook, EquipSlotType.Weapon), Known(look.VehicleLook, EquipSlotType.Vehicle));

        // A server may have weapons and mounts that are newer than this program's tables. Nobody rides without.
        int Known(int itemId, EquipSlotType slot) =>
            l_Item.Find(itemId) is null ? l_Equip.GetBaseLookItemId((BodyType)bodyType, slot) : itemId;
    }
}
