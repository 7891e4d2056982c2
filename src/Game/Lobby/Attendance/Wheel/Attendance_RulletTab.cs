namespace Game.Lobby;

/// <summary>
/// The wheel, with a few spins a day and a rest between them. No call draws its prize, so it stands still unless somebody sets
/// <see cref="bPossible"/> and answers the spin with <see cref="SelectRullet"/>.
/// </summary>
public sealed partial class Attendance_RulletTab : BaseTab
{
    /// <summary>The prizes on the wheel, by the spins that are left.</summary>
    private enum SystemVariableCode
    {
        MiniGameRewardGroup5 = 1, MiniGameRewardGroup4, MiniGameRewardGroup3, MiniGameRewardGroup2, MiniGameRewardGroup1,
    }

    /// <summary>Clockwise from the top.</summary>
    public CardSlot[] ItemPositionList = [];
    public Label UseCountLabel, ResetTimeLabel;
    public SceneObject Possible, Impossible;
    public Countdown LeftTimeLabel;

    /// <summary>Why there is no spin: none is left today, or one is left and cannot be had.</summary>
    public SceneObject CountOver, Resting;

    private List<l_ItemGroup> itemGroupList = [];

    public bool bPossible { get; set; }

    private AttendancePopup parentPopup => this.Above<AttendancePopup>()!;

    public override void Show()
    {
        base.Show();
        ResetRullet();
        RulletAni.Transform.LocalEuler = Vec3.Zero;
        var daily = l_SystemVariable.GetData<int>(SystemVariable.MiniGameDailyRewardCount);
        var useCount = Math.Max(0, daily - (parentPopup.MiniAtt?.RewardedCount ?? 0));
        UseCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendancdRulletMent_02, useCount, daily);
        ResetTimeLabel.Text =
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.RulletTip_08, l_SystemVariable.GetData<int>(SystemVariable.MiniGameResetTime));
        CreateItemCards((SystemVariableCode)Math.Clamp(useCount, 1, (int)SystemVariableCode.MiniGameRewardGroup1));
        (Possible.IsActive, Impossible.IsActive) = (bPossible, !bPossible);
        if (!bPossible) InitImpossibleRullet(useCount);
    }

    public override void Hide()
    {
        base.Hide();
        ResetRullet();
    }

    private void CreateItemCards(SystemVariableCode group)
    {
        itemGroupList = [.. AttendanceUtil.RewardsOf(l_SystemVariable.GetData<int>($"{group}")).Take(ItemPositionList.Length)];
        foreach (var (i, slot) in ItemPositionList.Index())
            if (itemGroupList.ElementAtOrDefault(i) is not { } prize) slot.Clear();
            else if (slot.Show(prize.ItemID, prize.Count) is var card && card && AttendanceUtil.Shines(prize)) card.LightFxPlay();
    }

    /// <summary>A rest that is over is not counted, so each one asks the server once.</summary>
    private void InitImpossibleRullet(int useCount)
    {
        var restEnd = (parentPopup.MiniAtt?.LastRewardTimeStamp ?? default)
            .AddSeconds(l_SystemVariable.GetData<int>(SystemVariable.MiniGameCoolTime));
        var isCooling = useCount > 0 && restEnd > parentPopup.NowServerTime;
        (LeftTimeLabel.Owner.IsActive, CountOver.IsActive, Resting.IsActive) = (isCooling, useCount == 0, useCount > 0 && !isCooling);
        if (isCooling) LeftTimeLabel.Run(restEnd, TimeToSpin, parentPopup.CheckNewMark);
    }

    private static string TimeToSpin(TimeSpan left) =>
        AttendanceUtil.TimeLeft(left, UI_MESSAGE.RulletTip_06, UI_MESSAGE.RulletTip_04, UI_MESSAGE.RulletTip_07);
}
