using Game.Tests.Balance;
using Game.Tests.Battle.Fights;

namespace Game.Tests.Guide;

using static QuestCode;
using GameState = GameStateManager.GameState;

/// <summary>
/// A player who presses what he is shown and otherwise does what the quest says. He rides every fight and shoots with the mouse, but
/// cannot be hurt, and an opponent falls to the next arrow once the quest has had its due. His way stands in artifacts/first-hour.txt.
/// </summary>
public sealed partial class FirstHourTests : GuidedTest
{
    private const int MostTurnsForAQuest = 1000;

    private readonly List<string> diary = [];
    private readonly HashSet<TutorialCode> lessonsSeen = [];

    private static vv_Quest? Quest => QuestHelper.GetCurrentQuest();
    private static QuestCode Goal => (QuestCode)QuestHelper.GetCurrentQuestCode();
    private static SceneObject? Pointed => Root.Below<Tutorial_Indicator>().OrNull()?.Transform.Parent!.Owner;

    [Fact]
    public void A_new_player_comes_to_the_last_quest()
    {
        WantLessons((TutorialCode)~0);
        RideFirstBattle();
        try
        {
            for (var (turns, done) = (0, 0); Saved.QuestsDone.Count < l_Quest.List.Count; turns++)
            {
                if (Saved.QuestsDone.Count != done) (turns, done) = (0, Saved.QuestsDone.Count);
                Assert.True(turns < MostTurnsForAQuest, $"Stuck:\n{string.Join('\n', diary.TakeLast(25))}");
                Turn();
                Pass(0.7f);
            }
        }
        finally
        {
            File.WriteAllLines(Path.Combine(ContentTables.Artifacts, "first-hour.txt"), diary);
        }
        TutorialCode[] all =
        [
            TutorialCode.Skill, TutorialCode.Arena, TutorialCode.Enchant, TutorialCode.Exchange, TutorialCode.ArenaBox, TutorialCode.Evolve,
        ];
        Assert.Equal(all, lessonsSeen.Order());
    }

    private void RideFirstBattle()
    {
        Account.Account.IsFinishedTutorial = Me.Account.IsFinishedTutorial = false;
        GameManager.I.SetGameState(EGameState.Login);
        GameManager.I.SetGotoLobby();
        Host.Until(() => Scenes.First<BattleTutorialChoosePopup>(), "the choice");
        Pass(0.5f);
        Host.Press("Tradition");
        Host.Press("Confirm");
        var pupil = new HeadlessPupil(Host);
        Host.Until(() =>
        {
            pupil.Move();
            return Account.Account.IsFinishedTutorial;
        }, "the end of the first battle", 120);
        pupil.Rest();
    }

    private void Turn()
    {
        if (UIManager.BaseScene == null || LoadingViewerUtil.IsBattleLoading || Root.IsLoadingUI) return;
        if (Lessons.IsPlaying) lessonsSeen.Add(Lessons.CurrentTutorialUIBase.TutorialCode);
        if (Scenes.First<ShopGatchyaPopup>()) Host.PassBox();
        else if (Lessons.IsPlaying) Click(Shown);
        else if (Root is BattleSceneUI && State == GameState.BATTLE && !Root.IsAsking()) Fight();
        else if (QuestHelper.SpeakDialogue) Click("Veil");
        else if (Scenes.First<BattleSettingPopup>() && !OpenBox()) Click(TutorialButtonName.ArenaStartButton);
        else if (Root.IsAsking()) Answer();
        else if (Root is BattleSceneUI) LeaveResult();
        else if (Root.currentForm is LobbyMainForm && HasErrand && !LobbyPopupController.isPlaying) SetOutOnErrand();
        else if (Pointed is { } control && !Root.IsBasePopup()) Click(control);
        else Pursue();
    }

    /// <summary>With the golden button, where there is one.</summary>
    private void Answer()
    {
        var dialog = Root.AllBelow<BaseDialog>().LastOrDefault(open => open.Below<Button>());
        if (dialog is Popup_LabelOnlyPopup box) Note($"reads '{box.Label1Basic.Text}'");
        if (dialog is RewardOptionalPopup choice) Click(choice.Below<RewardReceiveItem>()!.Owner);
        var golden = dialog.OrNull()?.AllBelow<Button>().FirstOrDefault(button => button.Get<Sprite>().OrNull()?.Picture == "btn_gold");
        if (golden) Click(golden.Owner);
        else Back();
    }

    private void LeaveResult()
    {
        if (Root.IsBasePopup()) Click(Root.currentForm!.AllBelow<Button>().LastOrDefault().OrNull()?.Owner);
        else if (Root.GetActiveForm<PVPResultForm>() is var duel && duel && !duel.IsTold) Host.Press(new Vec2(640, 360));
        else Click("Lobby");
    }

