using System.Diagnostics;

namespace Journeys;

/// <summary>
/// Runs this program once more, so that measurements and journeys feel nothing of each other's memory, warm code, static fields and
/// saved files.
/// </summary>
internal static class OwnProcess
{
    /// <summary>Ten duels with their openings take half of it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <param name="sharesFiles">What it saves, this process finds.</param>
    /// <param name="servers">What it finds in its servers.json.</param>
    /// <param name="hasCard">
    /// It draws what players with a graphics card see: Mesa's own renderer, which the game spares, takes another name.
    /// </param>
    /// <returns>Its exit status; -1 when it did not end.</returns>
    public static int Run(string[] arguments, TextWriter output, bool sharesFiles = false, string? servers = null, bool hasCard = false)
    {
        using var home = new Scratch();
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        // Watching the code to compile it better costs a short run more than it gains. What is measured runs as the game does.
        if (arguments is not ["measure", ..]) start.Environment["DOTNET_TieredPGO"] = "0";
        if (!sharesFiles)
            (start.Environment["XDG_DATA_HOME"], start.Environment["XDG_CACHE_HOME"]) = (home.Folder("data"), home.Folder("cache"));
        if (hasCard) start.Environment["force_gl_renderer"] = "card";
        if (servers is not null) File.WriteAllText(Path.Combine(home.Folder("data/archery-battle"), "servers.json"), servers);
        using var process = Process.Start(start)!;
        process.OutputDataReceived += Write;
        process.ErrorDataReceived += Write;
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        var hasEnded = process.WaitForExit(Patience);
        if (!hasEnded) process.Kill(true);
        process.WaitForExit();
        if (!hasEnded) output.WriteLine($"It did not end within {Patience.TotalMinutes} minutes.");
        return hasEnded ? process.ExitCode : -1;

        void Write(object sender, DataReceivedEventArgs line)
        {
            if (line.Data is null) return;
            lock (output) output.WriteLine(line.Data);
        }
    }
}
