using BowPhase = Game.Tutorial.BattleTutorial.BattleTutorialEctypeBowPhase;

namespace Game.Tutorial;

/// <summary>The training stage of the bow: one full draw, three arrows, and then the fight to its end.</summary>
public sealed class BattleTutorialEctypeBowPanel : TrainingPanel
{
    protected override int Phase { get => (int)Lesson.TutorialEctypeBowPhase; set => Lesson.TutorialEctypeBowPhase = (BowPhase)value; }

    protected override void TutorialCheck()
    {
        switch (Lesson.TutorialEctypeBowPhase)
        {
            case BowPhase.StartEffect: Play(TutoStartEffect()); break;
            case BowPhase.UserFullShot: Ask("TuTorialTip_46"); break;
            case BowPhase.UserThreeShot: Ask("TuTorialTip_47", ThreeShotPopup); break;
            case BowPhase.UserKill: LetFinish(); break;
        }
    }

    protected override void OnShot(bool isFull)
    {
        if (Lesson.TutorialEctypeBowPhase == BowPhase.UserFullShot) PassIfFull(isFull, 0);
        else if (Lesson.TutorialEctypeBowPhase == BowPhase.UserThreeShot) CountOne();
    }
}
