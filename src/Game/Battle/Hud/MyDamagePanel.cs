public sealed class MyDamagePanel : Component
{
    public enum GotHitType { HeadShot = 1, Weak, Instant, Dot, ShieldSuccess }
}
