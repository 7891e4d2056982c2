namespace Game.Tests.Battle.Fights;

/// <summary>The lessons inside battles, for a player who has had none.</summary>
public abstract class LessonTest : FightTest
{
    private readonly Pupil pupil;

    protected LessonTest(bool isOnline = false) : base(isOnline)
    {
        pupil = new HeadlessPupil(Host);
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
    }

    protected static BattleTutorial Lesson => BattleTutorial.I;
    protected static OfflineAccount Saved => TestServer.Running?.Player.Account ?? Rpc.I.LobbyOfflineProxy!.Me;

    protected static void EnterLobby(EGameState state)
    {
        GameManager.I.SetGameState(state);
        GameManager.I.SetGotoLobby();
    }

    protected void Learn(Func<bool> until, string what)
    {
        Host.Until(() =>
        {
            if (until()) return true;
            pupil.Move();
            return false;
        }, what, 90);
        pupil.Rest();
    }

    protected void Choose(string way)
    {
        Host.Until(() => Scenes.First<BattleTutorialChoosePopup>(), "the choice");
        Host.Run(10);
        Host.Press(way);
        Host.Press("Confirm");
    }
}
