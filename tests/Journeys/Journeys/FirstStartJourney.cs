/*
 * Makes a rider, opens and leaves the question before quitting, switches to Korean, then restarts
 * the program and checks that rider and language are still there. The restart divides it: what is
 * checked after it can only have come from what was kept.
 */
namespace Journeys;

/// <summary>A new player makes his rider, thinks better of quitting, changes the language, and is known after a restart.</summary>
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

        yield return Press("Options");
        yield return Press("LanguageButton");
        yield return Press("KO");
        yield return Until(() => LocalSwitch.IsLocal("KO") && Root.isNoDialogOpen, "the main screen in Korean");

        NetworkExceptionPolicyUtil.RestartApplication();
        yield return PassTitle();
        // PassTitle also ends on the choice of a rider, so the main screen must be checked for
        // itself.
        Check(Scenes.First<LobbyMainForm>(), "a known player comes straight to the main screen");
        Check(Cache.Me.SelectedPlayer is { PlayerName: "Sarnai", BodyType: BodyType.Small }, "his rider is the one that he made");
        Check(LocalSwitch.IsLocal("KO"), "his language is kept");
        yield return PassGreetings();
        yield return Press("TouchMount");
    }
}
