namespace Journeys;

/// <summary>From an empty data folder through the first battle, in which the program is ended once, to the first won stage.</summary>
public sealed class FirstLessonJourney : LobbyJourney
{
    private readonly WindowPupil pupil = new();

    private static BattleTutorial Lesson => BattleTutorial.I;
    private static bool IsFighting => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;

    public override IEnumerator Play()
    {
        OfflineAccount.BeginsTaught = false;
        yield return PassTitle();
        yield return MakeRider("Sarnai");
        yield return Choose();
        yield return Learn(static () => Cache.Room.BattleFiredSkillList.Count > 0, "the first arrow");
        Console.WriteLine($"The first arrow flew {Clock.RealNow:0} s after the start");

        NetworkExceptionPolicyUtil.RestartApplication();
        yield return Press("SelectServerUI/Start");
        yield return Choose();
        yield return Learn(static () => !Lesson.TutorialStart, "the end of the lesson");
        yield return Until(() => Scenes.First<LobbyMainForm>() && MainSceneManager.Instance!.IsStanding, "the main screen");
        yield return PassGreetings();
        Check(new AccountFile(SavedAccount.Folder).Load().Account.IsFinishedTutorial, "the lesson is saved as finished");

        yield return Press("QuietCampaign");
        yield return Until(() => Scenes.First<PVEChapterForm>(), "the map");
        yield return Press("Start");
        yield return Press("BattleSettingPopup/Frame/Buttons/Start");
        yield return Until(() => IsFighting, "the first stage");
        while (IsFighting)
        {
            pupil.Fight();
            yield return null;
        }
        pupil.Rest();
        yield return Until(() => Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages is [{ StageId: 1, ClearCount: 1 }], "the victory");
    }

    private static IEnumerator Choose()
    {
        yield return Press("Tradition");
        yield return Press("Confirm");
    }

    private IEnumerator Learn(Func<bool> test, string what)
    {
        yield return Until(() =>
        {
            pupil.Move();
            return test();
        }, what);
        pupil.Rest();
    }
}
