namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>How a chest's wait is told, and how it ends.</summary>
public static partial class LobbyArenaBoxUtil
{
    private static readonly UI_MESSAGE[] LongTimes =
        [PVPRankingRewardPopup_04, AttendanceNum, PVPRankingRewardPopup_10, PVPRankingRewardPopup_11, PVPRankingRewardPopup_12];

    /// <summary>The two largest units.</summary>
    /// <param name="isLock">It is the whole wait of a chest that was not started, which needs no "0 s".</param>
    public static string TimeText(TimeSpan left, bool isLock) => left switch
    {
        { TotalMinutes: < 1 } => UIHelper.GetLocalSwitchUI(SecondCount, left.Seconds),
        { TotalHours: < 1 } when left.Seconds != 0 || !isLock => UIHelper.GetLocalSwitchUI(RecordTime, left.Minutes, left.Seconds),
        _ => UIHelper.GetSeasonReaminTimeStr(LongTimes, left.Ticks, true),
    };

    public static bool IsCountingDown(TimeBox box) => box.State is TimeBox.cnst_iBoxStateOpening or TimeBox.cnst_iBoxStateFreeOpening;

    /// <summary>A chest whose time is up counts as ready without asking the server, so that the next one can be started.</summary>
    public static void Ripen(TimeBox box)
    {
        if (!IsCountingDown(box) || box.OpenTime > GetNowServerTime()) return;
        var isOfArena = l_Item.Find(box.ItemId)?.SubCategory == ItemSubCategory.ArenaBox;
        box.State = isOfArena ? TimeBox.cnst_iBoxStateUnLocked : TimeBox.cnst_iBoxStateFreeUnLocked;
    }

    public static ArenaChestTime GetArenaChestBox(Transform slot)
    {
        var made = SceneObjectAllocator.AllocatePool(nameof(ArenaChestTime), SystemResourcePath.CommonUIAssetBundle, slot)!;
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        return made.Require<ArenaChestTime>();
    }
}
