using System.Globalization;
using Journeys;
using Xunit.Runner.InProc.SystemConsole;

return args switch
{
    ["show" or "hear"] => Stage.Unknown<Sheet>(""),
    ["show", "all", .. var how] => Gallery.ShowAll(how),
    ["show", var name, .. var how] => Gallery.Show(name, how),
    ["picture", var folder, var name, .. var how] => Gallery.Show(name, how, folder),
    ["hear", var name, .. var how] => Hearing.Hear(name, how),
    ["walk", .. var words] => Walk.Run(words),
    ["wander", var moves, .. var seed] when seed.Append(moves).All(word => int.TryParse(word, out _)) =>
        Wander(int.Parse(moves), seed is [var given] ? int.Parse(given) : Random.Shared.Next(100_000)),
    ["wander", var moves, .. var screens] when int.TryParse(moves, out var each) => WanderFrom(each, screens),
    ["play", var name] => Stage.Play(name),
    ["journey", var name] => OwnProcess.Run(["play", name], Console.Out, hasCard: Registered<Journey>.Make(name)?.HasCard == true),
    ["journey", ..] => Stage.Unknown<Journey>(""),
    ["rival", var name] => Stage.Play(new RivalJourney(name)),
    ["fight", "help"] => FightHelp(),
    ["fight", .. var settings] => Stage.Fight(settings),
    ["measure", var name] => Measure(name),
    ["bench", .. var names] => (names is [] ? [.. Registered<Measurement>.All.Keys] : names).Max(name =>
        OwnProcess.Run(["measure", name], Console.Out, hasCard: Registered<Measurement>.Make(name)?.HasCard == true)),
    _ => await ConsoleRunner.Run(args)
};

static int FightHelp()
{
    Console.WriteLine($"Each is typed as NAME=VALUE: {InGameConsole.Commands.Find("fight")!.Usage}");
    return 0;
}

static int Wander(int moves, int seed)
{
    if (RandomPlayer.Play(moves, seed, Console.Out) is not { } fault) return 0;
    Console.WriteLine(fault);
    return 1;
}

// The lobby's screens with these words in their names; each of them, if none is given.
static int WanderFrom(int moves, string[] words)
{
    var names = Stage.SheetsWith(words is ["all"] ? [] : words).FindAll(name => Registered<Sheet>.Make(name) is ScreenSheet);
    if (names.Count == 0) return Stage.Unknown<Sheet>(string.Join(' ', words));
    if (names.Count > 1)
    {
        var complaints = Stage.SideBySide(names, 1, some => ["wander", $"{moves}", "=" + some[0]]);
        Console.WriteLine($"{complaints}{names.Count} screens, {moves} moves from each");
        return complaints == "" ? 0 : 1;
    }
    if (RandomPlayer.Play(moves, moves, TextWriter.Null, screen: names[0]) is not { } fault) return 0;
    Console.WriteLine(fault);
    return 1;
}

static int Measure(string name)
{
    if (Registered<Measurement>.Make(name) is not { } measurement) return Stage.Unknown<Measurement>(name);
    var value = measurement.Take();
    var isOk = value <= measurement.Limit;
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
        $"{measurement.Name}, {value:0.###}, {measurement.Unit}, {measurement.Limit}, {(isOk ? "ok" : "over")}"));
    return isOk ? 0 : 1;
}
