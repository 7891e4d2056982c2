namespace Game.Lobby;

/// <summary>The calendar of the month. Opening it claims the day's reward and stamps the day.</summary>
public sealed class AttendancePopup_Month : AttendanceDialog
{
    public Label ResetLabel, TitleLabel;

    /// <summary>All days but the last, which has a place of its own.</summary>
    public UIDraggablePanel2 DayInfoList;
    public AttendanceMonthItem LastDay;

    private List<l_ItemGroup> rewards = [];
    private int daysStamped;
    private bool canClose = true;

    /// <summary>Claimed, and not yet told of.</summary>
    private vt_PlayerItem? _Reward;

    public static AttendancePopup_Month? Instance => Live<AttendancePopup_Month>.Instance;
    public static bool IsAlive => Instance != null;

    public override EPopUpType Type => EPopUpType.AttendancePopup_Month;

    public override void Show()
    {
        base.Show();
        Live<AttendancePopup_Month>.Set(this);
    }

    public void Init(vt_Attendance? record)
    {
        // A panel may be filled again while its claim is under way.
        if (!canClose) return;
        var calendar = AttendanceUtil.GetAttendanceMasterInfo(AttendanceType.Accrue);
        rewards = AttendanceUtil.GetItemGroupList(AttendanceUtil.GetAttendanceList(calendar));
        daysStamped = AttendanceUtil.GetLastRewardDay(record);
        var length = calendar?.ResetValue ?? 0;
        // The mark may be older than midnight.
        var isDue = Cache.Me.newAttendance_Accrue || daysStamped < length && WasLastPaidBeforeToday(record);
        CreateDayCard();
        SetLabel(length, daysStamped + (isDue ? 1 : 0));
        if (isDue) GetReward(length);
    }

    /// <summary>Not while the claim is under way; during the stamp it only cuts that short.</summary>
    public override void OnClose()
    {
        if (!canClose) TellReward();
        else
        {
            Live<AttendancePopup_Month>.Release(this);
            base.OnClose();
        }
    }

    /// <summary>A stamp that is broken off must not leave the panel locked.</summary>
    protected override void OnDisabled()
    {
        if (_Reward is not null) (_Reward, canClose) = (null, true);
    }

    private static bool WasLastPaidBeforeToday(vt_Attendance? record) =>
        record is { Day: > 0, LastRewardTimeStamp: var paid } && paid != default && paid.Date < ServerClock.Now.Date;

    private void CreateDayCard()
    {
        DayInfoList.Fill<AttendanceMonthItem>(rewards.Count - 1,
            (card, day) => card.SetItem(day, rewards[day], daysStamped, rewards.Count));
        DayInfoList.RelocateWithSeq(Math.Min(daysStamped, rewards.Count - 2));
        LastDay.Owner.IsActive = rewards.Count > 0;
        if (rewards.Count > 0) LastDay.SetItem(rewards.Count - 1, rewards[^1], daysStamped, rewards.Count);
    }

    private void SetLabel(int length, int attended)
    {
        ResetLabel.Text = attended < length
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttandanceResetDay, length - attended)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.CalendarFull);
        TitleLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendanceTip, attended);
    }

    private void GetReward(int length)
    {
        canClose = false;
        AttendanceRpcHelper.GetAttendanceReward(this.ThenQuietly<vt_PlayerItem>(Stamp, Refused));

        void Stamp(vt_PlayerItem? reward)
        {
            (_Reward, canClose) = (reward, reward is null);
            var today = daysStamped++;
            if (Owner.InScene) StartRoutine(RewardAni(today));
            else TellReward();
        }

        void Refused()
        {
            canClose = true;
            SetLabel(length, daysStamped);
        }
    }

    private IEnumerator RewardAni(int today)
    {
        var card = DayInfoList.Rows<AttendanceMonthItem>().Append(LastDay).FirstOrDefault(one => one.Day == today);
        if (card) card.PlayAnimation();
        while (card && card.IsAniPlaying()) yield return null;
        TellReward();
    }

    private void TellReward()
    {
        if (_Reward is not { } reward) return;
        (_Reward, canClose) = (null, true);
        AttendanceUtil.OnToastPopup(reward, null);
    }
}
