namespace Journeys;

/// <summary>A journey that begins on the title and leads through the lobby.</summary>
public abstract class LobbyJourney : Journey
{
    protected static BaseFormScene Root => UIManager.BaseScene!;

    /// <summary>Presses the title's button; ends on the main screen, or for a new player at the fire.</summary>
    protected static IEnumerator PassTitle()
    {
        yield return Press("SelectServerUI/Start");
        yield return Until(() => Scenes.First<LobbyMainForm>() && ModelManager.I.MyCharacter is not null
            || Scenes.First<CharSelectForm>().OrNull()?.Woman.IsTaken == true, "the lobby's first screen");
    }

    /// <summary>Types the name over the one that is suggested.</summary>
    protected static IEnumerator MakeRider(string name)
    {
        yield return Press("Woman/NotMake/Card/Make");
        yield return Press("GoOn");
        yield return Press("NameInput");
        yield return Happen(new(InputKind.KeyDown, Key: Key.Control), new(InputKind.KeyDown, Key: Key.A), new(InputKind.KeyUp, Key: Key.A),
            new(InputKind.KeyUp, Key: Key.Control));
        yield return Type(name);
        yield return Hit(Key.Return);
        yield return Until(() => Scenes.First<LobbyMainForm>() || Scenes.First<BattleTutorialChoosePopup>(), "the lobby or the lesson");
    }

    /// <summary>Answers the popups that greet the player with Back, until the main screen is his.</summary>
    protected static IEnumerator PassGreetings()
    {
        for (var quiet = 0; quiet < 20; quiet++)
        {
            yield return null;
            if (Root.isNoDialogOpen) continue;
            quiet = 0;
            yield return Hit(Key.Escape);
        }
    }
}