    /// <summary>Nothing points.</summary>
    private void Pursue()
    {
        var isOpen = Quest is { Completed: false } && QuestHelper.GetCurrentQuestState() == QUEST_STATE.LINK;
        switch (Root.currentForm)
        {
            case PVPMatchingRoomForm: break;
            case LobbyMainForm when !isOpen || LobbyPopupController.isPlaying: break;
            case LobbyMainForm: Click(TutorialButtonName.SimpleQuestButton); break;
            case PVEChapterForm when needsLoot || isOpen && Goal.Place() == QuestPlace.Stage: RideOut(); break;
            case SkillStatForm when isOpen && Goal == EquipPassive: Learn(); break;
            case PostForm post when HasMail: Click(post.AllBelow<Post_PresentItem>().MinBy(row => row.ListItem!.Index), "Receive"); break;
            case InventoryForm bag when WorksOnGear && !HasErrand: WorkOnGear(bag); break;
            case ForgeForm forge when WorksOnGear && !HasErrand && forge.Target.ItemUiid == Workpiece.ItemUiid: Smith(forge); break;
            default: Back(); break;
        }
    }

    private void RideOut()
    {
        if (Me.SelectedPlayer!.GoldenArrow < ((PVEChapterForm)Root.currentForm!).SelectStage!.NeedArrow) Rest();
        else Click(TutorialButtonName.RideOutButton);
    }

    private void Rest()
    {
        Note("waits an hour for golden arrows");
        Host.SkipTo(Clock.Local.AddHours(1));
        InventoryRpcHelper.GetStartChargeTime();
    }

    private void Learn()
    {
        Click(Root.AllBelow<Toggle>().First(tab => tab.Owner.Name == "Tab3").Owner);
        Click("PassiveSkillListItem");
        Click("Save");
    }

    private void Fight()
    {
        Note(Room.BattleMode == BattleMode.PvP ? "duels" : $"rides stage {Room.stageId}");
        var (enemy, due) = (Room.Enemy!, Quest is { Completed: false } quest ? quest.GoalCount - quest.CurrentCount : 0);
        Harden(Room.Me!);
        needsLoot = false;
        var isPlace = Goal.Place() == QuestPlace.Stage ? Room.stageId == Goal.Stage().StageId : Room.BattleMode == BattleMode.PvP;
        HitPoint[] aims = !isPlace ? [] : Goal switch
        {
            UseSkillArena => [HitPoint.Body],
            SuccessHeadShotArena => [HitPoint.Head],
            SuccessAttackWeakArena => [HitPoint.PvpWeak, HitPoint.Body],
            SuccessSkillCancel1by9 => [HitPoint.SkillCancelPoint, HitPoint.Body],
            SuccessBreakParts1by10 => [HitPoint.DestroyParts1, HitPoint.DestroyParts2, HitPoint.DestroyParts3, HitPoint.Body],
            _ => [],
        };
        var frames = 0;
        Play(() =>
        {
            if (State != GameState.BATTLE) return true;
            var isDone = aims is [] || AchievementUtil.Tally.Quest >= due;
            if (isDone) (enemy.Status!.health, enemy.Status.shield) = (Math.Min(1, enemy.Status.health), 0);
            else if (Goal == UseSkillArena && ++frames % 60 == 0) Host.Key(Key.D1);
            Hand.Goal = isDone ? HitPoint.Body : aims.FirstOrDefault(IsOpen, aims[^1]);
            return false;
        }, "the end of the fight", 400);

        static bool IsOpen(HitPoint zone) => zone switch
        {
            HitPoint.SkillCancelPoint => Room.BattleSkillCancelPointList.Exists(mark => mark.isActive),
            HitPoint.PvpWeak =>
                Room.BattlePvpWeakPointList!.Exists(it => !Room.IsMe(it.PlayerId) && it.Status == PvpWeakPointStatus.Active),
            _ => PlayerManager.I.AnyEnemy!.Creature!.FindColliderByHitpoint(zone).Exists(part => part.IsOn && part.Owner.InScene),
        };
    }

    private void Click(string button) => Click(Root.GetButton(button).OrNull()?.Owner);

    private void Click(Component? holder, string button) =>
        Click(holder.OrNull()?.AllBelow<Button>().FirstOrDefault(it => it.Owner.Name == button).OrNull()?.Owner);

    private void Click(SceneObject? control)
    {
        if (control == null) return;
        Note($"presses {control.Name}");
        Press(control);
    }

    private void Back()
    {
        Note("goes back");
        Host.Key(Key.Escape);
    }

    private void Note(string deed) =>
        diary.Add($"{Clock.RealNow / 60,5:0.0} min  {Quest?.QuestId} {Goal,-24} {Root.currentForm.OrNull()?.Owner.Name,-24} {deed}");
}
