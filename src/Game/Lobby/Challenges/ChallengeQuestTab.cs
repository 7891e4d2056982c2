namespace Game.Lobby;

/// <summary>The quest that the player is on, until he has its reward, above those that he has done.</summary>
public sealed class ChallengeQuestTab : BaseTab
{
    public UIDraggablePanel2 scrollContent;
    public QuestListItem processingMissionItem;
    /// <summary>Stands in its place when no quest is open.</summary>
    public SceneObject CompleteObj;

    public override void Show()
    {
        base.Show();
        if (Cache.Me.vQuestList.Count > 0) UpdateData();
        else QuestRpcHelper.GetQuests(this.Then(UpdateData));
    }

    public override void UpdateData()
    {
        var (open, done) = (Cache.Me.vQuestList.FindLast(quest => !quest.IsReward), Cache.Me.vQuestList.FindAll(quest => quest.IsReward));
        (processingMissionItem.Owner.IsActive, CompleteObj.IsActive) = (open is not null, open is null);
        if (open is not null) processingMissionItem.OnSetItemData(open);
        scrollContent.Fill<QuestListItem>(done.Count, (row, i) => row.OnSetItemData(done[i]));
    }
}
