/*
 * Plays cut scenes made of a motionless clip and checks where the actor they borrow ends up: under
 * the scene while it holds him, and back home once the last scene is through with him. Play
 * attaches the actor and counts end callbacks in ends, so a test can wait for an end and also
 * notice one too many. The last test leaves such scenes aside and drives the manager's lobby queue
 * with LobbyScene stubs, which write their calls into one shared log.
 */
namespace Game.Tests.Battle.CutScenes;

public class CutSceneSystemTests : WholeContent
{
    private readonly Transform home, actor;
    private int ends;

    public CutSceneSystemTests()
    {
        // The manager is reached through a static, so the switch is set for each test instead of
        // relying on what ran before.
        CutSceneManager.I.SkipsBattleScenes = false;
        (home, actor) = (new SceneObject("Home").Transform, new SceneObject("Actor").Transform);
        actor.MoveUnder(home, false);
        // Any place but the origin will do: it tells a restored position from a zeroed one.
        actor.LocalPosition = Vec3.Up;
    }

    /// <summary>
    /// With (1, 2) the scene attached first also ends first, with (2, 1) the one attached last
    /// does. Neither first end may send the actor home.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void An_actor_of_two_scenes_goes_home_after_the_last(float first, float second)
    {
        Play(Scene(first));
        Play(Scene(second));
        Host.Until(() => ends == 1, "the shorter one");
        Host.Run(2);
        Assert.True(actor.Above<CutSceneSystem>());
        Host.Until(() => ends == 2, "the longer one");
        Assert.Equal((home, Vec3.Up, true), (actor.Parent, actor.LocalPosition, actor.Owner.IsActive));
    }

    /// <summary>
    /// The scene has a dummy for Enemy but none for Ally1, so in the first case the actor is hidden
    /// while it plays. Height 1 is his old place above home; height 0 is where the scene had put
    /// him.
    /// </summary>
    [Theory]
    [InlineData(CutSceneRevertType.PrevStateRevert, CutSceneDummyType.Ally1, true, 1)]
    [InlineData(CutSceneRevertType.KeepState, CutSceneDummyType.Enemy, true, 0)]
    [InlineData(CutSceneRevertType.InactiveAll, CutSceneDummyType.Enemy, false, 0)]
    public void An_actor_outlives_his_scene(CutSceneRevertType revert, CutSceneDummyType part, bool isShown, float height)
    {
        var scene = Scene(0.5f);
        scene.revertType = revert;
        Play(scene, part);
        Assert.Equal(part == CutSceneDummyType.Enemy, actor.Owner.IsActive);
        Host.Until(() => !scene, "the end");
        Host.Run(2);
        Assert.Equal((1, home, isShown, height), (ends, actor.Parent, actor.Owner.IsActive, actor.Position.Y));
    }

    [Fact]
    public void A_paused_scene_stays_and_ends_only_once()
    {
        var scene = Scene(0.5f);
        // The scene outlives its end with this flag, which is why the actor is still under it in
        // the last line.
        scene.whenEndNotDeactive = true;
        Play(scene);
        scene.Pause();
        // Twice the frames that are granted after Resume, so a clip that ran on during the pause
        // would have ended here.
        Host.Run(60);
        Assert.Equal(0, ends);
        scene.Resume();
        Host.Run(30);
        // The clip should have run out by itself before this; a second end must not raise ends to
        // 2.
        scene.End();
        Assert.Equal((1, scene.Transform), (ends, actor.Parent));
    }

    [Fact]
    public void The_lobbys_scenes_play_in_turn_until_a_battle_forgets_them()
    {
        var (manager, log) = (CutSceneManager.I, new List<string>());
        LobbyScene idle = new("idle", log), skill = new("skill", log);
        manager.AddCutScene(CutSceneManager.CutSceneName.Idle, idle);
        // A second scene under a name that is taken: the expected log has only idle playing for
        // Idle.
        manager.AddCutScene(CutSceneManager.CutSceneName.Idle, skill);
        manager.AddCutScene(CutSceneManager.CutSceneName.Skill, skill);
        manager.AddCutSceneQueue(CutSceneManager.CutSceneName.Idle);
        manager.AddCutSceneQueue(CutSceneManager.CutSceneName.BattleMenu);
        // False asks for reverse play, logged as "skill rewinds". BattleMenu, queued before it,
        // has no scene and leaves no trace in the log.
        manager.AddCutSceneQueue(CutSceneManager.CutSceneName.Skill, false);
        Host.Run(5);
        Assert.Equal(["idle plays"], log);
        // A stub does not end by itself; clearing the flag lets the queue move on in the next
        // frame.
        idle.IsPlaying = false;
        Host.Run(1);
        manager.SceneSelect(SceneType.Pve);
        // Choosing a battle destroys both scenes, and skill only once although it was added under
        // two names.
        Assert.Equal(["idle plays", "idle stops", "skill rewinds", "idle goes", "skill goes"], log);
        Assert.False(manager.IsPlaying);
    }

    /// <summary>A clip in which nothing moves.</summary>
    internal static Clip Still(float seconds)
    {
        var clip = Clip.Make("Film");
        // The scale is held at 1 from start to end, so the curve changes nothing but gives the
        // clip its length.
        clip.SetCurve("", typeof(Transform), "localScale.x", Curve.Straight(0, 1, seconds, 1));
        return clip;
    }

    private static CutSceneSystem Scene(float seconds)
    {
        var scene = new SceneObject("Scene").Add<CutSceneSystem>();
        // The scene's own transform is the dummy, so an attached Enemy becomes a direct child of
        // the scene.
        scene.dummy = [new() { dummyType = CutSceneDummyType.Enemy, dummy = scene.Transform }];
        scene.Owner.Add<ClipPlayer>().AddClip(Still(seconds), "Film");
        return scene;
    }

    private void Play(CutSceneSystem scene, CutSceneDummyType part = CutSceneDummyType.Enemy)
    {
        scene.Attach(actor, part);
        scene.PlayAnimation(() => ends++, true, MapEngineAttach.None, CharacterSizeType.None);
    }

    private sealed class LobbyScene(string name, List<string> log) : ICutScene
    {
        public bool IsPlaying { get; set; }
        /// <summary>
        /// Throwing makes a test fail at once if the manager ever asks a stub for its camera.
        /// </summary>
        public Camera CutSceneCamera => throw new NotSupportedException();

        public void Play() => Note("plays", true);
        public void PlayReverse() => Note("rewinds", true);
        public void Stop() => Note("stops", false);
        public void Destroy() => Note("goes", false);
        public void SetActive(bool isActive) { }

        private void Note(string deed, bool plays)
        {
            IsPlaying = plays;
            log.Add($"{name} {deed}");
        }
    }
}
