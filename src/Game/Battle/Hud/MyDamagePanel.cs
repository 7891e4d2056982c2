/// <summary>What the player takes, by the kind of the blow. Where a kind has several places, they are used in turn.</summary>
public sealed class MyDamagePanel : Component
{
    public enum GotHitType { HeadShot = 1, Weak, Instant, Dot, ShieldSuccess }

    public FightNumber[] HeadShot, Weak, Instant, Dot, ShieldSuccess;

    private readonly Dictionary<GotHitType, int> shown = [];

    public void SetMyDamageText(GotHitType type, int amount)
    {
        var places = type switch
        {
            GotHitType.HeadShot => HeadShot,
            GotHitType.Weak => Weak,
            GotHitType.Instant => Instant,
            GotHitType.Dot => Dot,
            _ => ShieldSuccess,
        };
        var turn = shown.GetValueOrDefault(type);
        shown[type] = turn + 1;
        places[turn % places.Length].Show($"{amount}", fromStart: type == GotHitType.ShieldSuccess);
    }
}
