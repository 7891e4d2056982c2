namespace Engine.Tests;

public sealed class StateAnimatorTests
{
    /// <summary>Writes down what the animator calls, through a controller's own text.</summary>
    public sealed class Diary : StateHook
    {
        public static readonly List<string> Seen = [];
        public override void Entered(StateAnimator animator, AnimatorState state, int layer) => Seen.Add("+" + Name(state.NameHash));
        public override void Updated(StateAnimator animator, AnimatorState state, int layer) => Seen.Add(Name(state.NameHash));
        public override void Left(StateAnimator animator, AnimatorState state, int layer) => Seen.Add("-" + Name(state.NameHash));
        public override void MachineEntered(StateAnimator animator, int machine) => Seen.Add("+" + Name(machine));
        public override void MachineLeft(StateAnimator animator, int machine) => Seen.Add("-" + Name(machine));
        private static string Name(int hash) => new[] { "Idle", "Hit", "Choose", "Bow", "Stand" }.First(n => Names.Hash(n) == hash);
    }

    public sealed class Listener : Component
    {
        public readonly List<string> Heard = [];
        public void Loose(string what) => Heard.Add(what);
    }

    private const string Text = """
        clip Idle 1 loop
        0   "Spine" turn 0 0 0
        0.5 "Spine" turn 10 0 0
        clip Hit 1 once
        0   "Arm" turn 90 0 0
        at 0.3 Loose arrow
        clip Bow 2 loop
        0   "Spine" turn 20 0 0
        controller Test
        int Weapon=1; float Rate=1; bool Off; trigger Go
        call StateAnimatorTests.Diary
        layer Base
        state Idle start
        state Hit on Hit speed Rate back Idle 0.2
        machine Stand call StateAnimatorTests.Diary
        state Choose clip none start
        state Bow
        end
        Choose -> Bow when Weapon=1 !Off
        any -> Stand when Go blend 0.1
        """;

    private static (SceneObject, StateAnimator) Make(string text = Text)
    {
        Diary.Seen.Clear();
        var root = new SceneObject("Figure");
        var spine = new SceneObject("Spine");
        spine.Transform.MoveUnder(root.Transform, false);
        var arm = new SceneObject("Arm");
        arm.Transform.MoveUnder(spine.Transform, false);
        var animator = root.Add<StateAnimator>();
        animator.Controller = new AnimationText(text).Controller;
        return (root, animator);
    }

    [Fact]
    public void Hooks_run_in_order_and_a_choosing_state_is_never_seen()
    {
        using var host = new HeadlessHost();
        var (_, animator) = Make();
        host.Run(2);
        animator.SetTrigger("Go");
        host.Run(2);
        Assert.Equal("+Idle Idle Idle -Idle +Stand +Choose -Choose +Bow Bow", string.Join(' ', Diary.Seen));
        animator.Set("Off", true);
        animator.CrossFade("Idle", 0.1f);
        host.Run();
        Assert.Equal("Bow -Bow -Stand +Idle", string.Join(' ', Diary.Seen[^4..]));
    }

    [Theory]
    [InlineData(-0.5f, 0)]
    [InlineData(3, 2.7639f)]
    public void A_foot_stays_on_its_step_as_long_as_the_leg_reaches(float lift, float footHeight)
    {
        using var host = new HeadlessHost();
        var figure = new SceneObject("Figure").Transform;
        var knee = Below(Below(figure, "Hip", new(0, 2, 0)), "Knee", new(0, -1, 0.5f));
        var foot = Below(knee, "Foot", new(0, -1, -0.5f));
        Below(figure, "Step", Vec3.Zero);
        figure.Owner.Add<StateAnimator>().Controller = new AnimationText(FormattableString.Invariant($"""
            clip Ox_Stand 1 loop
            0 Hip move 0 {lift} 0; Foot stand Step 1
            controller each Ox
            layer Base
            state Stand clip @_Stand
            """)).Controller;
        host.Run(3);
        Assert.True(Vec3.Distance(foot.Position, new(0, footHeight, 0)) < 0.01f, $"the foot is at {foot.Position}");
        Assert.True(knee.Position.Z > -0.01f, "the knee bends the wrong way");

        static Transform Below(Transform parent, string name, Vec3 place)
        {
            var child = new SceneObject(name).Transform;
            child.MoveUnder(parent, false);
            child.LocalPosition = place;
            return child;
        }
    }

    [Fact]
    public void A_trigger_outlives_play_and_the_object_begins_anew_when_shown()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make(Text.Replace("state Bow", "state Bow\nBow -> Idle when Hit at 5"));
        host.Run();
        animator.Set("Weapon", 2);
        animator.SetTrigger("Hit");
        animator.Play("Bow");
        host.Run();
        Assert.Contains("+Bow", Diary.Seen);
        host.Run();
        Assert.True(animator.StateOf(0).Is("Hit"));

