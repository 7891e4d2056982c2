/// <summary>The weapon's kick throws the aim off for a moment.</summary>
public sealed class RecoilWeapon : ComponentSingleton<RecoilWeapon>
{
    public float RecoilAngle, RecoilTime, RecoverTime, RecoilStability;
    public Direction RecoilDirection;

    public enum Direction { Random, Left, Right, Up, Down }

    public void StartRecoilAndRecover() => throw new NotImplementedException();
}
