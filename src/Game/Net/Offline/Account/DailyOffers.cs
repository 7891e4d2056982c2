namespace Game.Net;

/// <summary>
/// The shop's offers of the day: those rows of its tab that one can buy only so often. What is without limit there stays every day.
/// </summary>
public sealed class DailyOffers
{
    private const int OfADay = 4;

    /// <summary>For which day they were drawn.</summary>
    public DateTime Day { get; set; }
    /// <summary>Their products.</summary>
    public List<int> Shown { get; set; } = [];
    /// <summary>How often each was bought.</summary>
    public Dictionary<int, int> Bought { get; set; } = [];
    /// <summary>How often the player has paid for others since the day began.</summary>
    public int Refreshes { get; set; }

    public static int TabId => l_SystemVariable.GetData(SystemVariable.dailytap, 0);

    public int StockOf(l_TabView row) => row.BuyCount - Bought.GetValueOrDefault(row.Id);

    public void CatchUp(OfflineCharacter rider)
    {
        if (Day == rider.Day) return;
        (Day, Refreshes) = (rider.Day, 0);
        Draw(rider.Arena);
    }

    public void Replace(OfflineCharacter rider)
    {
        Refreshes++;
        Draw(rider.Arena);
    }

    /// <summary>None that was there just before, and only what is of use in the rider's arena.</summary>
    private void Draw(int arena)
    {
        var rows = l_TabView.List.Where(row => row.TabId == TabId && row.BuyCount > 0 && arena >= row.OnValue && arena <= row.OffValue);
        Shown = [.. rows.Select(row => row.Id).Except(Shown).OrderBy(_ => EngineRandom.Range(0, int.MaxValue)).Take(OfADay)];
        Bought = [];
    }
}
