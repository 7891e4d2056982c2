public sealed class HPPanel : Component
{
    public enum HPType { Me = 1, Enemy, MyHp, MyShield, EnemyHp, EnemyShield, MyDotHp, MyDotShield, EnemyDotHp, EnemyDotShield }
}
