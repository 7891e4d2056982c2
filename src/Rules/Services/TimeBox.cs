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

    private double SecondsLeft => (OpenTime - ServerClock.Now).TotalSeconds;

    public int RemainSecsToOpen() => Math.Max(0, (int)SecondsLeft);

    /// <summary>The gold bars for which the box opens at once: so many for each share of the time that is left, rounded up.</summary>
    public DiffMoney calcChargeForChagne()
    {
        var price = l_SystemVariable.GetData<float>(SystemVariable.InstantCompletG);
        var share = l_SystemVariable.GetData<float>(SystemVariable.InstantCompletK);
        return new() { MoneyCategory = ItemSubCategory.Goldbar, MoneyAmount = Math.Max(0, (int)MathF.Ceiling(price * ((float)SecondsLeft / share))) };
    }
}
