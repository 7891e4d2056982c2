namespace Game.Lobby;

/// <summary>The whole road of quests, chapter by chapter: what each asks and brings, and the next special reward.</summary>
public sealed class QuestPopup : BasePopupForm
{
    public UIDraggablePanel2 LeftScrollView, RightScrollView;
    public Label SpecialRewardTitleLabel, ProgressBarLabel, QuestTitleLabel, QuestTipLabel, ClearTipLabel, RewordItemLabel, StateLabel;
    public Slider ProgressBar;
    public CardSlot smallItemCard, bigItemCard;
    public SceneObject Details, Special, CompletedMark, LinkButton;
    /// <summary>Comes down on the reward.</summary>
    public AnimationWrapper StampAni;
    public Action? closeCallback;

    private vv_Quest currentQuest = null!;
    private List<l_Quest> chapter = [];

    public override EFormType Type => EFormType.QuestPopup;
    private int CurrentPlace => l_Quest.List.FindIndex(quest => quest.Id == currentQuest.QuestId);
    public int selectGroupId { get; private set; } = -1;
    public int selectQuestId { get; private set; } = -1;

    public override void Show()
    {
        base.Show();
        Details.IsActive = Special.IsActive = false;
        if (Cache.Me.vQuestList.Count > 0) ArrangementData();
        else QuestRpcHelper.GetQuests(this.Then(ArrangementData));
    }

    public void SelectChapter(int groupId)
    {
        if (groupId == selectGroupId) return;
        (selectGroupId, chapter) = (groupId, l_Quest.List.FindAll(quest => quest.QuestGroupId == groupId));
        LeftScrollView.Refill();
        RightScrollView.Fill<QuestChoice>(chapter.Count, (row, i) => row.Show(
            LocalSwitch.GetQuestMessage(chapter[i].Id).QuestName, l_Item.Find(chapter[i].RewardItem), IsDone(chapter[i]),
            chapter[i].Id == selectQuestId, () => SelectQuest(chapter[i])));
        var place = Math.Max(0, chapter.FindIndex(quest => quest.Id == currentQuest.QuestId));
        if (chapter.Count > 0) SelectQuest(chapter[place]);
        RightScrollView.StartSetPosition(place);
    }

    public void SelectQuest(l_Quest quest)
    {
        (selectQuestId, Details.IsActive, StampAni.Owner.IsActive) = (quest.Id, true, false);
        RightScrollView.Refill();
        var text = LocalSwitch.GetQuestMessage(quest.Id);
        var isCurrent = quest.Id == currentQuest.QuestId;
        var progress = isCurrent ? Math.Min(currentQuest.CurrentCount, quest.Data) : IsDone(quest) ? quest.Data : 0;
        (QuestTitleLabel.Text, QuestTipLabel.Text) = (text.QuestName, text.QuestDesc);
        ClearTipLabel.Text = progress == quest.Data ? $"{text.QuestGoal} [8BE6AE]{Text(UI_MESSAGE.Quest_End)}[-]" : text.QuestGoal;
        (ProgressBarLabel.Text, ProgressBar.Value) = ($"{progress}/{quest.Data}", (float)progress / Math.Max(1, quest.Data));
        RewordItemLabel.Text = $"{ItemMessage.GetItemMessage(quest.RewardItem).Name} {Text(UI_MESSAGE.JustHowmuch, quest.RewardCount)}";
        smallItemCard.Show(quest.RewardItem, quest.RewardCount);
        (CompletedMark.IsActive, StateLabel.Owner.IsActive) = (IsDone(quest), !IsDone(quest) && !isCurrent);
        LinkButton.IsActive = isCurrent && !IsDone(quest);
        StateLabel.Text = Text(UI_MESSAGE.AdventureLocked);
    }

    /// <summary>A quest that is under way is not begun anew.</summary>
    public void OnLinkButton()
    {
        if (QuestHelper.GetCurrentQuestState() == QUEST_STATE.LINK) QuestHelper.LinkHelper.LinkQuestCode(currentQuest.ActionCode, Close);
        else QuestHelper.StartQuest(Close);

        void Close()
        {
            if (this && rootMain!.currentForm == this) OnClose();
        }
    }

    public IEnumerator PlayAni() => StampAni.Appear();

    /// <summary>Tells of a quest's reward.</summary>
    public static void OnToastPopup(vt_PlayerItem item, Action? callback) =>
        RewardToast.Show([new(item.ItemId, item.Count)], isMailed: _ => true, callback);

    public override void OnClose()
    {
        QuestHelper.CloseQuestPopup();
        base.OnClose();
        BaseDialog.RunOnce(ref closeCallback);
    }

    private void ArrangementData()
    {
        var quests = Cache.Me.vQuestList;
        if ((quests.Find(quest => !quest.IsReward) ?? quests.LastOrDefault()) is not { } current || l_Quest.List.Count == 0) return;
        currentQuest = current;
        LeftScrollView.Fill<QuestChoice>(l_Quest.List[^1].QuestGroupId, (row, i) => row.Show(
            Text(UI_MESSAGE.QuestChapterLabel, i + 1), null, l_Quest.List.Where(quest => quest.QuestGroupId == i + 1).All(IsDone),
            i + 1 == selectGroupId, () => SelectChapter(i + 1)));
        SelectChapter(l_Quest.Find(current.QuestId)?.QuestGroupId ?? 1);
        LeftScrollView.StartSetPosition(selectGroupId - 1);
        SetSpecialItem(l_Quest.List.Skip(CurrentPlace).FirstOrDefault(quest => quest.SpecialRewardItem != 0));
        QuestHelper.ShowQuestIndicator(Owner);
    }

    private void SetSpecialItem(l_Quest? quest)
    {
        Special.IsActive = quest is not null;
        if (quest is null) return;
        SpecialRewardTitleLabel.Text = Text(UI_MESSAGE.QuestClearReward, quest.Id, LocalSwitch.GetQuestMessage(quest.Id).QuestName);
        bigItemCard.Show(quest.SpecialRewardItem, quest.SpecialRewardCount);
    }

    private bool IsDone(l_Quest quest) => l_Quest.List.IndexOf(quest) < CurrentPlace + (currentQuest.IsReward ? 1 : 0);

    private static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);
}
