using CrossbowPhase = Game.Tutorial.BattleTutorial.BattleTutorialEctypeCrossBowPhase;

namespace Game.Tutorial;

/// <summary>The training stage of the crossbow: one bolt, and then the fight to its end.</summary>
public sealed class BattleTutorialEctypeCrossBowPanel : TrainingPanel
{
    protected override int Phase
    {
        get => (int)Lesson.TutorialEctypeCrossBowPhase;
        set => Lesson.TutorialEctypeCrossBowPhase = (CrossbowPhase)value;
    }

    protected override void TutorialCheck()
    {
        switch (Lesson.TutorialEctypeCrossBowPhase)
        {
            case CrossbowPhase.StartEffect: Play(TutoStartEffect()); break;
            case CrossbowPhase.UserShot: Ask("TuTorialTip_53", OneShotPopup); break;
            case CrossbowPhase.UserKill: LetFinish(); break;
        }
    }

    protected override void OnShot(bool isFull)
    {
        if (isFull && Lesson.TutorialEctypeCrossBowPhase == CrossbowPhase.UserShot) CountTheOne();
    }
}
