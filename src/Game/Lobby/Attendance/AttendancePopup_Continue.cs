namespace Game.Lobby;

/// <summary>The chests that have waited, one row of them a day. Opening it claims them all; the player then looks into each.</summary>
public sealed class AttendancePopup_Continue : AttendanceDialog
{
    private const float SecondsToCloseButton = 0.8f;

    public AttendanceChestDayItam[] chestItemList = [];
    public SceneObject? obj_CloseButton;
    public Label label_NPCTalk;

    private bool isClaiming;

    public static AttendancePopup_Continue? Instance => Live<AttendancePopup_Continue>.Instance;
    public static bool IsAlive => Instance != null;

    public override EPopUpType Type => EPopUpType.AttendancePopup_Continue;

    public override void Show()
    {
        base.Show();
        Live<AttendancePopup_Continue>.Set(this);
    }

    /// <param name="records">What was claimed before.</param>
    public void Initialize(List<vt_Attendance> records)
    {
        if (isClaiming) return;
        Click_NPC();
        obj_CloseButton.OrNull()?.IsActive = false;
        if (!Cache.Me.newAttendance_Continue)
        {
            refreshPopup(records.ConvertAll(RewardOf), isOpening: false);
            return;
        }
        foreach (var (day, chests) in chestItemList.Index()) chests.RewardOffSetting(day, 0);
        isClaiming = true;
        AttendanceRpcHelper.ClaimAttendanceReward((rewards, failure) =>
        {
            isClaiming = false;
            this.Then(() => refreshPopup(rewards ?? [], isOpening: true), OnClose)(failure);
        });
    }

    /// <summary>Another line, drawn by the rates of the table.</summary>
    public void Click_NPC()
    {
        var draw = EngineRandom.Range(0, l_ExUiMessage.List.Sum(line => line.Rate));
        label_NPCTalk.Text = LocalSwitch.GetExUiMessage(l_ExUiMessage.List.Find(line => (draw -= line.Rate) < 0)?.Id ?? 0);
    }

    public override void OnClose()
    {
        Live<AttendancePopup_Continue>.Release(this);
        base.OnClose();
    }

    private static AttendanceReward RewardOf(vt_Attendance record) => new()
    {
        AttendanceMasterId = (int)record.AttendanceId, Reward = new() { ItemId = record.RewardedItem, Count = record.RewardedItemCount },
    };

    private void refreshPopup(List<AttendanceReward> rewards, bool isOpening)
    {
        foreach (var (day, chests) in chestItemList.Index())
        {
            chests.OpenCallback = closeButtonSetting;
            if (day >= rewards.Count) chests.RewardOffSetting(day, rewards.Count);
            else if (isOpening) chests.RewardOnSetting(day, rewards.Count, rewards[day]);
            else chests.RewardCompleteSetting(day, rewards.Count, rewards[day]);
        }
        CallLater(closeButtonSetting, SecondsToCloseButton);
    }

    private void closeButtonSetting() => obj_CloseButton.OrNull()?.IsActive = chestItemList.All(day => day.IsOff || day.IsOpening);
}
