/*
 * Takes a new player through the lesson, restarts the program after his first arrow, and goes on
 * to win the first stage. A WindowPupil plays the fights: Learn moves it once a frame until a test
 * holds, and the loop at the end lets it fight until the battle is over. Between lesson and stage,
 * FollowPointer clicks through the lobby. Pupil.Rest follows each stretch of play.
 */
namespace Journeys;

/// <summary>From an empty data folder through the first battle, in which the program is ended once, to the first won stage.</summary>
public sealed class FirstLessonJourney : LobbyJourney
{
    private const int FramesToLook = 20;

    private readonly WindowPupil pupil = new();

    private static BattleTutorial Lesson => BattleTutorial.I;
    private static bool IsFighting => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;

    public override IEnumerator Play()
    {
        // Must be set before the title is passed, as the rider made there has to be offered the
        // lesson.
        OfflineAccount.BeginsTaught = TutorialManager.I.SkipsLessons = false;
        yield return PassTitle();
        yield return MakeRider("Sarnai");
        yield return Choose();
        yield return Learn(static () => Cache.Room.BattleFiredSkillList.Count > 0, "the first arrow");
        Console.WriteLine($"The first arrow flew {Clock.RealNow:0} s after the start");

        NetworkExceptionPolicyUtil.RestartApplication();
        yield return Press("SelectServerUI/Start");
        // The lesson was not finished before the restart, so the choice is put to him again.
        yield return Choose();
        yield return Learn(static () => !Lesson.TutorialStart, "the end of the lesson");
        yield return Until(FollowPointer, "the first stage");
        // Loads the account anew from its folder, so this tests what was written and not what is
        // in memory.
        Check(new AccountFile(SavedAccount.Folder).Load().Account.IsFinishedTutorial, "the lesson is saved as finished");
        while (IsFighting)
        {
            pupil.Fight();
            yield return null;
        }
        pupil.Rest();
        yield return Until(() => Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages is [{ StageId: 1, ClearCount: 1 }], "the victory");
    }

    /// <summary>Listens to the speeches and presses where the guide points; what else greets him is sent away.</summary>
    private bool FollowPointer()
    {
        // Acts only in frames 0, 20, 40 and so on, and only while the main scene stands; otherwise
        // it just tells whether the fight has begun.
        if (Clock.Frame % FramesToLook != 0 || MainSceneManager.Instance.OrNull()?.IsStanding != true) return IsFighting;
        if (Scenes.First<Tutorial_Popup_Dialogue>())
        {
            // While something is in the way there is no point to click; a later look tries again.
            if (Obstacle("Tutorial_Popup_Dialogue/Veil", out var speech) is null) WindowPupil.Click(speech);
        }
        else if (Scenes.First<Tutorial_Indicator>() is var pointer && pointer)
            WindowPupil.Click(Root.UICam!.ToScreen(pointer.Transform.Position));
        else if (!Root.isNoDialogOpen && Scenes.First<LobbyMainForm>()) Root.OnBack();
        return false;
    }

    private static IEnumerator Choose()
    {
        yield return Press("Tradition");
        yield return Press("Confirm");
    }

    private IEnumerator Learn(Func<bool> test, string what)
    {
        // The test doubles as the step: Until calls it once a frame, and the pupil moves before
        // the question is asked.
        yield return Until(() =>
        {
            pupil.Move();
            return test();
        }, what);
        pupil.Rest();
    }
}
