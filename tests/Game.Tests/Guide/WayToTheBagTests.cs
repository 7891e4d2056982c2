namespace Game.Tests.Guide;

public sealed class WayToTheBagTests : GuidedTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_goal_that_was_reached_is_told_after_a_win_and_covers_no_advice_after_a_defeat(bool isWin)
    {
        WantLessons(0);
        SetOut();
        Me.vQuestList = [new() { QuestId = l_Quest.List[0].Id }];
        if (isWin) Win();
        else MainStorage.ClientBattleController!.TryPveSingleEnd();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.NOTICE);
        AwaitWaysOut();
        Pass(8);
        Assert.Equal((isWin, isWin ? QUEST_STATE.FINISH : QUEST_STATE.NOTICE), (OpenBox() != null, QuestHelper.GetCurrentQuestState()));
    }

    /// <summary>The guide would greet him, or lead him to the stage that he is to win, before the bag could open.</summary>
    [Theory, InlineData(QUEST_STATE.FINISH), InlineData(QUEST_STATE.LINK)]
    public void The_guide_waits_for_a_player_who_leaves_a_lost_fight_to_change_his_gear(QUEST_STATE state)
    {
        WantLessons(0);
        Account.Selected.QuestCount = state == QUEST_STATE.FINISH ? 1 : 0;
        SetOut();
        QuestRpcHelper.GetQuests(Assert.Null);
        QuestHelper.Meet(QuestHelper.GetCurrentQuest()!);
        Me.isQuestEmpty = false;
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        AwaitWaysOut();
        Scenes.First<PVEResultForm>()!.ReplaceEquip();
        QuestHelper.SetCurrentQuestState(state);
        QuestHelper.ReadyQuestUI = QuestHelper.EnableIndicator = true;
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby", 40);
        Pass(3);
        Assert.IsType<InventoryForm>(Root.currentForm);
        Assert.Equal((state, 0), (QuestHelper.GetCurrentQuestState(), Account.Selected.QuestsDone.Count));
    }
}
