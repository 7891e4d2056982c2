namespace Journeys;

/// <summary>A new player makes his rider, stands in the lobby, thinks better of quitting, and is known after a restart.</summary>
public sealed class FirstStartJourney : LobbyJourney
{
    public override IEnumerator Play()
    {
        yield return PassTitle();
        yield return MakeRider("Sarnai");
        yield return PassGreetings();
        yield return Hit(Key.Escape);
        yield return Until(() => GameClosePopup.closePopup, "the question before quitting");
        yield return Hit(Key.Escape);

        NetworkExceptionPolicyUtil.RestartApplication();
        yield return PassTitle();
        Check(Scenes.First<LobbyMainForm>(), "a known player comes straight to the main screen");
        Check(Cache.Me.SelectedPlayer is { PlayerName: "Sarnai", BodyType: BodyType.Small }, "his rider is the one that he made");
        yield return PassGreetings();
        yield return Press("TouchMount");
    }
}
