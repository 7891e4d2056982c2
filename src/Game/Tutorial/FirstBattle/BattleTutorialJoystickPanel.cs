/*
 * Maps each step of the crossbow lesson to what the player sees and does there. TutorialCheck sets
 * up the current step, while OnShot, a page's button or a finished coroutine moves the lesson on.
 * The step itself is kept in BattleTutorial, where the battle reads it too. From UserThreeShot on,
 * the default case leaves the set-up to TeachHeadShot, so those steps must keep the numbers they
 * share with BattleTutorialPhase.
 */
using static Game.Tutorial.BattleTutorial.BattleTutorialJoystickPhase;
using JoystickPhase = Game.Tutorial.BattleTutorial.BattleTutorialJoystickPhase;

namespace Game.Tutorial;

/// <summary>The first battle with the crossbow, aimed by dragging.</summary>
public sealed class BattleTutorialJoystickPanel : FirstBattlePanel
{
    private const float ZoomSeconds = 0.1f, BoltSeconds = 1.5f;

    /// <summary>
    /// The position makes the event: an even index begins an exercise, an odd one completes it.
    /// CrossBowShotText at 1 reports Xinshou1_Completed and ShotText at 2 Xinshou2_Begin, so an
    /// entry put in the middle renames those after it.
    /// </summary>
    private static readonly JoystickPhase[] milestones =
    [
        Move, CrossBowShotText, ShotText, CrossBowThreeShotText, UserThreeShot, HeadShotMoveText, UserHeadShotMove, HeadShotText,
        UserHeadShot, HeadShotSecondText, TargetExplain, FirstTutoEnd,
    ];

    public SceneObject CrossBowShotPopup;

    protected override int Phase { get => (int)Lesson.TutorialJoystickPhase; set => Lesson.TutorialJoystickPhase = (JoystickPhase)value; }

    protected override void TutorialCheck()
    {
        NoteMilestone("Joystick_", milestones.IndexOf(Lesson.TutorialJoystickPhase));
        switch (Lesson.TutorialJoystickPhase)
        {
            case StartEffect: Play(TutoStartEffect()); break;
            case MoveText: ShowSpeakDialog(1010); break;
            case Move:
                MovePopup.IsActive = true;
                FPSCheck.I.StartCheck(FrameReadings);
                break;
            case JoystickPhase.UserMove: Play(UserControllTutorial()); break;
            // The view is held from here through the zoom, until LetShoot frees it at UserShot.
            case CrossBowShotText: CrossBowShotPopup.IsActive = Lesson.StopCameraMove = true; break;
            case CrossBowZoom: Play(CrossBowZoomTutorial()); break;
            case ShotText: ShowSpeakDialog(1009); break;
            case JoystickPhase.UserShot: LetShoot("TuTorialTip_53", OneShotPopup); break;
            case CrossBowThreeShotText: ShowSpeakDialog(1007); break;
            default: TeachHeadShot(1008, "TuTorialTip_58"); break;
        }
    }

    protected override void OnShot(bool isFull)
    {
        base.OnShot(isFull);
        switch (Lesson.TutorialJoystickPhase)
        {
            case JoystickPhase.UserShot when isFull: CountTheOne(); break;
            case UserThreeShot: CountOne(); break;
            case UserHeadShot when isFull: PassAfter(BoltSeconds); break;
        }
    }

    private IEnumerator CrossBowZoomTutorial()
    {
        CrossBowShotPopup.IsActive = false;
        PlayerManager.I.TutorialCrossbowZoomIn();
        yield return Wait.Seconds(ZoomSeconds);
        NextButtonClick(false);
    }
}
