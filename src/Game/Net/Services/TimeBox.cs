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
}
