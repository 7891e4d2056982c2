namespace Game.Battle;

/// <summary>What one rider of a party has done to the giant, beside the best of them.</summary>
public sealed class DamageMeterView : Component
{
    private const int Thousand = 1000;

    public Label multi_rankLabel, Amount;
    public Slider Meter;

    public static string Figures(long damage) => damage > Thousand ? $"{damage / (double)Thousand:#,##0.##} K" : $"{damage:N0}";

    /// <param name="rank">From 1.</param>
    public void Show(int rank, long damage, long best)
    {
        GameInfoParser.GetBattleContributionLevel(multi_rankLabel, rank);
        (Meter.Value, Amount.Text) = (best == 0 ? 0 : (float)damage / best, Figures(damage));
    }
}
