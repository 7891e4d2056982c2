using static Game.Tutorial.BattleTutorial.BattleTutorialPhase;

namespace Game.Tutorial;

/// <summary>The second half of the lesson: three shots, the shot at the head, and what it has shown.</summary>
public abstract partial class FirstBattlePanel
{
    /// <summary>Pages that wait for their button.</summary>
    public SceneObject PartsDamagePopup, BattleEnd;
    /// <summary>Follows the partner's head on the screen.</summary>
    public SceneObject TutoHeadEffect;

    private bool holdsAim;

    protected override void OnLateFrame()
    {
        if (holdsAim) AimUtil.TutorialLookHead();
        if (!TutoHeadEffect.IsActive) return;
        var seen = MainCamera.I.camera.ToViewport(AimUtil.HeadOfEnemy);
        var screen = Hud.UIRoot!.Size;
        TutoHeadEffect.Transform.LocalPosition = new((seen.X - 0.5f) * screen.X, (seen.Y - 0.5f) * screen.Y);
    }

    /// <summary>From the three shots on, the steps of both weapons have the same numbers.</summary>
    /// <param name="speech">How this weapon shoots at the head; the subtitle says it again.</param>
    protected void TeachHeadShot(int speech, string subtitle)
    {
        switch ((BattleTutorial.BattleTutorialPhase)Phase)
        {
            case UserThreeShot: LetShoot("TuTorialTip_47", ThreeShotPopup); break;
            case HeadShotMoveText: ShowSpeakDialog(1004); break;
            case UserHeadShotMove: Play(UserHeadShotMoveTutorial()); break;
            case HeadShotPullText:
                FPSCheck.I.Stop();
                ShowSpeakDialog(speech);
                break;
            case UserHeadShotPull: LetShoot(subtitle); break;
            case HeadShotSecondText: ShowSpeakDialog(1006); break;
            case TargetExplain: PartsDamagePopup.IsActive = true; break;
            case FirstTutoLastTipText: LeaveTargetExplain(); break;
            case FirstTutoLastTip: BattleEnd.IsActive = true; break;
            case FirstTutoEnd: TutorialEnd(); break;
        }
    }

    protected IEnumerator UserHeadShotMoveTutorial()
    {
        SetSubtitle("TuTorialTip_48");
        ShowHowToAim(true);
        TutoHeadEffect.IsActive = true;
        yield return Wait.Until(static () => Lesson.DidTargetHead);
        Lesson.StopCameraMove = holdsAim = true;
        TutoHeadEffect.IsActive = false;
        PassAfter(0);
    }

    private void LeaveTargetExplain()
    {
        PartsDamagePopup.IsActive = false;
        NextButtonClick(false);
    }
}
