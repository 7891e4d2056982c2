namespace Game.Tutorial;

using static QuestCode;
using static QuestPlace;
using static TutorialButtonName;

/// <summary>The guide's pointer. Screens ask for it when they open, and it goes to the control that leads on towards the goal.</summary>
public static partial class QuestHelper
{
    private const float ScreenSettles = 0.5f;

    /// <summary>The next screen that asks gets the pointer; the one after it only where the way is known to go on.</summary>
    public static bool EnableIndicator;
    /// <summary>Since the quest began. What is still new there, such as a letter, does not keep him from the goal.</summary>
    public static bool HasSeenMail;
    private static Tutorial_Indicator? indidator;
    /// <summary>The quest began before this visit to the camp.</summary>
    private static bool isUnderWay;

    /// <param name="target">The object of the screen that asks; the root's stands for the main screen.</param>
    /// <param name="chapter">That the map shows, and the stage that is chosen on it.</param>
    public static void ShowQuestIndicator(SceneObject target, int chapter = -1, int stage = -1)
    {
        if (!EnableIndicator || Cache.Me.isQuestEmpty || TutorialManager.I.IsPlaying || target.Name.StartsWith(TutorialUIName.LoadingView))
            return;
        EnableIndicator = false;
        if (GetCurrentQuestState() != QUEST_STATE.LINK) return;
        var (code, screen) = ((QuestCode)GetCurrentQuestCode(), target == Root.Owner ? TutorialUIName.RootUI : target.Name);
        var isMain = screen == TutorialUIName.RootUI && Root.isNoDialogOpen;
        // A folded menu has no buttons.
        if (isMain && StartsInMenu(code)) MainForm.OrNull()?.SetRecyclableActive(true);
        if (isMain && LeadsAtOnce(code) && !isUnderWay) LinkHelper.LinkQuestCode((int)code, null);
        else if (screen == TutorialUIName.PVEChapterForm && QuestGoal.Of(code) is { Place: Stage } goal)
            PointOnMap(goal.Target, chapter, stage);
        else if (ControlFor(code, screen, isMain) is var (name, goesOn)) Point(name, goesOn);
        if (code != MakeFriendArranged) return;
        MainForm.OrNull()?.SetRecyclableActive(true);
        ShowIndicator(Root.GetButton(SuperBoxButton));
    }

    /// <summary>At each visit to the camp the pointer shows the way again, but nobody is led back without a press.</summary>
    public static void ComeHome() => isUnderWay = EnableIndicator = ReadyQuestUI = true;

    public static IEnumerator ShowQuestIndicatorAsync(SceneObject target, int chapter = -1, int stage = -1)
    {
        yield return Wait.Seconds(ScreenSettles);
        if (target) ShowQuestIndicator(target, chapter, stage);
    }

    public static void CheckPvPReadyForm()
    {
        if (UIManager.BaseScene.OrNull()?.GetActiveForm<PVPBattleReadyForm>() is var form && form) ShowQuestIndicator(form.Owner);
    }

    /// <summary>Without a control the pointer stays where it is.</summary>
    public static void ShowIndicator(Button? button)
    {
        if (button == null) return;
        HideIndicator();
        indidator = Tutorial_Indicator.CreateIndicator(button);
    }

    /// <inheritdoc cref="ShowIndicator(Button)"/>
    public static void ShowIndicator(TouchListener? listener)
    {
        if (listener == null) return;
        HideIndicator();
        indidator = Tutorial_Indicator.CreateIndicator(listener);
    }

    /// <summary>Leads through the bag to the smith, while there is a goal that he can help with.</summary>
    /// <param name="strengthen">The step on the way to strengthen something, which hears its own press.</param>
    /// <param name="evolve">The one on the way to evolve something.</param>
    public static void PointToSmith(SceneObject? strengthen, SceneObject? evolve)
    {
        HideIndicator();
        var step = IsOn(EnchantAnyGear) || IsOn(GoldEnchant) ? strengthen : IsOn(LimitBreak) ? evolve : null;
        if (!TutorialManager.I.IsPlaying) indidator = Tutorial_Indicator.CreateIndicator(step, true, true);
    }

    /// <param name="node">Of the tree: something that the rider can learn.</param>
    public static void PointToSkill(PassiveSkillListItem? node)
    {
        if (IsOn(EquipPassive)) ShowIndicator(node.OrNull()?.Get<Button>());
    }

    /// <summary>
    /// Presses what the pointer shows in the camp already; false where that is nothing, or the very button that leads on from there.
    /// </summary>
    public static bool FollowPointer()
    {
        var next = GetCurrentQuest() is { Completed: false } ? indidator.OrNull()?.PointedButton : null;
        if (!next || !next.Owner.InScene || next.Owner.Name == SimpleQuestButton) return false;
        next.OnClick();
        return true;
    }

    public static void HideIndicator()
    {
        indidator.OrNull()?.Destory();
        indidator = null;
    }

    private static (string Name, bool GoesOn)? ControlFor(QuestCode code, string screen, bool isMain) =>
        (QuestGoal.Of(code).Place, code, screen) switch
        {
            (Arena, _, TutorialUIName.RootUI) => (ArenaButton, true),
            (Arena or Stage, _, TutorialUIName.BattleSettingPopUp) => (ArenaStartButton, false),
            (Stage or Campaign or Records or Training, _, _) when isMain => (SimpleQuestButton, true),
            (Stage or Campaign or Records or Training, _, TutorialUIName.QuestPopup) => (QuestLinkButton, false),
            // What it takes are rewards, which come by mail.
            (_, LimitBreak or AllPartRareEquip, _) when isMain && Cache.Me.newPostFlag && !HasSeenMail => (PostButton, true),
            (Bag, _, _) when isMain => (InvenButton, false),
            (Skills, _, _) when isMain => (SkillButton, false),
            (_, OpenMail, _) => (PostButton, false),
            (_, MakeFriendArranged, _) when isMain => (FriendButton, true),
            (_, MakeFriendArranged, TutorialUIName.FriendForm) => (AddFriendTabButton, false),
            (_, OpenStarbox, TutorialUIName.RootUI) => LobbyStarBox.IsRewardDue ? (StarBox, false) : (ArenaButton, true),
            (_, OpenStarbox, TutorialUIName.BattleSettingPopUp) => (ArenaStartButton, false),
            (Training, _, TutorialUIName.BattleTutorialForm) => (StarTutorialBattle, false),
            _ => null,
        };

    /// <summary>From the main screen to the stage, without a press, as soon as the quest begins.</summary>
    private static bool LeadsAtOnce(QuestCode code) => code is Clear1by1 or SuccessSkillCancel1by9 or Clear1by10;

    /// <summary>The way to its goal begins in the menu that can be folded.</summary>
    private static bool StartsInMenu(QuestCode code) => QuestGoal.Of(code).Place is Skills or Bag;

    private static void Point(string name, bool goesOn)
    {
        var button = Root.GetButton(name);
        EnableIndicator = goesOn && button;
        ShowIndicator(button);
    }

    /// <summary>
    /// At the way into the stage where it is chosen already, else at its flag. While it is closed, the next stage stands for it.
    /// </summary>
    private static void PointOnMap(int goal, int chapter, int chosen)
    {
        var stage = Math.Min(goal, PVEDataHelper.NextStage.Id);
        if (chapter != l_Stage.Find(stage)?.ChapterId) return;
        if (chosen == stage) Point(RideOutButton, goesOn: true);
        else if (Root.AllBelow<StageFlagItem>().FirstOrDefault(it => it.StageData.Id == stage) is var flag && flag)
            ShowIndicator(flag.Get<Button>());
    }
}