        root.IsActive = false;
        animator.SetTrigger("Go");
        root.IsActive = true;
        Assert.Equal(1, animator.Number(Names.Hash("Weapon")));
        host.Run(2);
        Assert.True(animator.StateOf(0).Is("Idle"));
    }

    [Fact]
    public void Speed_shortens_what_is_reported_and_events_are_told_once()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make();
        var listener = root.Add<Listener>();
        host.Run();
        animator.Speed = 2;
        animator.SetTrigger("Hit");
        host.Run();
        Assert.Equal(0.5f, animator.StateOf(0).Length, 5);
        host.Run(5);
        Assert.Equal(["arrow"], listener.Heard);
        host.Run(11);
        Assert.True(animator.StateOf(0).Is("Idle") && animator.IsBlending(0));
        Assert.Single(listener.Heard);
    }

    [Fact]
    public void Who_is_hit_again_begins_to_flinch_anew()
    {
        using var host = new HeadlessHost();
        var (_, animator) = Make();
        animator.SetTrigger("Hit");
        host.Run(20);
        var before = animator.StateOf(0).Time;
        animator.SetTrigger("Hit");
        host.Run(2);
        Assert.True(animator.StateOf(0).Is("Hit") && animator.StateOf(0).Time < before);
    }

    [Fact]
    public void Poses_are_written_afresh_and_blend()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make();
        var spine = root.Child("Spine")!;
        var arm = root.Child("Spine/Arm")!;
        host.Run(16);
        Assert.Equal(10, spine.LocalEuler.X, 2);
        // What code bends on top of the pose, of an animated bone or one below it, is gone with the next pose.
        arm.LocalPosition += Vec3.One;
        spine.LocalRotation = Quat.FromEuler(0, 70, 0);
        host.Run();
        Assert.Equal(Vec3.Zero, arm.LocalPosition);
        Assert.True(spine.LocalEuler.X > 9 && spine.LocalEuler.Y < 1);
        // Half-way through the blend the arm has half of its turn.
        animator.CrossFade("Hit", 0.2f);
        host.Run(4);
        Assert.Equal(45, arm.LocalEuler.X, 1);
        host.Run(4);
        Assert.Equal(90, arm.LocalEuler.X, 2);
    }

    [Fact]
    public void Another_controller_finds_the_children_at_rest()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make("clip Sit 1 loop\n0 Spine move 0 -1 0\ncontroller A\nlayer L\nstate Sit");
        host.Run(2);
        Assert.Equal(new Vec3(0, -1), root.Child("Spine")!.LocalPosition);
        animator.Controller = new AnimationText("clip Sit 1 loop\n0 Spine move 0 -2 0\ncontroller A\nlayer L\nstate Sit").Controller;
        host.Run(2);
        Assert.Equal(new Vec3(0, -2), root.Child("Spine")!.LocalPosition);
    }

    [Fact]
    public void One_trigger_moves_every_layer_and_what_adds_turns_further()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make("""
            clip Rest 1 loop
            0 Spine turn 10 0 0
            clip Bend 1 hold
            0 Spine turn 0 20 0
            controller A
            trigger Hit; layer L
            state Rest
            any -> Rest when Hit again
            layer M adds
            state None clip none
            state Bend on Hit
            """);
        host.Run();
        animator.SetTrigger("Hit");
        host.Run(2);
        Assert.Equal((true, 0f), (animator.StateOf(1).Is("Bend"), animator.Number(Names.Hash("Hit"))));
        Assert.Equal(0, Quat.Angle(Quat.FromEuler(10, 0, 0) * Quat.FromEuler(0, 20, 0), root.Child("Spine")!.LocalRotation), 2);
    }

    [Fact]
    public void A_layer_covers_only_what_its_clips_move()
    {
        using var host = new HeadlessHost();
        var (root, animator) = Make(Text + "\nlayer Arms weight 0\nstate Hit");
        host.Run(16);
        Assert.Equal(0, root.Child("Spine/Arm")!.LocalEuler.X, 3);
        animator.SetLayerWeight(1, 0.5f);
        animator.SetLayerWeight(7, 1);
        host.Run(30);
        Assert.Equal(45, root.Child("Spine/Arm")!.LocalEuler.X, 2);
        Assert.Equal(10, root.Child("Spine")!.LocalEuler.X, 2);
        Assert.Equal(0, animator.LayerWeight(7));
    }

    [Fact]
    public void A_quiet_frame_makes_no_garbage()
    {
        using var host = new HeadlessHost();
        var (_, animator) = Make(Text.Replace("call StateAnimatorTests.Diary", ""));
        host.Run(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) animator.Animate();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData("clip A 1 sometimes", "test.anim(1): 'sometimes' is none of")]
    [InlineData("clip A 1 once\n0 \"Spine\" turn 1 2", "test.anim(2): three angles is missing")]
    [InlineData("clip A 1 once\n2 \"Spine\" turn 1 2 3", "test.anim(2): stands after the end")]
    [InlineData("controller C\nlayer Base\nstate A clip B", "test.anim(3): there is no clip 'B'")]
    [InlineData("controller C\nlayer Base\nstate A clip none\nA -> B when Go", "test.anim(4): there is no parameter 'Go'")]
    [InlineData("controller C\nlayer Base\nstate A clip none\nA -> B", "test.anim(4): the layer has no state 'B'")]
    [InlineData("controller C\ncall Camera", "test.anim(2): Camera is no state hook")]
    public void What_is_wrong_is_told_with_its_line(string text, string fault) =>
        Assert.StartsWith(fault, Assert.Single(new AnimationText(text).Faults));
}
