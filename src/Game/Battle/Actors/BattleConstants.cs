namespace Game.Battle;

public static class BattleConstants
{
    // Buffs that only the player's HP bar shows.
    public const int KnockBackBuffID = 10004;
    public const int StunBuffID = 10005;

    // Where the arms hang in front of the camera.
    public static readonly Vec3 PositionForHUDArm = new(-1.631f, -1.468f, -0.1f);
    public static readonly Vec3 EulerForHUDArm = new(0, 90, 0);
}
