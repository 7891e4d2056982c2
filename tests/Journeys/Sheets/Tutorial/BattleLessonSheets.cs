/*
 * Takes pictures of the battle lessons: the choice between them, the training form, the pages of
 * tips, and lessons played step by step. In LessonBattleSheet, Begin starts the battle and Play
 * moves the pupil until the step panel is there; a loop then lets the step settle, takes a picture
 * and plays on until Step changes. Subclasses say how to begin, how to read the step as a number
 * and which one is last. Sheets built straight on GameSheet sign in themselves.
 */
namespace Journeys;

public sealed class LessonChoiceSheet : DialogSheet<BattleTutorialChoosePopup>
{
    protected override void Ask() => Made().ChooseTraditionMode();
}

/// <summary>The choice as a new player meets it, before the lobby has started.</summary>
public sealed class LessonFirstChoiceSheet : GameSheet
{
    public override bool IsStepped => true;

    protected override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        // Both the cached account and the offline lobby's account must say that the lesson is
        // unfinished, and must do so before the way to the lobby starts.
        Cache.Me.Account.IsFinishedTutorial = Rpc.I.LobbyOfflineProxy!.Me.Account.IsFinishedTutorial = false;
        GameManager.I.SetGameState(EGameState.Login);
        GameManager.I.SetGotoLobby();
        yield return Unseen(Wait.Until(static () => Scenes.First<BattleTutorialChoosePopup>()));
        yield return Unseen(Wait.Seconds(1));
    }
}

public sealed class LessonTrainingSheet : ScreenSheet<BattleTutorialForm>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.BattleTutorialForm, null);
}

public sealed class LessonTrainingRowsSheet : ScreenSheet<BattleTutorialForm>
{
    public override IEnumerator Open()
    {
        yield return Root.AsyncShowFormType(EFormType.BattleTutorialForm, null);
        var stage = l_Stage.Find(81)!;
        // The two rewards are put in by hand from the stage's row; a missing stage or item would
        // fail here.
        Shown.SetRewardItem(0, l_Item.Find(stage.RewardShow1)!);
        Shown.SetRewardItem(1, l_Item.Find(stage.RewardShow2)!);
    }
}

/// <summary>Every page leaves a picture.</summary>
public abstract class BattleTipsSheet<T>(EPopUpType type) : ScreenSheet<T> where T : BattleTipsPopup
{
    public override bool BackLeaves => false;

    public override IEnumerator Open()
    {
        Root.ShowPopUpType<T>(type)!.SetFirst(static () => { });
        yield return Unseen(Wait.Until(() => Shown.TutorialObj.IsActive));
        // The last page is left standing and not clicked away. With 4 tips and one phase a click,
        // pictures are taken at phases 0, 1 and 2, and the loop ends at 3.
        while (Shown.NowPhase < Shown.Tips.Length - 1)
        {
            yield return Unseen(Wait.Seconds(0.7f));
            yield return Wait.FrameEnd;
            yield return null;
            Snap();
            Shown.NextButtonClick();
        }
    }
}

public sealed class LessonBossSheet() : BattleTipsSheet<Tutorial_Popup_BossBattle>(EPopUpType.Tutorial_Popup_BossBattle);

public sealed class LessonShieldSheet() : BattleTipsSheet<Tutorial_Popup_UseShield>(EPopUpType.Tutorial_Popup_UseShield);

/// <summary>A lesson in a battle, with a picture of each step.</summary>
public abstract class LessonBattleSheet : GameSheet
{
    /// <summary>
    /// In real seconds, for one call of Play and not for the whole lesson.
    /// </summary>
    private const float Patience = 30;

    private readonly WindowPupil pupil = new();

    public sealed override bool IsStepped => true;

    /// <summary>
    /// Play compares this number with an earlier reading, so it has to change whenever the lesson
    /// moves on.
    /// </summary>
    protected abstract int Step { get; }
    protected abstract int LastStep { get; }

