/*
 * Times builds by running dotnet and the content builder as child processes. Build compiles the
 * solution and then runs the content builder that this has just produced, so BuildContent needs a
 * checkout that was already compiled. Measurements that compile or edit sources do so in a scratch
 * copy and leave the working checkout as it is. Those that time a change build once untimed, make
 * the change, and return only the second build's time.
 */
using System.Diagnostics;

namespace Journeys;

/// <summary>What a developer waits for.</summary>
public abstract class BuildTime(string name, double limit) : Measurement(name, "s", limit)
{
    /// <returns>Seconds.</returns>
    public static double Time(string program, params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        // Reads to the end before waiting: a child whose output fills the pipe would block, and
        // the wait would not end.
        var said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // A failed build ends early, so it must throw and not pass for a quick one.
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} ended with status {process.ExitCode}: {said}");
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>Program, tests and content of a checkout.</summary>
    protected static double Build(string checkout, params string[] more) =>
        Time("dotnet", ["build", Path.Combine(checkout, "ArcheryBattle.slnx"), "-c", "Release", "-v", "q", .. more])
            + BuildContent(checkout);

    /// <summary>
    /// The paths are fixed to the Release output, which is why Build passes "-c Release".
    /// </summary>
    protected static double BuildContent(string checkout) =>
        Time(Path.Combine(checkout, "src/ContentBuild/bin/Release/net10.0/ContentBuild"), Path.Combine(checkout, "content"),
            Path.Combine(checkout, "artifacts"), Path.Combine(checkout, "src/Game/bin/Release/net10.0/ArcheryBattle.dll"));

    /// <summary>The sources, without anything that was built from them.</summary>
    protected static void CopySources(DirectoryInfo from, string to)
    {
        Directory.CreateDirectory(to);
        // CopyTo does not overwrite, so the target must not hold these files yet.
        foreach (var file in from.GetFiles()) file.CopyTo(Path.Combine(to, file.Name));
        // The recursion applies the filter at each depth, so a bin folder deep inside a project is
        // left out as well.
        foreach (var folder in from.GetDirectories().Where(f => f.Name is not ("bin" or "obj" or "artifacts" or ".git")))
            CopySources(folder, Path.Combine(to, folder.Name));
    }
}

public sealed class ContentUnchanged() : BuildTime("content build with nothing changed", 2)
{
    /// <summary>
    /// Runs in the current directory, which must have been built before.
    /// </summary>
    public override double Take() => BuildContent(Environment.CurrentDirectory);
}

public sealed class BuildFromNothing() : BuildTime("build from nothing", 90)
{
    public override double Take()
    {
        using var scratch = new Scratch();
        CopySources(new("."), scratch.Folder("checkout"));
        // No compiler that an earlier build left running may help.
        return Build(scratch.Folder("checkout"), "--disable-build-servers");
    }
}

public sealed class BuildAfterChange() : BuildTime("build after one change in a game file", 20)
{
    public override double Take()
    {
        using var scratch = new Scratch();
        var checkout = scratch.Folder("checkout");
        CopySources(new("."), checkout);
        // The result is dropped: this build only brings the outputs up to date, so that the next
        // one has a single change to deal with.
        Build(checkout);
        File.AppendAllText(Path.Combine(checkout, "src/Game/Program.cs"), "\npublic static class AddedToMeasureTheBuild;\n");
        return Build(checkout);
    }
}

public sealed class ContentAfterChange() : BuildTime("content build after one change in a template", 3)
{
    public override double Take()
    {
        using var scratch = new Scratch();
        var checkout = scratch.Folder("checkout");
        CopySources(new("."), checkout);
        Build(checkout);
        var template = Path.Combine(checkout, "content/templates/newui/GameClosePopup.xml");
        // The template must contain "560 0", or the text goes back as it was and nothing has
        // changed.
        File.WriteAllText(template, File.ReadAllText(template).Replace("560 0", "600 0"));
        return BuildContent(checkout);
    }
}
