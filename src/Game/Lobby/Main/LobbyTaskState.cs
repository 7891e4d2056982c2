namespace Game.Lobby;

/// <summary>The panel at the side of the main screen: what is left to do today, and the guide's quest. It can slide away.</summary>
public sealed class LobbyTaskState : Component
{
    public const int DailyTab = 0, QuestTab = 1;
    /// <summary>The last of the guide's chain.</summary>
    private const int ClosingQuest = 42;

    /// <summary>By tab.</summary>
    public Toggle[] toggles = [];
    /// <inheritdoc cref="toggles"/>
    public SceneObject[] TabControls = [];
    public UIDraggablePanel2 TaskScroll;
    public Label StateLabel, QuestTitle, QuestDesc, GotoQuestLabel;
    public SceneObject Card, ArrowBtnObj;
    /// <summary>Forwards is out of the way.</summary>
    public PositionTween LobbyTaskAnim;

    private int currentType;
    private l_Quest? selectQuest;
    private bool isFolded;

    /// <summary>A press on the tab that is open already leads to the screen that has more of it.</summary>
    public void OnChangeToggle()
    {
        var pressed = Array.FindIndex(toggles, toggle => toggle.Value);
        if (pressed < 0) return;
        if (pressed != currentType) SelectTab(pressed);
        else if (pressed == QuestTab) this.Above<LobbyMainForm>()!.OnShowQuest();
        else this.Above<LobbyMainForm>()!.OnShowChallenge();
    }

    public void SelectTab(int tab)
    {
        currentType = tab;
        foreach (var (i, page) in TabControls.Index()) page.IsActive = i == tab;
        if (tab == QuestTab) UpdateQuest();
        else SortDailyList();
    }

    public void RefreshTab() => toggles[currentType].Value = true;
    public void SetQuestTabState(bool isShown) => toggles[QuestTab].Owner.IsActive = isShown;

    /// <summary>Opens it; without a quest, the tasks of the day.</summary>
    public void ShowQuestTab(bool hasQuest)
    {
        SetQuestTabState(hasQuest);
        SelectTab(hasQuest ? QuestTab : DailyTab);
        RefreshTab();
    }

    public void UpdateQuest()
    {
        if (QuestHelper.GetCurrentQuest() is not { } quest)
        {
            SetQuestTabState(false);
            return;
        }
        var isChainDone = quest is { QuestId: ClosingQuest, IsReward: true };
        selectQuest = isChainDone ? null : l_Quest.List.Find(row => row.Id == quest.QuestId);
        GotoQuestLabel.Text = isChainDone
            ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.MailTitle_Quest, LocalSwitch.GetLocalUIString(UI_MESSAGE.MainAllQuests))
            : LocalSwitch.GetLocalUIString(UI_MESSAGE.GoThere);
        QuestTitle.Text = QuestListItem.Numbered(quest.QuestId, LobbyQuestStateButton.Title(quest));
        QuestDesc.Text = LocalSwitch.GetQuestMessage(quest.QuestId).QuestGoal;
        StateLabel.Text = LobbyQuestStateButton.State(quest.IsReward);
    }

    /// <summary>What has been begun comes first.</summary>
    public void SortDailyList()
    {
        if (Cache.Me.vAchievementDailyList is not { } today) return;
        var open = today
            .Where(task => !task.Completed && task.ActionCode != (int)AchievementCode.ClearDailyMission)
            .OrderBy(task => task.CurrentCount <= 0).ToList();
        TaskScroll.Fill<LobbyDailyListItem>(open.Count, (row, i) => row.OnSetItemData(open[i]));
    }

    public void GotoQuest()
    {
        if (selectQuest is not null && !QuestHelper.FollowPointer()) QuestHelper.StartQuest(null);
    }

    public void OnClickArrow() => SetLobbyTaskShow(isFolded);

    public void SetLobbyTaskShow(bool isShown)
    {
        (isFolded, Card.IsActive) = (!isShown, true);
        if (isShown) LobbyTaskAnim.PlayReverse();
        else LobbyTaskAnim.PlayForward();
        ArrowBtnObj.Child("Sprite")!.Require<Sprite>().Flip = isShown ? SpriteFlip.None : SpriteFlip.Horizontal;
    }

    public void FinishTween() => Card.IsActive = !isFolded;

    /// <summary>Only the server knows which tasks a battle has completed, and when a new day brings others.</summary>
    protected override void OnStarted()
    {
        // The guide shows his quest when he speaks, which a lesson may put off.
        if (!TutorialManager.I.SkipsLessons && !Cache.Me.isQuestEmpty && QuestHelper.GetCurrentQuest() is not null) ShowQuestTab(true);
        SelectTab(currentType);
        AchievementRpcHelper.GetDailyAchievements(failure =>
        {
            if (this && failure is null) SelectTab(currentType);
        });
    }
}
