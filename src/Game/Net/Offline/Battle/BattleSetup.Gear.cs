namespace Game.Net;

public sealed partial class BattleSetup
{
    private static c_BattlePlayerWeapon Gear(long playerId, l_Weapon row, c_PlayerStatus strength) => new()
    {
        playerId = playerId, WeaponId = row.Id, weaponCategory = row.SubCategory, MaxMag = row.MaxMAG,
        PullingTime = strength.CalcPullingTime,
        ReloadTime = strength.CalcReloadTime, StunTime = row.HorseHeadStunTime, RapidTime = row.RapidTime,
        RecoilAngle = row.RecoilAngle, RecoilDirect = row.RecoilDirect, RecoilTimeMSec = row.RecoilMsec, RecoverTimeMSec = row.RecoverMsec,
        MaxAimFOV = row.MaxAimFOV, ZoomOutSpeed = row.ZoomOutSpeed,
        MaxAimDuration = row.MaxAimDuration, MaxUnstableAimDuration = row.MaxUnstableAimDuration,
        gyroSensMinZoomX = row.GyroSensMinzoomX, gyroSensMinZoomY = row.GyroSensMinzoomY, gyroSensMaxZoomX = row.GyroSensMaxzoomX,
        gyroSensMaxZoomY = row.GyroSensMaxzoomY, aimAccelerationX = row.AimAccelerationX, aimAccelerationY = row.AimAccelerationY,
        HeadDmgIncPercent = row.HeadDmgIncPercent, BodyDmgIncPercent = row.BodyDmgIncPercent,
        HorseHeadDmgIncPercent = row.HorseHeadDmgIncPercent, HorseBodyDmgIncPercent = row.HorseBodyDmgIncPercent,
        WeakDmgIncPercent1 = row.WeakDmgIncPercent1, WeakDmgIncPercent2 = row.WeakDmgIncPercent2,
        WeakDmgIncPercent3 = row.WeakDmgIncPercent3, WeakDmgIncPercent4 = row.WeakDmgIncPercent4,
        WeakDmgIncPercent5 = row.WeakDmgIncPercent5,
        BaseOptionValueMin = row.BaseOptionValueMin, BaseOptionValueMax = row.BaseOptionValueMax, RandomDmgRate = row.RadomDmgRate,
        AimCancelRate = row.AimCancelRate, AimCancelDefRate = row.AimCancelDefRate, AimCancelAngle = row.AimCancelAngle,
        AimCancelTime = row.AimCancelTime,
    };

    private static c_BattlePlayerVehicle Gear(long playerId, l_Vehicle row) => new()
    {
        playerId = playerId, acceleration = row.Acceleration, directionSwitch = row.DirectionSwitch, speed = row.Speed,
        freezeDuration = row.FreezeDuration,
    };

    /// <summary>Claws and breath, as a weapon that strikes between the monster's least and most damage. No hit breaks its aim.</summary>
    private static c_BattlePlayerWeapon Gear(long playerId, l_Monster row) => new()
    {
        playerId = playerId, HeadDmgIncPercent = 100, BodyDmgIncPercent = 100, HorseHeadDmgIncPercent = 100, HorseBodyDmgIncPercent = 100,
        BaseOptionValueMin = row.MinDamage, BaseOptionValueMax = row.MaxDamage, AimCancelDefRate = 100,
        RandomDmgRate = row.MaxDamage == 0 ? 0 : (row.MaxDamage - row.MinDamage) * 50 / row.MaxDamage,
    };
}
