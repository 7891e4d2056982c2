using Generator;

// Usage: Generator OUT FILE...   Writes a C# file into OUT for every definition file, and removes others there.
var output = args[0];
Directory.CreateDirectory(output);
var faults = new List<string>();
var written = new HashSet<string>();
foreach (var path in args.Skip(1))
{
    var write = Path.GetExtension(path) switch
    {
        ".tables" => (Func<Definition, string>)Tables.Write,
        ".records" => Records.Write,
        ".thrift" => Services.Write,
        var other => throw new ArgumentException($"{path}: no generator for '{other}'"),
    };
    try
    {
        var target = Path.Combine(output, Path.GetFileName(path) + ".cs");
        File.WriteAllText(target, write(new Definition(path, File.ReadAllLines(path))));
        written.Add(target);
    }
    catch (DefinitionFault fault)
    {
        faults.Add($"{path}({fault.Line}): error GEN1: {fault.Message}");
    }
}

foreach (var old in Directory.GetFiles(output, "*.cs").Except(written)) File.Delete(old);
faults.ForEach(Console.Error.WriteLine);
return faults.Count > 0 ? 1 : 0;
