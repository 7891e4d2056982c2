namespace Rules;

public sealed partial class TimeBox
{
    public const int cnst_iBoxVacancy = -3;
    public const int cnst_iBoxStateStarBox = -2;
    public const int cnst_iBoxStateLocked = -1;
    public const int cnst_iBoxStateOpening = 0;
    public const int cnst_iBoxStateUnLocked = 1;
    public const int cnst_iBoxStateFreeOpening = 2;
    public const int cnst_iBoxStateFreeUnLocked = 3;
    public const int cnst_iBoxStateImediateBufUnLocked = 4;

    /// <summary>How a box is opened before its time.</summary>
    public const int ByMoney = 0, ByKey = 1;

    private double SecondsLeft => (OpenTime - ServerClock.Now).TotalSeconds;

    public int RemainSecsToOpen() => Math.Max(0, (int)SecondsLeft);

    /// <summary>What it costs to be spared a wait: so much for each share of the time, rounded up.</summary>
    public static int PriceOfTime(double seconds, ItemSubCategory money)
    {
        var price = money == ItemSubCategory.Gold ? SystemVariable.InstantCompletC : SystemVariable.InstantCompletG;
        var shares = (float)seconds / l_SystemVariable.GetData<float>(SystemVariable.InstantCompletK);
        return (int)MathF.Ceiling(shares * l_SystemVariable.GetData<float>(price));
    }

    /// <summary>The gold bars for which the box opens at once.</summary>
    public DiffMoney calcChargeForChagne() =>
        new() { MoneyCategory = ItemSubCategory.Goldbar, MoneyAmount = Math.Max(0, PriceOfTime(SecondsLeft, ItemSubCategory.Goldbar)) };
}
