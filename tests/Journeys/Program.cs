using System.Diagnostics;
using System.Globalization;
using Journeys;
using Xunit.Runner.InProc.SystemConsole;

return args switch
{
    ["show", .. var names] => Stage.Show(names.FirstOrDefault("")),
    ["bench", var name] => Measure(name),
    ["bench"] => Registered<Measurement>.All.Keys.Select(InOwnProcess).DefaultIfEmpty().Max(),
    _ => await ConsoleRunner.Run(args)
};

// Measurements must not feel each other's warm code and memory.
static int InOwnProcess(string name)
{
    using var process = Process.Start(Environment.ProcessPath!, ["bench", name]);
    process.WaitForExit();
    return process.ExitCode;
}

static int Measure(string name)
{
    if (Registered<Measurement>.Make(name) is not { } measurement) return Stage.Unknown<Measurement>(name);
    var value = measurement.Take();
    var isOk = value <= measurement.Limit;
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{measurement.Name}, {value:0.###}, {measurement.Unit}, {measurement.Limit}, {(isOk ? "ok" : "over")}"));
    return isOk ? 0 : 1;
}
