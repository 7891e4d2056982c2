using Game.Tests.Balance;

namespace Game.Tests.Guide;

using static QuestCode;

/// <summary>Each goal is reached in a way of the player's own, and not by following the pointer.</summary>
public sealed class QuestDeedsTests() : GuidedTest(isOnline: true)
{
    private const int Bow = 21019, Charm = 1305, Outfit = 3, TurnsForAQuest = 20;

    private static OfflineCharacter Rider => Account.Selected;
    private static bool IsOnQuest =>
        QuestHelper.GetCurrentQuest() is { Completed: false } && QuestHelper.GetCurrentQuestState() == QUEST_STATE.LINK;

    /// <param name="isAhead">All at once, before the guide has asked for anything.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void Whatever_reaches_a_goal_counts_and_each_quest_pays_once(bool isAhead)
    {
        WantLessons(0);
        (Rider.Player.Gold, Rider.Player.Level) = (1_000_000, 10);
        Rider.Gifts.Clear();
        TestServer.Running!.SignIn();
        Lessons.SkipsLessons = isAhead;
        EnterLobby();
        if (isAhead)
        {
            foreach (var quest in l_Quest.List) Do((QuestCode)quest.QuestCode);
            Assert.Empty(Rider.QuestsDone);
            // Also if the program is killed now.
            var kept = File.ReadAllText(Path.Combine(Files.Data, "preferences.txt"));
            Preferences.Save();
            Assert.Equal(File.ReadAllText(Path.Combine(Files.Data, "preferences.txt")), kept);
            Lessons.SkipsLessons = false;
            Open(EFormType.SurvivalSkillForm);
            GoHome();
        }
        var (tried, heard) = (0, new Dictionary<Tutorial_Popup_Dialogue, string>());
        for (var turns = 0; Rider.QuestsDone.Count < l_Quest.List.Count; turns++)
        {
            Assert.True(
                turns < TurnsForAQuest * l_Quest.List.Count,
                $"Stands at {(QuestCode)QuestHelper.GetCurrentQuestCode()}, {QuestHelper.GetCurrentQuestState()}");
            Pass(0.5f);
            var code = (QuestCode)QuestHelper.GetCurrentQuestCode();
            if (QuestHelper.SpeakDialogue is var speech && speech)
            {
                heard[speech] = speech.speakLabel.Text;
                Host.Press("Veil");
            }
            else if (!IsOnQuest || Root.IsLoadingUI || Root.IsAsking() || tried == (int)code) continue;
            else if (code == SellGuide) LearnToSell();
            else if (!isAhead)
            {
                Do(code);
                GoHome();
            }
            else continue;
            tried = QuestHelper.SpeakDialogue ? tried : (int)code;
        }
        foreach (var quest in l_Quest.List)
        {
            // Nobody is sent to what he has done: only the closing words are left. Two arrows are in their slots from the beginning.
            var code = (QuestCode)quest.QuestCode;
            var isDone = code == EquipAnySkill || isAhead && code != SellGuide;
            Assert.True(TimesHeard(quest.StartDialogGroup) == (isDone ? 0 : 1), $"{quest.QuestName} begins with others' words, or too many");
            Assert.True(!isDone || TimesHeard(quest.EndDialogGroup) == 1, $"{quest.QuestName} ends without its own words, or twice");
        }
        var paid = l_Quest.List.Sum(quest => quest.SpecialRewardItem == 0 ? 1 : 2);
        Assert.Equal(paid, Rider.Gifts.Count);
        Assert.True(LobbyPopupController.MainForm!._recyclableObj.IsActive, "The menu stays folded");

        int TimesHeard(int group)
        {
            var end = LocalSwitch.GetQuestDialog(l_QuestDialog.List.Last(row => row.DialogGroupId == group).Text);
            return heard.Values.Count(text => text.EndsWith(end));
        }
    }