    protected abstract void Begin();

    protected sealed override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        CutSceneManager.I.SkipsBattleScenes = true;
        Begin();
        yield return Unseen(Play(static () => Scenes.First<StepPanel>()));
        while (true)
        {
            // Move is not called during the waits below, so the pupil is put to rest first.
            pupil.Rest();
            // The success mark of the step before must be gone, or it would stand in the next
            // picture.
            yield return Unseen(Wait.Until(static () => !Scenes.First<StepPanel>()!.Success.IsActive));
            yield return Unseen(Wait.Seconds(1.2f));
            // Read after the waits, so that a change during them counts as the present step and
            // Play does not end at once on an old number.
            var step = Step;
            yield return null;
            yield return Wait.FrameEnd;
            // The last step ends the sheet before Snap and before Play, which would otherwise wait
            // for a change after the end. The step stays on the screen.
            if (step == LastStep) break;
            Snap();
            yield return Unseen(Play(() => Step != step));
        }
    }

    private IEnumerator Play(Func<bool> until)
    {
        // The condition is tested before the first move, so one that already holds costs no frame.
        // Real time keeps the limit apart from the game's own clock.
        for (var end = Clock.RealNow + Patience; !until();)
        {
            // A lesson that hangs ends with the number of its step, not with an endless wait.
            if (Clock.RealNow > end) throw new EngineException($"The lesson stays at step {Step}");
            pupil.Move();
            yield return null;
        }
    }
}

public abstract class FirstBattleSheet(bool isBow) : LessonBattleSheet
{
    /// <summary>
    /// The two weapons keep their progress in different properties, so the choice of weapon also
    /// decides which one is read.
    /// </summary>
    protected override int Step => isBow ? (int)BattleTutorial.I.TutorialPhase : (int)BattleTutorial.I.TutorialJoystickPhase;
    protected override int LastStep => (int)BattleTutorial.BattleTutorialPhase.FirstTutoLastTip;

    protected override void Begin()
    {
        (BattleTutorial.I.TutorialReady, BattleTutorial.I.TutorialIsBow) = (true, isBow);
        // The weapon and the ready mark are set before this call, as the battle starts with it.
        BattleTutorial.I.StartBattleTutorial();
    }
}

/// <summary>The first battle's opening, and then the panel for the speed of the aim.</summary>
public sealed class LessonOpeningSheet : GameSheet
{
    public override bool IsStepped => true;

    protected override IEnumerator ShowGame()
    {
        PlayerEntry.SignIn();
        BattleTutorial.I.StartBattleTutorial();
        // The panel is looked for once a round, so there is about one picture a second, and their
        // number follows the length of the opening.
        while (!Scenes.First<FirstBattlePanel>())
        {
            yield return Unseen(Wait.Seconds(1));
            yield return null;
            yield return Wait.FrameEnd;
            Snap();
        }
        Scenes.First<FirstBattlePanel>()!.ShowSetting();
        yield return Unseen(Wait.Seconds(0.3f));
    }
}

public sealed class LessonBowSheet() : FirstBattleSheet(true);

public sealed class LessonCrossbowSheet() : FirstBattleSheet(false);

public sealed class LessonStrawManSheet : LessonBattleSheet
{
    protected override int Step => (int)BattleTutorial.I.TutorialEctypeCrossBowPhase;
    protected override int LastStep => (int)BattleTutorial.BattleTutorialEctypeCrossBowPhase.UserKill;

    protected override void Begin()
    {
        // Chosen before the battle is asked for, and in keeping with Step, which reads the
        // crossbow's phase.
        BattleTutorial.I.IsBowEctype = false;
        // A refused start is thrown on, so that it is reported as itself and not later as a
        // missing step panel.
        PVEStageDataManager.RequestPVEBattleStart(l_Stage.Find(82)!, [], static failure => throw failure);
    }
}
