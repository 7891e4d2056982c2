namespace Game.Tests;

public class BarrierTests : GameTest
{
    private readonly List<string> steps = [];

    /// <summary>reported: the call failed; thrown: its next step did; handler: the handler fails over it.</summary>
    [Theory]
    [InlineData("", "step, last")]
    [InlineData("thrown", "step, heard thrown, last")]
    [InlineData("reported", "heard reported, last")]
    [InlineData("reported handler", "heard reported, last")]
    [InlineData("thrown handler", "step, heard thrown, last, escaped")]
    public void FailuresReachTheHandlerAndTheLastStepRuns(string fault, string expected)
    {
        foreach (var (isLogged, wrapped) in ((bool, Action<int, Exception?>)[])
            [(false, new ExceptionBarrier(Hear).Wrap<int>(Step, Last)), (true, new RpcExceptionBarrier<int>(Hear).Wrap(Step, Last)),
             (true, new RpcExceptionBarrier2<int>((result, e) => Hear(e)).Wrap(Step, Last))])
        {
            steps.Clear();
            if (isLogged && fault == "reported handler") Host.Expect("the handler failed");
            try
            {
                wrapped(7, fault.StartsWith("reported") ? new("reported") : null);
            }
            catch (InvalidOperationException)
            {
                steps.Add("escaped");
            }
            Host.Run();
            Assert.Equal(expected, string.Join(", ", steps));
        }

        void Step(int result)
        {
            Assert.Equal(7, result);
            steps.Add("step");
            if (fault.StartsWith("thrown")) throw new("thrown");
        }
        void Hear(Exception e)
        {
            steps.Add($"heard {e.Message}");
            if (fault.EndsWith("handler")) throw new InvalidOperationException("the handler failed");
        }
        void Last() => steps.Add("last");
    }
}
