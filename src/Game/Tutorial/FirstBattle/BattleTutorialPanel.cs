/*
 * Leads the bow lesson from finding the partner, by way of moving targets into the crosshair and a
 * full draw, to the shot at the head. TutorialCheck sets up the step that is held in
 * BattleTutorial, and OnShot judges what the player then shoots. Up to ThreeShotText the steps are
 * chosen here; after it the default case hands them to TeachHeadShot, which knows them by number.
 */
using static Game.Tutorial.BattleTutorial.BattleTutorialPhase;
using BowPhase = Game.Tutorial.BattleTutorial.BattleTutorialPhase;

namespace Game.Tutorial;

/// <summary>The first battle with the bow, aimed with the mouse.</summary>
public sealed class BattleTutorialPanel : FirstBattlePanel
{
    private const float LookSeconds = 1.5f, ArrowSeconds = 3;

    private static readonly BowPhase[] milestones =
    [
        Move, FullShotText, FullShot, ThreeShotText, UserThreeShot, HeadShotMoveText, UserHeadShotMove, HeadShotPullText, UserHeadShotPull,
        HeadShotSecondText, TargetExplain, FirstTutoEnd,
    ];

    public SceneObject BowFullShotPopup;
    /// <summary>Where the partner is: to the right, below, to the left, above.</summary>
    public SceneObject[] WarnSprite = [];

    protected override int Phase { get => (int)Lesson.TutorialPhase; set => Lesson.TutorialPhase = (BowPhase)value; }

    protected override void TutorialCheck()
    {
        NoteMilestone("", milestones.IndexOf(Lesson.TutorialPhase));
        switch (Lesson.TutorialPhase)
        {
            case StartEffect: Play(TutoStartEffect()); break;
            case CheckPosition: Play(TutorialCheckPosition()); break;
            case MoveText: ShowSpeakDialog(1001); break;
            case Move:
                MovePopup.IsActive = Lesson.StopCameraMove = true;
                // Its 100 readings of half a second take about 50 seconds and run on beside the
                // next steps; HeadShotPullText stops the check.
                FPSCheck.I.StartCheck(FrameReadings);
                break;
            case BowPhase.UserMove: Play(UserControllTutorial()); break;
            case FullShotText:
                Lesson.StopCameraMove = true;
                ShowSpeakDialog(1002);
                break;
            case FullShot: BowFullShotPopup.IsActive = true; break;
            case UserFullShot:
                BowFullShotPopup.IsActive = false;
                // Comes before LetShoot, which looks at the bow's state and wakes the draw pad
                // only when that is IDLE.
                PlayerManager.I.TutorialBowStateReset();
                LetShoot("TuTorialTip_46");
                break;
            case ThreeShotText: ShowSpeakDialog(1003); break;
            default: TeachHeadShot(1005, "TuTorialTip_49"); break;
        }
    }

    protected override void OnShot(bool isFull)
    {
        base.OnShot(isFull);
        switch (Lesson.TutorialPhase)
        {
            case UserFullShot: PassIfFull(isFull, 0); break;
            case UserThreeShot: CountOne(); break;
            case UserHeadShotPull: PassIfFull(isFull, ArrowSeconds); break;
        }
    }

    protected override void NavigationArrown(bool show)
    {
        base.NavigationArrown(show);
        // Sides count from 1 and sprites from 0: a partner below gives 2 and lights WarnSprite[1].
        // During the target practice he is hidden, so none is lit.
        for (var i = 0; i < WarnSprite.Length; i++) WarnSprite[i].IsActive = !Lesson.IsAimingAtTargets && Lesson.GetTiltingType() == i + 1;
    }

    private IEnumerator TutorialCheckPosition()
    {
        SetSubtitle("TuTorialTip_54");
        ShowHowToAim(true);
        (OneShotPopup.IsActive, Lesson.StopCameraMove) = (true, false);
        // Without this wait the step would end at once whenever NaviWarn is already off.
        yield return Wait.Seconds(LookSeconds);
        yield return Wait.Until(() => !NaviWarn.IsActive);
        Lesson.StopCameraMove = true;
        CountTheOne();
    }
}
