namespace Game.Battle;

public static class GyroUtil
{
    /// <summary>How fast the aim follows the hand, as weapon and buffs have it now.</summary>
    public static void ApplyGyroParameters(c_BattlePlayerStatus playerStatus) =>
        AccelerometerCamera.I.SmoothSettingTransition(playerStatus);
}
