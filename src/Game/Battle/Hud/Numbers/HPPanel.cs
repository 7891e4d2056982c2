namespace Game.Battle;

/// <summary>Health and shield that the player or the opponent wins back: at once, or bit by bit around a few places.</summary>
public sealed class HPPanel : Component
{
    public enum HPType { Me = 1, Enemy, MyHp, MyShield, EnemyHp, EnemyShield, MyDotHp, MyDotShield, EnemyDotHp, EnemyDotShield }

    public FightNumber TxtMyHp, TxtMyShield, TxtEnemyHp, TxtEnemyShield;
    /// <summary>Copied as often as there are gains at the same time.</summary>
    public FightNumber TxtMyDotHp, TxtMyDotShield, TxtEnemyDotHp, TxtEnemyDotShield;
    public Transform[] Randomarents;

    private readonly Dictionary<HPType, List<FightNumber>> copies = [];
    private int Randomseed;

    public void SetHPUpText(HPType type, int amount)
    {
        var number = type switch
        {
            HPType.MyHp => TxtMyHp,
            HPType.MyShield => TxtMyShield,
            HPType.EnemyHp => TxtEnemyHp,
            HPType.EnemyShield => TxtEnemyShield,
            HPType.MyDotHp => FreeCopy(type, TxtMyDotHp),
            HPType.MyDotShield => FreeCopy(type, TxtMyDotShield),
            HPType.EnemyDotHp => FreeCopy(type, TxtEnemyDotHp),
            HPType.EnemyDotShield => FreeCopy(type, TxtEnemyDotShield),
            _ => null,
        };
        if (number) number.Show($"+{amount:N0}");
    }

    /// <summary>The battle is over.</summary>
    public void Release()
    {
        foreach (var copy in copies.Values.SelectMany(made => made)) copy.Owner.Destroy();
        copies.Clear();
    }

    /// <summary>
    /// Never where the last one appeared. The place comes from the battle's own random numbers: one draw for each gain, seen or not.
    /// </summary>
    private FightNumber FreeCopy(HPType type, FightNumber template)
    {
        var place = BRRandom.Random.Range(0, Randomarents.Length);
        Randomseed = place == Randomseed ? (place + 1) % Randomarents.Length : place;
        if (!copies.TryGetValue(type, out var made)) copies[type] = made = [];
        var free = made.Find(copy => !copy.IsShown);
        if (free == null) made.Add(free = template.Owner.Copy(Randomarents[Randomseed]).Require<FightNumber>());
        free.Transform.MoveUnder(Randomarents[Randomseed], false);
        return free;
    }
}
