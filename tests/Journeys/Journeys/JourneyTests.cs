/*
 * Runs each registered journey as its own test case in a separate process, whose exit code decides
 * and whose output explains a failure.
 */
namespace Journeys;

public class JourneyTests
{
    public static TheoryData<string> Names => [.. Registered<Journey>.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Journey(string name)
    {
        var output = new StringWriter();
        var hasCard = Registered<Journey>.Make(name)!.HasCard;
        Assert.True(OwnProcess.Run(["play", name], output, hasCard: hasCard) == 0, output.ToString());
    }
}
