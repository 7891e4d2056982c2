namespace Game.Tests.Balance.Year;

/// <summary>
/// How often a rider wins, by his strength. What the balance tests ask of the tables is taken as given here: with the usual gear he wins
/// three duels of four in each arena, with that of the arena before every other one; with the advised strength nearly every stage.
/// </summary>
internal sealed class Odds
{
    private const int EvenFight = 50, UsualStage = 88, WeakerByThat = 80, Worst = 3, Best = 96;

    /// <summary>With so many stars in the last arena, the best rider of all wins what others usually do.</summary>
    private const double StarsOfTheBest = 4 * ArenaBalanceTests.StarStep;

    /// <summary>Of who comes to each arena as usual.</summary>
    private readonly List<double> usual = [];
    private readonly double best = Strength(ArenaBalanceTests.BestOfAll());

    public Odds(OfflineContent content)
    {
        var rider = OfflineOutfitter.Make(Archer.Id, Archer.Id, "Maren", BodyType.Normal, content.Beginner, static () => 1);
        var archer = new Archer(rider);
        foreach (var (place, gear) in ArenaBalanceTests.UsualGear.Index())
        {
            if (l_ArenaPvpReward.List.Find(row => row.ArenaRank == place) is { } pay)
                archer.Grow(ArenaBalanceTests.WinsInAnArena * pay.ExpGrade1, gear);
            usual.Add(Strength(rider));
        }
    }

    private static double Strength(OfflineCharacter rider) => Math.Sqrt(Attack(rider) * Toughness(rider));

    private static double Attack(OfflineCharacter rider) => UIHelper.getDPS(WeaponOf(rider), StatusOf(rider));

    private static double Toughness(OfflineCharacter rider) => UIHelper.getViabilityNum(StatusOf(rider));

    public bool WinsDuel(OfflineCharacter rider)
    {
        var place = rider.Arena - 1;
        var before = place == 0 ? WeakerByThat / 100.0 : usual[place - 1] / usual[place];
        // There the opponents grow with his stars.
        var stars = place < usual.Count - 1 ? 0 : rider.ArenaPoint % ArenaRanks.PointsOfARank;
        var asked = usual[place] * Math.Pow(best / usual[place], stars / StarsOfTheBest);
        return Draw(Percent(ArenaBalanceTests.Meant, Strength(rider) / asked, before));
    }

    /// <param name="attack">As advised.</param>
    /// <param name="health">The same.</param>
    public static int OfStage(OfflineCharacter rider, int attack, int health) =>
        Percent(UsualStage, Math.Sqrt(Attack(rider) / attack * Toughness(rider) / health), WeakerByThat / 100.0);

    public static bool Draw(int percent) => EngineRandom.Range(0, 100) < percent;

    /// <param name="share">His strength, by that which wins usually.</param>
    /// <param name="even">The share with which he wins every other fight.</param>
    private static int Percent(int usually, double share, double even) =>
        Math.Clamp((int)(usually + (usually - EvenFight) * Math.Log(share) / -Math.Log(even)), Worst, Best);

    private static vt_PlayerItem WeaponOf(OfflineCharacter rider) => rider.Item(rider.Costume.Weapon);

    private static c_PlayerStatus StatusOf(OfflineCharacter rider) => c_PlayerStatus.CalculatePlayerStatus(
        rider.Skills, vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items), l_Character.Find(rider.Player.Level)!,
        rider.Player.BodyType, l_Weapon.Find(WeaponOf(rider).ItemId)!);
}
