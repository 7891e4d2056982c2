namespace Game.Lobby;

/// <summary>The base of a dialog that lays out one reward a day on places of its template.</summary>
public class BaseAttendancePopup : BaseDialog
{
    public Transform[] ItemPosList = [];
    public SceneObject RewardItem;

    public List<AttendanceRewardItem> attendanceRewardList { get; } = [];

    /// <summary>As many days as there are both places and rewards.</summary>
    /// <param name="day">How many are stamped.</param>
    public void FindItemSlot(List<l_ItemGroup> rewards, int day)
    {
        foreach (var (i, (place, reward)) in ItemPosList.Zip(rewards).Index())
        {
            var slot = RewardItem.Copy(place).Require<AttendanceRewardItem>();
            slot.InitReswardItem(reward, i + 1, i < day);
            attendanceRewardList.Add(slot);
        }
    }
}
