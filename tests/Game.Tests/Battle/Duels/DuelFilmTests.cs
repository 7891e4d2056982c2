/*
 * Plays duels with the battle films switched on, and checks what they show and that the window can
 * be closed while they run. A test leaves one side with 1 health and no shield, lets the last
 * arrow fall, and follows the game state through PLAY_TO_ENDING to RESULT. The opening is tested
 * by stopping before the battle timer runs.
 */
namespace Game.Tests.Battle.Duels;

using GameState = GameStateManager.GameState;

public sealed class DuelFilmTests : DuelTest
{
    /// <summary>
    /// The last argument holds the beginnings of the scene names, in the order in which they must
    /// appear.
    /// </summary>
    [Theory]
    [InlineData(true, AnimationControllerType.CUT_SCENE_PVP_WIN_RAND1, "Duel_LastDraw Duel_Shot Duel_Cheer")]
    [InlineData(true, AnimationControllerType.CUT_SCENE_PVP_WIN_RAND3, "Duel_LastDraw Duel_Shot Duel_Courtesy")]
    [InlineData(false, AnimationControllerType.CUT_SCENE_PVP_WIN_RAND2, "Duel_Unhorsed Duel_Beaten")]
    public void The_loser_lies_beside_his_halted_mount_and_one_camera_shows_it_behind_the_result(
        bool isWin, AnimationControllerType pose, string scenes)
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        DuelStart.Begin();
        // Set between the start and the duel, so that this case gets its own ending and not a
        // random one.
        Room.randAnimContType = pose;
        AwaitDuel();
        var (me, rival) = (PlayerManager.I.MyPlayerCharacter!.Creature!, PlayerManager.I.AnyEnemy!.Creature!);
        var status = (isWin ? Room.Enemy : Room.Me)!.Status!;
        (status.health, status.shield) = (1, 0);
        // A hundredfold health keeps him from falling before his own last arrow.
        if (isWin) Room.Me!.Status!.health *= 100;
        // For a defeat nobody plays: the rival's arrows have to end the duel within the wait
        // below.
        if (isWin) Play(() => State == GameState.PLAY_TO_ENDING, "the last arrow");

        var seen = new List<string>();
        Host.Until(() =>
        {
            // Looked at in each frame, but a scene is listed only when first seen, so the list
            // keeps their order.
            if (BattleEndCutSceneManager.I.CurCutSceneInst is var scene && scene && !seen.Contains(scene.Name))
            {
                seen.Add(scene.Name);
                Assert.False(DamageUIRoot.I.cam.IsOn, "A blow's number floats over the film");
            }
            return State == GameState.RESULT;
        }, "the result", 120);
        Host.Run(30);

        Assert.Equal(scenes.Split(' '), seen, static (wanted, name) => name.StartsWith(wanted, StringComparison.Ordinal));
        var (winner, loser) = isWin ? (me, rival) : (rival, me);
        // The loser's head must be near the ground, the winner's at the height of somebody
        // standing or mounted.
        Assert.InRange(loser.GetDummyHeadTransform()!.Position.Y, -0.1f, 0.6f);
        Assert.InRange(winner.GetDummyHeadTransform()!.Position.Y, 1.8f, 2.6f);
        Assert.False(loser.VehicleInstance!.Require<StateAnimator>().StateOf(0).Is("Run"));
        // The main camera hangs below the last film and fills the full height, so the film goes on
        // behind the result.
        Assert.Equal(BattleEndCutSceneManager.I.CurCutSceneInst!.Transform, Camera.Main!.Transform.Parent);
        Assert.Equal(1, Camera.Main.Viewport.Height);
    }

    /// <summary>
    /// Early and late in the ending, and once when the result is already there.
    /// </summary>
    [Theory, InlineData(GameState.PLAY_TO_ENDING, 5), InlineData(GameState.PLAY_TO_ENDING, 60), InlineData(GameState.RESULT, 40)]
    public void The_window_may_close_during_the_last_films_and_the_win_is_booked(GameState state, int frames)
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        RideIn();
        Harden(Room.Me!);
        (Room.Enemy!.Status!.health, Room.Enemy.Status.shield) = (1, 0);
        Play(() => State == state, "the film");
        Host.Run(frames);
        // Asserted before the window closes: the win is booked while the film still runs, so
        // leaving cannot lose it.
        Assert.Equal(1, Saved.ArenaWins);
        CloseWindow();
    }

    [Fact]
    public void The_window_may_close_during_the_opening()
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        DuelStart.Begin();
        Host.Until(() => Scenes.First<BattleSceneUI>(), "the field");
        Host.Run(45);
        // Proves that the opening is still on when the window closes.
        Assert.False(Scenes.First<BattleSceneUI>()!.BattleTimer.IsTimerStarted);
        CloseWindow();
    }
}
