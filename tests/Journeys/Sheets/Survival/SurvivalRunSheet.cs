/*
 * Leads the player from the lobby into a survival that has begun, and then hands over to Watch of
 * the subclass. Prepare fills the saved account and sets the hand; ShowInLobby enters the
 * matching, waits for enough riders, shortens the countdown and waits for the room. Run reads the
 * player's gathering, so it and the helpers built on it, such as Meet and Fight, can be used only
 * after that gathering exists.
 */
namespace Journeys;

using SceneType = SurvivalSceneController.SceneType;

/// <summary>A survival among riders of the tests' world, from the moment in which it begins.</summary>
public abstract class SurvivalRunSheet : LobbySheet
{
    private static readonly int[] battleItems = [SkillIds.Dumpling, SkillIds.Clone];

    public override bool IsOnline => true;

    protected static SurvivalRoom Run => Server.Player.Service<SurvivalService>().Gathering!.Room;

    protected sealed override void Prepare(OfflineAccount saved)
    {
        foreach (var item in battleItems) saved.Selected.Give(item, 3, saved);
        OptionInfo.I.LeftHandMode = IsLeftHanded ? 1 : 0;
    }

    protected sealed override IEnumerator ShowInLobby()
    {
        var mine = Server.Player.Service<SurvivalService>();
        // Every rider of the world gets the same talents, and gets them before the matching
        // starts.
        foreach (var rider in Server.Player.World.Riders) rider.Service<SurvivalService>().SaveSkillStatPage(new() { Skills = Talents });
        foreach (var (slot, item) in battleItems.Index()) PVEUseItem.Put(slot, item);
        SurvivalManager.I.SetScene(SceneType.LOBBY_MATCH);
        yield return Unseen(Wait.Until(() => mine.Gathering is not null));
        // More than 9 means that ten riders are enough to go on.
        yield return Unseen(Wait.Until(() => mine.Gathering!.Riders.Count > 9));
        // Switched off before the countdown, as the sheets name the next opponent themselves
        // through Meet.
        Run.IsSearching = false;
        // Half a second above the value in the table, so that the countdown starts just before its
        // last stretch.
        mine.Gathering!.CountDown(l_SystemVariable.GetData<int>(SystemVariable.SurvivalCountDownLast) + 0.5f);
        yield return Unseen(Wait.Until(static () => Scenes.First<SurvivalMatchingRoomForm>() && SurvivalUtil.SurvivalMyInfo is not null));
        yield return Unseen(Wait.Seconds(3));
        yield return Watch();
    }

    private static List<vt_StatOption> Talents =>
    [
        new() { StatType = StatOption.SkillUseCountFire, StatOptionLevel = 2, Equipped = 1 },
        new() { StatType = StatOption.SkillUseCountIce, StatOptionLevel = 1, Equipped = 2 },
    ];

    protected virtual bool IsLeftHanded => false;

    protected abstract IEnumerator Watch();

    /// <summary>The next opponent, by his place among the others.</summary>
    protected static void Meet(int place, ESurvivialMatchRequestType how = default) => Run.Meet(Run.Others[place], how);

    /// <summary>A picture after so many seconds.</summary>
    protected IEnumerator Seen(float seconds)
    {
        // After the wait, one more frame is run to its end, so that Snap finds a finished picture.
        yield return Unseen(Wait.Seconds(seconds));
        yield return null;
        yield return Wait.FrameEnd;
        Snap();
    }

    protected static IEnumerator Fight()
    {
        // Fight has no yield of its own, so the meeting starts when Fight is called, and only the
        // wait for the battle is left to the caller.
        Meet(1);
        return Unseen(Wait.Until(static () => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE));
    }
}
