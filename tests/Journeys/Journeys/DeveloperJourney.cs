/*
 * Enters the game with developer tools on, types a cheat into the console and opens and shuts a
 * panel. After each step it asks the game below whether the input stayed out of it: by its dialogs
 * after Escape, and by what takes a pointer under the panel. A restart at the end shows that the
 * panels answer their keys again.
 */
namespace Journeys;

/// <summary>A developer types a cheat, and reads a panel; the game below hears neither his keys nor his clicks.</summary>
public sealed class DeveloperJourney : LobbyJourney
{
    public override string Scene => "";

    public override IEnumerator Play()
    {
        DeveloperBuild.IsOn = true;
        Downloads.Pretend();
        yield return Stage.EnterGame();
        PlayerEntry.SignIn();
        DeveloperRoom.Open();
        GameManager.I.SetGotoLobby();
        yield return Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true, "the lobby");
        yield return PassGreetings();

        yield return Hit(Key.Grave);
        yield return Type("lev");
        yield return Hit(Key.Tab);
        yield return Type("12");
        yield return Hit(Key.Return);
        yield return Until(() => Cache.Me.SelectedPlayer!.Level == 12, "the level that was typed");
        yield return Hit(Key.Escape);
        Check(!Scenes.First<InGameConsole>()!.hasFocus && Root.isNoDialogOpen, "Escape closes the console and nothing else");

        yield return Hit(Key.F2);
        yield return null;
        var panel = DeveloperRoom.Current!.Panels.OfType<MemoryStateDisplayer>().Single();
        // Y is turned over, since the panel counts it from the other edge: in a window 720 high, a
        // panel at Y 40 gives 720 - 40 - 100 = 580.
        var below = new Vec2(panel.Place.X + 60, Window.Height - panel.Place.Y - 100);
        Check(panel.IsOpen && World.Current.Interface.TakerAt(below) is null, "a panel covers the lobby");
        yield return Hit(Key.F2);
        yield return null;
        Check(World.Current.Interface.TakerAt(below) is not null, "the lobby is free again");

        InGameConsole.Run("restart");
        yield return Press("SelectServerUI/Start");
        yield return Hit(Key.F1);
        // Current is read anew in each frame, not kept from before the restart.
        yield return Until(static () => DeveloperRoom.Current!.Panels.First().IsOpen, "a panel after the restart");
    }
}
