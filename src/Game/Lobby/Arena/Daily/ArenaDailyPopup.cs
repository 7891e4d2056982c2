namespace Game.Lobby;

/// <summary>What the battles of one day bring, for each day of the week and each arena. It opens on today.</summary>
public sealed class ArenaDailyPopup : BaseTabForm
{
    public ArenaDailyTab ArenaDailyTab;
    public Label ResetTimeLabel, DailyRewardCountLabel;
    public Slider DailyRewardSlider;
    /// <summary>A mark for each tab; today's is shown.</summary>
    public SceneObject[] TodayMarks = [];
    public Action? OnCloseCallBack;

    /// <summary>Until the server has answered, nothing is fought and nothing taken.</summary>
    private vEnterArena arena = new();

    public override E_STYLE Style => E_STYLE.POPUP;
    public override EFormType Type => EFormType.ArenaDailyPopup;

    /// <summary>As the table counts: Monday is 1, Sunday 7.</summary>
    public static int Today => ConvertDayOfWeek(ServerClock.Now.DayOfWeek) + 1;

    /// <summary>The day's tab: Monday is 0.</summary>
    public static int ConvertDayOfWeek(DayOfWeek day) => ((int)day + 6) % 7;

    public override void Show()
    {
        currentType = Today - 1;
        base.Show();
        foreach (var (i, mark) in TodayMarks.Index()) mark.IsActive = i + 1 == Today;
        ResetTimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaDayResets)
            .Replace("{HH}", $"{UIHelper.GetSystemVariable(SystemVariable.InitializeArenaDailyReward):00}").Replace("{MM}", "00");
        ArenaRpcHelper.EnterArena(this.Then<vEnterArena>(entered =>
        {
            arena = entered;
            OnSelect();
        }));
    }

    public override void OnSelect()
    {
        var day = ShownTab + 1;
        var rows = l_ArenaDailyReward.List.FindAll(row => row.DayOfWeek == day);
        ArenaDailyTab.SetArenaDailyReward(rows, arena);
        var most = rows.Select(row => row.NeedJoinCount).DefaultIfEmpty().Max();
        var fought = day == Today ? Math.Min(arena.DailyTotalCount, most) : 0;
        DailyRewardCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaDayCount, fought, most);
        DailyRewardSlider.Value = most < 1 ? 1 : (float)fought / most;
    }

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref OnCloseCallBack);
    }
}