    /// <summary>Who removes his saved account begins with the same numbers.</summary>
    [Fact]
    public void A_new_rider_begins_the_guide_anew_whoever_had_his_number_before()
    {
        var number = Account.LastId + 1;
        var (state, deeds) = ($"{number}QuestState", $"{number}QuestDeeds{l_Quest.List[1].Id}");
        foreach (var key in (string[])[state, deeds]) Preferences.Set(key, 1);
        AuthRpcHelper.CreatePlayer(BodyType.Small, "Ilse");
        Host.Until(() => Cache.SelectedPlayerid == number, "the new rider");
        Assert.False(Preferences.Has(state) || Preferences.Has(deeds));
    }

    private void Do(QuestCode code)
    {
        switch (code)
        {
            case OpenMail:
                Open(EFormType.PostForm);
                Host.Key(Key.Escape);
                break;
            case EnchantAnyGear:
            // Gold that was spent before does not count.
            case GoldEnchant when QuestHelper.IsOn(GoldEnchant):
                Open(EFormType.ItemEnchantForm);
                ((ForgeForm)Root.currentForm!).Take(Give(Bow));
                Pass(0.5f);
                Host.Press("_ImmediatelyEnchantBtn");
                OpenBox()!.Click_ButtonOK();
                Pass(3);
                break;
            case LimitBreak:
                var piece = Give(Bow);
                var needs = ItemGrowth.NextRankOf(piece)!;
                Give(needs.MaterialId1, needs.MaterialCount1);
                Give(needs.MaterialId2, needs.MaterialCount2);
                ItemRpcHelper.Evolution(piece.ItemUiid, [Give(Bow).ItemUiid], static (_, failure) => Assert.Null(failure));
                Pass(1);
                break;
            case EquipPassive:
                Open(EFormType.SurvivalSkillForm);
                var next = Campaigner.NextSkill!.StatType;
                Root.GetActiveForm<SkillStatForm>()!.OnTabClick(l_StatOptionGroup.List.Find(row => row.StatType == (int)next)!.Tab);
                Root.AllBelow<PassiveSkillListItem>().Single(node => node.StatData!.StatType == next).OnEnchant();
                SkillDetailPopup.Instance!.Save();
                Pass(1);
                break;
            case OpenStarbox:
                Rider.Chests.Stars = ChestShelf.StarsOfAStep;
                GoHome();
                LobbyArenaBoxUtil.RequestTimeBoxes();
                Pass(0.5f);
                LobbyPopupController.MainForm!.StarBox.OnGetStarBox();
                Pass(3);
                break;
            case AllPartRareEquip:
                foreach (var worn in Me.ListEquippedPlayerItem.Where(item => item.Rank == (int)ItemRank.Normal).ToList())
                    PutOn(ItemGrowth.Evolved(worn)!.ItemId);
                PutOn(Charm);
                break;
            case SetItem5:
                foreach (var part in l_Item.List.Where(item => item.SetItemId == Outfit && item.Rank == (int)ItemRank.Rare)) PutOn(part.Id);
                break;
            case EquipAnySkill or SellGuide: break;
            case var _ when QuestGoal.Of(code) is { IsVictory: true, Target: var stage }:
                Rider.Stages.Add(new() { ChapterId = l_Stage.Find(stage)!.ChapterId, StageId = stage, ClearCount = 1 });
                Me.LastClearStage = Rider.LastStage;
                goto default;
            // As the result of a fight tells it.
            default: AchievementUtil.IncreaseQuestCount(code, false, 3); break;
        }
    }

    private void LearnToSell()
    {
        Open(EFormType.InventoryForm);
        FollowLesson();
        GoHome();
    }

    private void Open(EFormType screen)
    {
        Root.ShowFormTypeToAsync(screen, null);
        Host.Until(() => Root.currentForm.OrNull()?.Type == screen, $"{screen}");
        Pass(1);
    }

    private void GoHome()
    {
        Root.AllClearGoLobby();
        Host.Until(() => LobbyPopupController.IsAtHome, "the camp");
        Pass(0.5f);
    }

    private static vt_PlayerItem Give(int itemId, int count = 1)
    {
        var given = Rider.Give(itemId, count, Account);
        Me.ListPlayerItem.Add(given);
        return given;
    }

    private static void PutOn(int itemId) => InventoryRpcHelper.Equip(Give(itemId).ItemUiid, static failure => Assert.Null(failure));
}
