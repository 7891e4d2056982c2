using System.Reflection;
using ContentBuild.Tables;
using Engine;

namespace ContentBuild;

/// <summary>Makes everything that the game loads from the texts in the content folder.</summary>
internal static class ContentBuilder
{
    /// <param name="output">Gets the folder "content", the list of what is not made yet, and what is kept for the next run.</param>
    /// <param name="game">The built game: templates name its classes.</param>
    /// <returns>False when the content has faults; the output is then left as it was.</returns>
    public static bool Run(string content, string output, Assembly game, TextWriter log)
    {
        var version = game.GetName().Version!.ToString(3);
        var report = new Report();
        var run = new BuildRun(Path.GetFullPath(content), report, new(Path.Combine(output, "kept"), report),
            new(Path.Combine(output, "read.txt"), GameShape.HashOf(game), typeof(Component).Assembly, typeof(TableCsv).Assembly));
        var files = new OutputFolder(Path.Combine(output, "content"));
        var server = new ContentServer(files, run);

        var tables = Task.Run(() => TableBuild.Run(run.Content, run.Report));
        var bundles = Bundles.Make(run);
        var builtIn = bundles.Find(b => b.Name == SourceFile.BuiltIn)!;
        Sounds.Make(run, builtIn, server, files);
        Films.Make(run, files);
        OwnPieces.Add(bundles, builtIn);
        PackAndCheck();
        server.AddTables(tables.Result);
        if (run.Report.MissingAssets.Count > 0)
        {
            StandIns.Add(bundles, run.Report);
            PackAndCheck();
        }
        files.Add("assets/build_info.txt", $"{game.GetName().Name} {version}");
        server.AddBundles(bundles.FindAll(b => b != builtIn));
        server.AddAnswers(version);
        files.Add(OpenContent.BuiltInFile, builtIn.Bytes);

        run.Report.Write(log, Path.Combine(output, "missing.txt"));
        if (run.Report.HasFaults) return false;
        files.Write();
        run.Kept.ThrowAwayUnused();
        return true;

        void PackAndCheck()
        {
            Parallel.ForEach(bundles, b => b.Pack());
            ContentCheck.Run(bundles, run);
        }
    }
}
