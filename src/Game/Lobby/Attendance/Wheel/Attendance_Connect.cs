namespace Game.Lobby;

using static SystemVariable;

/// <summary>
/// The three spans of the day that reward a visit, and the time to the next. No call claims such a reward, so none is ever offered
/// unless somebody sets <see cref="isReward"/>.
/// </summary>
public sealed class Attendance_Connect : BaseTab
{
    private static readonly (SystemVariable Start, SystemVariable End, SystemVariable Group, UI_MESSAGE Text)[] Spans =
    [
        (ConnectRewardStart1, ConnectRewardEnd1, ConnectRewardGroup1, UI_MESSAGE.AttendancePopup_connect_04),
        (ConnectRewardStart2, ConnectRewardEnd2, ConnectRewardGroup2, UI_MESSAGE.AttendancePopup_connect_05),
        (ConnectRewardStart3, ConnectRewardEnd3, ConnectRewardGroup3, UI_MESSAGE.AttendancePopup_connect_06),
    ];

    public Label stateLabel;
    public Countdown TimeLabel;
    public SceneObject GetButtonOn, GetButtonOff;

    /// <summary>One for each span: its hours, its reward, the light on the present one, and the stamp on one that was claimed.</summary>
    public Label[] HourLabels = [];
    public CardSlot[] Rewards = [];
    public SceneObject[] PresentMarks = [];
    public AnimationWrapper[] StampAniList = [];

    /// <summary>The reward of the present span can be claimed.</summary>
    public bool isReward { get; set; }

    /// <summary>The present span, from 1; 0: none.</summary>
    public int isPart { get; set; }

    public bool isButtonBlock { get; private set; }

    private AttendancePopup parentPopup => this.Above<AttendancePopup>()!;

    /// <summary>The first start after now, today or tomorrow.</summary>
    public static DateTime NextStart(DateTime now) =>
        Spans.Select(span => now.Date.AddHours(Value(span.Start))).Select(start => start > now ? start : start.AddDays(1)).Min();

    public override void Show()
    {
        base.Show();
        (GetButtonOn.IsActive, GetButtonOff.IsActive) = (isReward, !isReward);
        ShowPartTimeLadel();
        InitCountDownLabel(parentPopup.NowServerTime);
    }

    /// <param name="part">The span that has just been claimed, from 1.</param>
    public IEnumerator PlayAni(int part) => StampAniList[part - 1].Appear();

    public void OnGetOnButtonAction() => isButtonBlock = true;

    public void OnGetOffButtonAction() => UIManager.I.ShowLabelOnlyPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.NOTICE),
        LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.TIME_REWARD_ERROR), E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);

    private static int Value(SystemVariable variable) => l_SystemVariable.GetData<int>(variable);

    private void InitCountDownLabel(DateTime now)
    {
        stateLabel.Text =
            UIHelper.GetLocalSwitchUI(isReward ? UI_MESSAGE.AttendancePopup_connect_01 : UI_MESSAGE.AttendancePopup_connect_09);
        TimeLabel.Colour = isReward ? Palette.Gold : Palette.Text;
        var limit = isReward ? now.Date.AddHours(Value(Spans[isPart is 1 or 2 ? isPart - 1 : 2].End)) : NextStart(now);
        TimeLabel.Run(limit, left => AttendanceUtil.TimeLeft(left, UI_MESSAGE.AttendancePopup_connect_02,
            UI_MESSAGE.AttendancePopup_connect_10, UI_MESSAGE.AttendancePopup_connect_11), limit > now ? parentPopup.CheckNewMark : null);
    }

    private void ShowPartTimeLadel()
    {
        foreach (var (i, span) in Spans.Index())
        {
            HourLabels[i].Text = UIHelper.GetLocalSwitchUI(span.Text).Replace("{HH1}", $"{Value(span.Start):00}")
                .Replace("{HH2}", $"{Value(span.End):00}").Replace("{MM1}", "00").Replace("{MM2}", "00");
            PresentMarks[i].IsActive = isPart == i + 1;
            if (AttendanceUtil.RewardsOf(Value(span.Group)) is [var reward, ..]) Rewards[i].Show(reward.ItemID, reward.Count);
        }
    }
}
