using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Journeys;

/// <summary>
/// Writes the calls and their records from the definitions and compiles them alone, with a compiler that has just started.
/// That is more than they add to a build from nothing, where the compiler starts anyway.
/// </summary>
public sealed class CallBuildTime() : Measurement("calls and records generated and compiled", "s", 10)
{
    public override double Take()
    {
        var rules = Path.GetFullPath("src/Rules");
        var sdks = Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../../sdk");
        var compiler = Path.Combine(Directory.GetDirectories(sdks, "10.*").Max()!, "Roslyn/bincore/csc.dll");
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        string[] definitions = [.. Definitions("*.thrift"), .. Definitions("*.records")];
        using var scratch = new Scratch();
        var output = scratch.Folder("generated");

        var start = Stopwatch.GetTimestamp();
        BuildTime.Time("dotnet", ["src/Generator/bin/Release/net10.0/Generator.dll", output, .. definitions]);
        File.WriteAllText(Path.Combine(output, "Usings.cs"), "global using System; global using System.Collections.Generic;");
        BuildTime.Time("dotnet",
        [
            compiler, "-nologo", "-noconfig", "-target:library", "-optimize", "-debug:portable", "-warn:0", $"-out:{output}/Calls.dll",
            .. libraries.Select(library => "-reference:" + library), .. Directory.GetFiles(output), $"{rules}/Services/Orin2Exception.cs",
        ]);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;

        string[] Definitions(string pattern) => Directory.GetFiles(rules, pattern, SearchOption.AllDirectories);
    }
}
