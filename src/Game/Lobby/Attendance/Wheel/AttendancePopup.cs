namespace Game.Lobby;

/// <summary>The wheel and the rewards for certain hours. It asks the server about both whenever a page is chosen.</summary>
public sealed class AttendancePopup : BasePopupForm
{
    public Toggle[] AttendanceToggle = [];
    public BaseTab[] AttendanceTab = [];

    private bool isButtonBlock;

    public override EFormType Type => EFormType.AttendancePopup;

    public DateTime NowServerTime { get; private set; }
    public vt_Attendance? MiniAtt { get; private set; }
    public List<vt_Attendance> ConnectAttList { get; private set; } = [];
    public vt_Attendance? LastConnectAtt => CheckLastConnectAttendance(ConnectAttList);

    /// <summary>Of equally late ones, the last in the list.</summary>
    public static vt_Attendance? CheckLastConnectAttendance(List<vt_Attendance> records) =>
        records.OrderBy(record => record.LastRewardTimeStamp).LastOrDefault();

    public override void Show()
    {
        base.Show();
        isButtonBlock = false;
        SetToggle(0);
    }

    public void SetToggle(int index)
    {
        foreach (var (i, toggle) in AttendanceToggle.Index()) toggle.Value = i == index;
        CheckNewMark();
    }

    public void OnTabButton()
    {
        if (isButtonBlock) OnRestoreToggle();
        else CheckNewMark();
    }

    public void OnRestoreToggle()
    {
        foreach (var (toggle, tab) in AttendanceToggle.Zip(AttendanceTab)) toggle.Value = tab.IsShow;
    }

    public void OnChangeToggle()
    {
        foreach (var (toggle, tab) in AttendanceToggle.Zip(AttendanceTab))
            if (toggle.Value) tab.Show();
            else tab.Hide();
    }

    /// <summary>Unlocks at once: the request may fail, or be dropped without an answer.</summary>
    public void CheckNewMark()
    {
        if (!this) return;
        isButtonBlock = false;
        AttendanceRpcHelper.GetAttendanceList(this.Then<List<vt_Attendance>>(Take));
    }

    /// <summary>While it is locked, the page cannot be turned and the screen not closed.</summary>
    public void SetEnableButtonLock(bool enable) => isButtonBlock = enable;

    public void OnToastPopup(vt_PlayerItem item)
    {
        if (!ContinuousToastPopup.CreateContinuousToastPopup([item], CheckNewMark)) CheckNewMark();
    }

    public override bool OnBack() => !isButtonBlock;

    public override void OnClose()
    {
        if (!isButtonBlock) base.OnClose();
    }

    private void Take(List<vt_Attendance>? records)
    {
        MiniAtt = records?.Find(record => record.Type == AttendanceType.MiniGame);
        ConnectAttList = records?.FindAll(record => record.Type == AttendanceType.PartTime) ?? [];
        AttendanceRpcHelper.CheckTime(this.Then<DateTime>(now =>
        {
            NowServerTime = now;
            if (!isButtonBlock) OnChangeToggle();
        }));
    }
}
