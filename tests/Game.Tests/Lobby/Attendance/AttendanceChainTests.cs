using Game.Tests.Net;

namespace Game.Tests;

public sealed class AttendanceChainTests() : ServerTest(hasDialogs: true)
{
    /// <summary>The dialogs here claim nothing, so the marks stay, as after a failed claim.</summary>
    [Theory]
    [InlineData(false, false, "Month"), InlineData(true, false, "Month"), InlineData(false, true, "Month Continue")]
    [InlineData(true, true, "Month Continue")]
    public void Each_calendar_opens_at_most_once_for_a_press(bool isMonthNew, bool isRunNew, string opened)
    {
        l_AttendanceMaster.List = [new() { Type = AttendanceType.Accrue, ResetValue = 28 }];
        Connect(false);
        (Cache.Me.newAttendance_Accrue, Cache.Me.newAttendance_Continue) = (isMonthNew, isRunNew);
        var ends = 0;
        AttendanceUtil.LobbyPopupEndCallback = () => ends++;
        Assert.Equal((opened, opened, 2), (Press(), Press(), ends));
    }

    private static string Press()
    {
        var opened = new List<string>();
        AttendanceUtil.ShowAttendancePopup(true);
        while (opened.Count < 5
            && (AttendanceUtil.AttendPopup_Month.OrNull() ?? AttendanceUtil.AttendPopup_Continue) is var dialog && dialog)
        {
            opened.Add($"{dialog.Type}".Split('_')[1]);
            dialog.OnClose();
            AttendanceUtil.GoOnAfter(dialog);
        }
        return string.Join(' ', opened);
    }
}
