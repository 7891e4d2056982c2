using FSM2;

namespace Game.Tests;

public class StateMachineTests : GameTest
{
    public enum Way { A, B, C }

    private readonly List<string> calls = [];
    private readonly FSM.StateMachine machine = new();

    [Fact]
    public void ChangesHappenInTheNextStepInOrder()
    {
        Start();
        Assert.Equal(("", "-1"), (Step(0), $"{machine.GetCurrentState<Way>()}"));
        Assert.Equal("A in from -1, A", Step());
        Assert.Equal("A", Step());
        machine.SetState(Way.C);
        machine.SetState(Way.B);
        Assert.Equal("", Step(0));
        Assert.Equal("A out to B, B in from A, B", Step());
        machine.SetState(Way.C);
        Assert.Throws<InvalidOperationException>(() => machine.SetState((Way)9));
        Assert.Equal("B", Step());
        machine.DirectCurState((int)Way.C);
        Assert.Equal("B out to C, C in from B", Step(0));
        machine.DirectCurState(9);
        Assert.Equal("C", Step());
    }

    [Theory]
    [InlineData(Way.C, 0, "A out to B, C in from A, C")]
    [InlineData((Way)9, 1, "A out to B, B in from A, B")]
    public void AnExitMayChooseAnotherWay(Way choice, int failures, string expected)
    {
        var heard = 0;
        Start(onExit: () => machine.SetState(choice));
        machine.OnException += () => heard++;
        machine.Update();
        calls.Clear();
        machine.SetState(Way.B);
        if (failures > 0) Host.Expect("[StateMachine] Exception onExit. state:A(0)");
        Assert.Equal((expected, failures), (Step(), heard));
    }

    [Fact]
    public void StayingTooLongIsToldInEveryStep()
    {
        var heard = 0;
        machine.AddState<Way>(Way.A, null, null, null, 1);
        machine.OnException += () => heard++;
        machine.StartStateMachine(Way.A);
        machine.Update();
        for (var frame = 1; frame <= 32; frame++)
        {
            Host.Run();
            if (frame > 30) Host.Expect("Time-out Exception. state:A(0), timeout:1");
            machine.Update();
        }
        Assert.Equal(2, heard);
    }

    [Fact]
    public void LeavingAStateEndsItsUnfinishedEntry()
    {
        var states = new StateMachine<Way>();
        var host = new SceneObject("Host").Add<Idle>();
        foreach (var way in Enum.GetValues<Way>()) states.AddState(way, new Walk(host, way, calls));
        states.Start(Way.A);
        states.Update();
        Host.Run(3);
        states.GotoState(Way.B);
        states.Update();
        Host.Run(12);
        states.DiretctFSM((int)Way.C);
        Host.Run(12);
        Assert.Equal("A in, A leaves, A left, B in, A out, B is there, B leaves, B left, C in, B out, C is there",
            string.Join(", ", calls));
    }

    private void Start(Action? onExit = null)
    {
        foreach (var way in Enum.GetValues<Way>())
            machine.AddState<Way>(way, from => calls.Add($"{way} in from {from}"), () => calls.Add($"{way}"), to =>
            {
                calls.Add($"{way} out to {to}");
                onExit?.Invoke();
            });
        machine.StartStateMachine(Way.A);
    }

    private string Step(int steps = 1)
    {
        while (steps-- > 0) machine.Update();
        var told = string.Join(", ", calls);
        calls.Clear();
        return told;
    }

    private sealed class Idle : Component;

    private sealed class Walk(Component host, Way way, List<string> calls) : StateControllerCoroutineAdapter<Way>(host)
    {
        public override void OnException(Exception e) => throw e;
        protected override void OnDirectExit() => calls.Add($"{way} left");

        protected override IEnumerator OnEntry()
        {
            calls.Add($"{way} in");
            yield return Wait.Seconds(0.2f);
            calls.Add($"{way} is there");
        }

        protected override IEnumerator OnExit()
        {
            calls.Add($"{way} leaves");
            yield return null;
            calls.Add($"{way} out");
        }
    }
}
