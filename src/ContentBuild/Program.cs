using ContentBuild;
using ContentBuild.Tables;

// ContentBuild CONTENT OUTPUT: makes everything that the game loads from the texts in the content folder.
// ContentBuild tables CONTENT: checks the tables and texts alone, which takes a moment.
if (args[0] == "tables") return TableBuild.Check(args[1]);
var run = new BuildRun(args[0], args[1], new(), new(Path.Combine(args[1], "kept")));
Directory.CreateDirectory(run.Output);
var bundles = Bundles.Make(run);
Parallel.ForEach(bundles, b => b.Pack());
run.Report.Write(Console.Error, Path.Combine(run.Output, "missing.txt"));
if (run.Report.HasFaults) return 1;
foreach (var bundle in bundles) File.WriteAllBytes(Path.Combine(run.Output, bundle.Name + Engine.AssetKey.BundleEnding), bundle.Bytes);
run.Kept.ThrowAwayUnused();
return 0;
