namespace Game.Ui;

/// <summary>One rider's part in a raid.</summary>
/// <param name="Rank">From 1; equals share one.</param>
public readonly record struct RaidShare(c_BattlePlayer Rider, int Rank, int Percent)
{
    /// <summary>The best comes first. The shares of a victory add up to 100: he gets what rounding has left over.</summary>
    public static List<RaidShare> Of(List<c_BattlePlayer> players, bool isWin)
    {
        var riders = players.Where(player => !player.isMonster).OrderByDescending(rider => rider.totalDamage).ToList();
        var total = riders.Sum(rider => (long)rider.totalDamage);
        var shares = riders.ConvertAll(rider => new RaidShare(
            rider, 1 + riders.Count(other => other.totalDamage > rider.totalDamage),
            total > 0 ? (int)(rider.totalDamage * 100L / total) : 0));
        if (isWin && shares.Count > 0) shares[0] = shares[0] with { Percent = 100 - shares.Skip(1).Sum(share => share.Percent) };
        return shares;
    }
}
