namespace Game.Ui;

/// <summary>Shows for a moment what the completed missions of a battle pay.</summary>
public sealed class ToastMissionCompletedPopup : BaseDialog
{
    private const float Seconds = 2;

    /// <summary>One for each mission that a battle can have; a row closes up over those that stay hidden.</summary>
    public List<MissionRewardData> rewardDatas = [];

    private float secCount;

    public override EPopUpType Type => EPopUpType.ToastMissionCompletedPopup;

    public override void Show()
    {
        base.Show();
        Init();
    }

    public void Init()
    {
        var done = InGameMissionUtil.GetCompltedMissions();
        foreach (var (i, line) in rewardDatas.Index())
        {
            var mission = i < done.Count ? l_PvpMission.Find(done[i].MissionId) : null;
            line.UpdateItem(l_Item.Find(mission?.RewardItemIndex ?? 0), mission?.RewardCount ?? 0);
        }
        if (done.Count == 0) OnClose();
    }

    protected override void OnFrame()
    {
        if ((secCount += Clock.FrameTime) > Seconds) OnClose();
    }
}
