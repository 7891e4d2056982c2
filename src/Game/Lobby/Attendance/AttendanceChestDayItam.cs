namespace Game.Lobby;

/// <summary>A day's three chests. The server has decided the reward: it lies in whichever the player opens.</summary>
public sealed class AttendanceChestDayItam : Component
{
    private const float FULL_ALPHA = 1, HALF_ALPHA = 0.4f;
    private const string PlainChest = "Chest_Wood";

    public SceneObject Obj_Desc;
    public Label label_Day;
    public AttendanceChest[] Chests = [];

    private int _rewardIndex, _rewardCount;
    private AttendanceReward? reward;

    public Action? OpenCallback { get; set; }

    /// <summary>The day is still to come.</summary>
    public bool IsOff { get; private set; }

    /// <summary>Its chest has been opened.</summary>
    public bool IsOpening { get; private set; }

    private l_ReAttendance? Row => l_ReAttendance.List
        .Where(row => row.AttendanceMasterId == reward?.AttendanceMasterId && row.CountValue == _rewardCount)
        .ElementAtOrDefault(_rewardIndex);

    /// <param name="count">Of all days that have a reward.</param>
    public void RewardOnSetting(int index, int count, AttendanceReward waiting)
    {
        Begin(index, count, waiting, isOpened: false);
        foreach (var chest in Chests) chest.ShowClosed(Row?.AssetName ?? PlainChest);
    }

    public void RewardOffSetting(int index, int count)
    {
        Begin(index, count, null, isOpened: false);
        foreach (var chest in Chests) chest.ShowNothing();
    }

    /// <summary>As the player left it; if he never chose, a chest is chosen for him.</summary>
    public void RewardCompleteSetting(int index, int count, AttendanceReward claimed)
    {
        Begin(index, count, claimed, isOpened: true);
        ShowContents(ChestChoice.Load(index, claimed.Reward) ?? Choose(EngineRandom.Range(0, ChestChoice.MAX_COUNT)));
    }

    public void Click_Open1() => openBox(0);
    public void Click_Open2() => openBox(1);
    public void Click_Open3() => openBox(2);

    private void openBox(int position)
    {
        if (IsOff || IsOpening) return;
        Begin(_rewardIndex, _rewardCount, reward, isOpened: true);
        ShowContents(Choose(position));
        UISoundPlayer.PlayRewardSound();
        OpenCallback?.Invoke();
    }

    private void Begin(int index, int count, AttendanceReward? given, bool isOpened)
    {
        _rewardIndex = index;
        _rewardCount = count;
        reward = given;
        IsOff = given is null;
        IsOpening = isOpened;
        label_Day.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendanceTip, index + 1);
        label_Day.Alpha = IsOff ? HALF_ALPHA : FULL_ALPHA;
        Obj_Desc.IsActive = !IsOff && !IsOpening;
    }

    private ChestChoice.RewardState[] Choose(int position)
    {
        var contents = ChestChoice.Draw(position, reward!.Reward, Row?.RewardGroup);
        ChestChoice.Save(_rewardIndex, contents);
        return contents;
    }

    private void ShowContents(ChestChoice.RewardState[] contents)
    {
        foreach (var (chest, content) in Chests.Zip(contents)) chest.ShowOpened(content, content.IsSelected ? FULL_ALPHA : HALF_ALPHA);
    }
}
