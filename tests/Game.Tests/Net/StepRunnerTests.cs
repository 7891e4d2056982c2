namespace Game.Tests.Net;

public sealed class StepRunnerTests : GameTest
{
    [Fact]
    public void Routines_that_were_interrupted_and_set_aside_go_on_behind_the_next()
    {
        var (runner, said) = (new NetOrin2.InterruptableStepRunner(new SceneObject("Host").Add<Camera>()), "");
        runner.Run(Say("a"));
        Host.Run(5);
        runner.Call(Say("b"));
        Host.Run(5);
        runner.Run(Say("c"), runner.CreateStack());
        Host.Run(60);
        Assert.Equal("abccba", said);

        IEnumerator Say(string word)
        {
            said += word;
            yield return new[] { Wait.Seconds(0.5f) };
            said += word;
        }
    }
}
