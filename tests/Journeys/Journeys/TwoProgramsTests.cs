using System.Diagnostics;

namespace Journeys;

/// <summary>Two real programs, each in its window, meet on a server that runs in this one.</summary>
public class TwoProgramsTests
{
    /// <summary>Of a rider: a few arrows' worth.</summary>
    private const int Health = 450;

    [Fact]
    public void Two_programs_are_matched_both_shoot_and_they_agree_on_the_end() => StaticState.Apart(() =>
    {
        // The server needs a world for its tables and its calendar.
        using var host = Stage.Headless();
        Downloads.Pretend();
        var loading = Stage.Start(Stage.EnterGame());
        host.Until(() => !loading.Running, "the tables", 60);
        using var server = new TestServer();

        string[] names = ["Sarnai", "Temujin"];
        var outputs = Array.ConvertAll(names, _ => new StringWriter());
        var programs = names.Select((name, i) => Task.Factory.StartNew(
            () => OwnProcess.Run(["rival", name], outputs[i], servers: server.Settings), TaskCreationOptions.LongRunning)).ToArray();
        Serve(server, programs);

        var said = string.Join("\n", outputs.AsEnumerable());
        Assert.True(programs.All(program => program.Result == 0), said);
        var room = Assert.IsType<DuelRoom>(Assert.Single(server.World.Rooms));
        Assert.Single(room.Results.Values, result => result.IsWin);
        foreach (var (name, output) in names.Zip(outputs))
        {
            var rider = server.World[name];
            Assert.Contains(RivalJourney.Report(room.Results[rider].IsWin, room.State), output.ToString());
            Assert.Equal((1, room.Results[rider].IsWin), (rider.Rider.MatchesToday, room[rider].Status.health > 0));
            Assert.True(room[rider].Status.health < Health, $"{name} was never hit");
        }
        return true;
    });

    /// <summary>In real time, until both have ended.</summary>
    private static void Serve(TestServer server, Task[] programs)
    {
        for (var watch = Stopwatch.StartNew(); !programs.All(program => program.IsCompleted); Thread.Sleep(5))
        {
            server.Serve();
            if (server.World.Rooms is [{ Connections: [] } room])
            {
                // A busy computer loads for long.
                room.Patience = float.MaxValue;
                foreach (var seat in room.Seats) seat.SetStrength(Health);
            }
            var seconds = (float)watch.Elapsed.TotalSeconds;
            watch.Restart();
            server.Pass(seconds);
        }
    }
}
