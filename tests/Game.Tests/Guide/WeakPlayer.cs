using Game.Tests.Balance;
using Game.Tests.Battle.Fights;

namespace Game.Tests.Guide;

using static QuestCode;
using GameState = GameStateManager.GameState;

/// <summary>
/// A weak player who presses what he is shown and otherwise does what the quest says. He hits one shot of three, draws half of them fully,
/// and after a defeat does what he is advised.
/// </summary>
public sealed partial class WeakPlayer(Evening evening) : SavedRun(evening.Disk)
{
    private const int MostTurnsForAQuest = 1000;

    private static vv_Quest? Quest => QuestHelper.GetCurrentQuest();
    private static QuestCode Goal => (QuestCode)QuestHelper.GetCurrentQuestCode();
    private static SceneObject? Pointed => Root.Below<Tutorial_Indicator>().OrNull()?.Transform.Parent!.Owner;

    private double Played => evening.Closed.Seconds + Clock.RealNow;

    /// <returns>False when he has closed the program before the last quest.</returns>
    public bool Play()
    {
        // However far the road leads, his evening ends with the second chapter: quests behind it lead to raids, which he does not ride.
        l_Quest.List.RemoveAll(quest => quest.QuestGroupId > 2);
        StaticState.Seed(evening.Luck.Next());
        if (evening.Disk.Count == 0) RideFirstBattle();
        else ComeBack();
        for (var (turns, done) = (0, 0); Saved.QuestsDone.Count < l_Quest.List.Count; turns++)
        {
            if (Saved.QuestsDone.Count != done) (turns, done) = (0, Saved.QuestsDone.Count);
            Assert.True(turns < MostTurnsForAQuest, $"Stuck:\n{string.Join('\n', evening.Diary.TakeLast(25))}");
            Turn();
            if (hasLeft)
            {
                Save();
                evening.Closed = (Clock.Local, Played);
                return false;
            }
            Pass(0.7f);
        }
        return true;
    }

    private void ComeBack()
    {
        Host.SkipTo(evening.Closed.Hour);
        GiveLessons();
        EnterLobby();
    }

    private void RideFirstBattle()
    {
        WantLessons((TutorialCode)~0);
        Account.Account.IsFinishedTutorial = Me.Account.IsFinishedTutorial = false;
        GameManager.I.SetGameState(EGameState.Login);
        GameManager.I.SetGotoLobby();
        Host.Until(() => Scenes.First<BattleTutorialChoosePopup>(), "the choice");
        Pass(0.5f);
        Host.Press(evening.Weapon == "bow" ? "Tradition" : "Simple");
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
        if (Lessons.IsPlaying) evening.Lessons.Add(Lessons.CurrentTutorialUIBase!.TutorialCode);
        if (FollowsWhim()) return;
        if (Scenes.First<ShopGatchyaPopup>()) Host.PassBox();
        else if (Lessons.IsPlaying) Click(Shown);
        else if (Root is BattleSceneUI && State == GameState.BATTLE && !Root.IsAsking()) Fight();
        else if (QuestHelper.SpeakDialogue) Click("Veil");
        else if (Scenes.First<BattleSettingPopup>() && !OpenBox()) Pack();
        else if (Root.IsAsking()) Answer();
        else if (Root is BattleSceneUI) LeaveResult();
        else if (Root.currentForm is LobbyMainForm && HasErrand && !LobbyPopupController.isPlaying) SetOutOnErrand();
        else if (Pointed is { } control && !Root.IsBasePopup() && starsToWin.Count == 0) Click(control);
        else Pursue();
    }

    /// <summary>With the golden button, where there is one.</summary>
    private void Answer()
    {
        var dialog = Root.AllBelow<BaseDialog>().LastOrDefault(open => open.Below<Button>());
        // It closes by itself.
        if (dialog is Popup_TitleIconTipPopup) return;
        if (dialog is Popup_LabelOnlyPopup box) Note($"reads '{box.Label1Basic.Text}'");
        if (dialog is RewardOptionalPopup choice) Click(choice.Below<RewardReceiveItem>()!.Owner);
        var golden = dialog.OrNull()?.AllBelow<Button>().FirstOrDefault(button => button.Get<Sprite>().OrNull()?.Picture == "btn_gold");
        if (golden && golden.Owner.Name == "QuestButton") praise++;
        // What he lacks the next ride brings, and not the shop.
        var isPoor = golden && golden.Owner.Name == "ChargeButton";
        needsLoot |= isPoor;
        if (golden && !isPoor) Click(golden.Owner);
        else Back();
    }

    private void LeaveResult()
    {
        if (Root.currentForm is LevelUpPopup) return;
        if (Root.IsBasePopup())
        {
            praise++;
            Click(Root.currentForm!.AllBelow<Button>().LastOrDefault().OrNull()?.Owner);
        }
        else if (isBeaten && Root.GetButton("Enchant")) Click(Campaigner.NextSkill is not null ? "Skills" : "Enchant");
        else if (Root.GetActiveForm<PVPResultForm>() is var duel && duel && !duel.IsTold) Host.Press(new Vec2(640, 360));
        else if (turnsToRead-- <= 0) Click("Lobby");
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
            case PVEChapterForm when needsLoot || starsToWin.Count > 0 || isOpen && QuestGoal.Of(Goal).Place == QuestPlace.Stage: RideOut(); break;
            case SkillStatForm when (isBeaten || isOpen && Goal == EquipPassive) && Campaigner.NextSkill is { } skill:
                Learn(skill.StatType);
                break;
            case PostForm post when HasMail: Click(post.AllBelow<Post_PresentItem>().MinBy(row => row.ListItem!.Index), "Receive"); break;
            case InventoryForm bag when WorksOnGear && !HasMail && !needsLoot: WorkOnGear(bag); break;
            case ForgeForm forge when WorksOnGear && !needsLoot && forge.Target.ItemUiid == Workpiece.ItemUiid: Smith(forge); break;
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

    private void Learn(StatOption stat)
    {
        var tab = l_StatOptionGroup.List.Find(row => row.StatType == (int)stat)!.Tab;
        Click(Root.AllBelow<Toggle>().First(toggle => toggle.Owner.Name == $"Tab{tab}").Owner);
        Click(Root.AllBelow<PassiveSkillListItem>().First(node => node.StatData?.StatType == stat).Owner);
        Click("Save");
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
        evening.Diary.Add($"{Played / 60,5:0.0} min  {Quest?.QuestId} {Goal,-24} {Root.currentForm.OrNull()?.Owner.Name,-24} {deed}");
}
