namespace Game.Lobby;

/// <summary>One of today's tasks. A press leads to where it can be done.</summary>
public sealed class LobbyDailyListItem : UIScrollListBase
{
    public Label tipLabel, CurAchiLabel, MaxAchiLabel;
    public Slider Progress;

    private vv_AchievementDaily? dailyData;

    public void OnSetItemData(vv_AchievementDaily task)
    {
        dailyData = task;
        tipLabel.Text = LocalSwitch.GetLocalAchievementMessage(task.AchievementId).Text;
        SetLabel(task.CurrentCount, task.GoalCount);
    }

    public void SetLabel(int current, int goal)
    {
        (CurAchiLabel.Text, MaxAchiLabel.Text) = ($"{Math.Min(current, goal)}", $"{goal}");
        Progress.Value = UIHelper.Ratio(current, 0, goal);
    }

    public void OnClickItem()
    {
        var lobby = this.Above<LobbyMainForm>()!;
        switch ((AchievementCode?)dailyData?.ActionCode)
        {
            case AchievementCode.FirstPartyJoinRaid: lobby.OnRaidBattle(); break;
            case AchievementCode.AnyKillMonster: lobby.OnStageBattle(); break;
            case AchievementCode.FirstEnchant: PointAt(TutorialButtonName.InvenButton); break;
            case { } code when $"{code}".IndexOf("Arena", StringComparison.Ordinal) > 0: PointAt(TutorialButtonName.ArenaButton); break;
        }

        void PointAt(string button) => QuestHelper.ShowIndicator(lobby.Root!.GetButton(button));
    }
}
