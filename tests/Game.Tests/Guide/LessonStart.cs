namespace Game.Tests.Guide;

/// <summary>For tests and sheets.</summary>
public static class LessonStart
{
    private const int ChestInLobby = 3;

    /// <summary>From the main screen to where a lesson that is due begins.</summary>
    public static void Open(TutorialCode code)
    {
        var (root, main) = (UIManager.BaseScene!, LobbyPopupController.MainForm!);
        switch (code)
        {
            case TutorialCode.Skill: main.OnShowSkill(); break;
            case TutorialCode.Arena: main.TutorialArena.Play(); break;
            case TutorialCode.Guild: main.PlayTutorialGuild(); break;
            case TutorialCode.ArenaBox:
                // Its first steps stand on the result of a duel.
                var lesson = SceneObjectAllocator.AllocatePool("ChestLesson", "commonui.assetbundle", main.Transform)!;
                lesson.Require<TutorialUIArenaBox>().Play();
                var runner = TutorialManager.I.TutorialPopupSystemObj!;
                runner.Leave();
                runner.Owner.DestroyNow();
                TutorialManager.I.CurStep = ChestInLobby;
                TutorialManager.I.PlayTutorial();
                break;
            case TutorialCode.RivalRanking:
                main.RivalRankingObj.IsActive = true;
                main.PlayTutorialRivalRanking();
                break;
            case TutorialCode.Exchange:
                Cache.Me.vQuestList = [new() { QuestId = l_Quest.List[^1].Id, ActionCode = (int)QuestCode.SellGuide, GoalCount = 1 }];
                Cache.Me.isQuestEmpty = true;
                QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
                main.OnShowBag();
                break;
            default:
                var screen = code == TutorialCode.Enchant ? EFormType.ItemEnchantForm : EFormType.ItemAdvancementForm;
                var forge = root.ShowFormType(screen, false);
                ((ForgeForm)forge!).Take(Cache.Me.ListPlayerItem.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon));
                break;
        }
    }
}
