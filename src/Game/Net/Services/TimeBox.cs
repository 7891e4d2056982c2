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

    /// <param name="serverNow">The server's time, by which boxes open.</param>
    public int RemainSecsToOpen(DateTime serverNow) => Math.Max(0, (int)(OpenTime - serverNow).TotalSeconds);

    /// <summary>The gold bars for which the box opens at once: so many for each begun share of the time that is left.</summary>
    /// <param name="serverNow">The server's time, by which boxes open.</param>
    public DiffMoney calcChargeForChagne(DateTime serverNow)
    {
        var price = l_SystemVariable.GetData<float>(SystemVariable.InstantCompletG);
        var share = l_SystemVariable.GetData<float>(SystemVariable.InstantCompletK);
        var left = (float)(OpenTime - serverNow).TotalSeconds;
        return new() { MoneyCategory = ItemSubCategory.Goldbar, MoneyAmount = Math.Max(0, (int)MathF.Ceiling(price * (left / share))) };
    }
}
