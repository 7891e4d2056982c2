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
        (arms, boots, weapon, vehicle) = (look.ArmsLook, look.BootsLook, look.WeaponLook, look.VehicleLook);
    }
}
