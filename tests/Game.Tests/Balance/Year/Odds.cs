namespace Game.Tests.Balance.Year;

/// <summary>
/// How often a rider wins a stage, by his strength. What the balance tests ask of the tables is taken as given here: with the advised
/// strength he wins nearly every one.
/// </summary>
internal static class Odds
{
    private const int EvenFight = 50, UsualStage = 88, WeakerByThat = 80, Worst = 3, Best = 96;

    /// <param name="attack">As advised.</param>
    /// <param name="health">The same.</param>
    public static int OfStage(OfflineCharacter rider, int attack, int health)
    {
        var status = StatusOf(rider);
        var share = Math.Sqrt(UIHelper.getDPS(WeaponOf(rider), status) / attack * UIHelper.getViabilityNum(status) / health);
        return Math.Clamp(
            (int)(UsualStage + (UsualStage - EvenFight) * Math.Log(share) / -Math.Log(WeakerByThat / 100.0)), Worst, Best);
    }

    public static bool Draw(int percent) => EngineRandom.Range(0, 100) < percent;

    private static vt_PlayerItem WeaponOf(OfflineCharacter rider) => rider.Item(rider.Costume.Weapon);

    private static c_PlayerStatus StatusOf(OfflineCharacter rider) => c_PlayerStatus.CalculatePlayerStatus(
        rider.Skills, vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items), l_Character.Find(rider.Player.Level)!,
        rider.Player.BodyType, l_Weapon.Find(WeaponOf(rider).ItemId)!);
}
