using System.Reflection;
using ContentBuild;
using ContentBuild.Tables;
using Engine;

// ContentBuild CONTENT OUTPUT GAME: makes everything that the game loads from the texts in the content folder; GAME is the built program (a .dll).
// ContentBuild tables CONTENT: checks the tables and texts alone, which takes a moment.
if (args is ["tables", var tableFolder]) return TableBuild.Check(tableFolder);
if (args is not [var content, var output, var game]) return Usage();

Directory.CreateDirectory(output);
var stamp = new Stamp(output, content, game, typeof(Program).Assembly.Location, typeof(Component).Assembly.Location);
if (stamp.IsCurrent) return 0;
stamp.Remove();

var program = Assembly.LoadFrom(Path.GetFullPath(game));
ContentTypes.Register(program);
var run = new BuildRun(Path.GetFullPath(content), new(), new(Path.Combine(output, "kept")));
var files = new OutputFolder(Path.Combine(output, "content"));
var server = new ContentServer(files, run);

var tables = Task.Run(() => TableBuild.Run(run.Content, run.Report));
var bundles = Bundles.Make(run);
Parallel.ForEach(bundles, b => b.Pack());
ContentCheck.Run(bundles, run);
server.AddBundles(bundles.FindAll(b => b.Name != SourceFile.BuiltIn));
server.AddTables(await tables);
server.AddAnswers(program.GetName().Version!.ToString(3));
files.Add(OpenContent.BuiltInFile, bundles.Find(b => b.Name == SourceFile.BuiltIn)!.Bytes);

run.Report.Write(Console.Error, Path.Combine(output, "missing.txt"));
if (run.Report.HasFaults) return 1;
files.Write();
run.Kept.ThrowAwayUnused();
stamp.Write();
return 0;

static int Usage()
{
    Console.Error.WriteLine("ContentBuild CONTENT OUTPUT GAME, or ContentBuild tables CONTENT");
    return 2;
}
