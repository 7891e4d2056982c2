using System.Text;
using System.Xml.Linq;
using Engine;

namespace ContentBuild;

/// <summary>
/// Cuts the recipes of content/sounds/ into one file for each bank. A bank without a type adds to the one of its name in another file. The game downloads them with the other patches, except the master and
/// title banks, which ship with the program. It learns from a built-in template which banks there are and which events they hold.
/// </summary>
internal static class Sounds
{
    private const string ListTemplate = "Prefab/Sound/SoundList.xml", ListText = "SoundBankList.txt", PackageFolder = "assets/Sound";
    /// <summary>The game loads these first; nothing needs to stand in them.</summary>
    private static readonly string[] Masters = ["Master_bank", "Master_bank.strings"];

    public static void Make(BuildRun run, BundleFile builtIn, ContentServer server, OutputFolder files)
    {
        var banks = new SortedDictionary<string, (string Text, BankRecipe Recipe)>(StringComparer.Ordinal);
        var additions = new List<(string File, string Text, BankRecipe Recipe)>();
        foreach (var path in SourceFile.Files(Path.Combine(run.Content, "sounds")))
        {
            var file = SourceFile.PathIn(run.Content, path);
            var text = File.ReadAllText(path);
            var recipes = new SoundReader(fault => run.Report.Fault(file, fault.Line, fault.What)).Read(file, text);
            foreach (var (recipe, part) in recipes.Zip(Cut(text)))
                if (recipe.Type == "") additions.Add((file, part, recipe));
                else if (!banks.TryAdd(recipe.Name, (part, recipe))) run.Report.Fault(file, 1, $"there is another bank '{recipe.Name}'");
        }
        foreach (var (file, part, recipe) in additions)
            if (!banks.TryGetValue(recipe.Name, out var whole)) banks.Add(recipe.Name, (part, recipe));
            else if (recipe.Events.Find(own => whole.Recipe.Events.Exists(other => other.Name == own.Name)) is { } twice)
                run.Report.Fault(file, 1, $"the bank '{recipe.Name}' has an event '{twice.Name}' already");
            else
            {
                whole.Recipe.Add(recipe);
                banks[recipe.Name] = ($"{whole.Text}\n{part[(part.IndexOf('\n') + 1)..]}", whole.Recipe);
            }
        foreach (var master in Masters) banks.TryAdd(master, ($"bank {master} type MASTER\n", new(master, "MASTER")));
        CheckNeeds(banks.Values.Select(b => b.Recipe), Masters.Select(master => banks[master].Recipe), run.Report);

        foreach (var (name, (text, _)) in banks)
        {
            var bytes = Encoding.UTF8.GetBytes(text);
            if (name.StartsWith("Master_") || name.Contains("_Title")) files.Add($"{PackageFolder}/{name}.bank", bytes);
            else server.AddSound(name + ".bank", bytes);
        }
        builtIn.Add(ListText, Encoding.UTF8.GetBytes(string.Join('\n', banks.Keys)));
        if (ContentTypes.Find("SoundList") is not null)
            builtIn.Add(ListTemplate, Encoding.UTF8.GetBytes(List(banks.Values.Select(b => b.Recipe), run.Report).ToString()));
    }

    /// <summary>Only a bank's own sounds and those of the masters are sure to be loaded with it.</summary>
    private static void CheckNeeds(IEnumerable<BankRecipe> banks, IEnumerable<BankRecipe> masters, Report report)
    {
        foreach (var bank in banks)
            foreach (var need in bank.Needs.Where(need => !masters.Prepend(bank).Any(b => b.Has(need))))
                report.Fault(need.Line.File, need.Line.Line,
                    $"neither this bank nor a master bank has the {(need.IsInstrument ? "instrument" : "event")} '{need.Name}'");
    }

    private static XElement List(IEnumerable<BankRecipe> banks, Report report) => new("SoundList", new XAttribute("name", "SoundList"),
        new XElement("BankList", banks.Select(b => new XElement("v", b.Name))),
        new XElement("SoundAssetList", banks.Select(b =>
            new XElement("v", new XAttribute("bankname", b.Name), new XAttribute("bankType", TypeOf(b, report)),
                new XElement("list", from e in b.Events.OrderBy(e => e.Name, StringComparer.Ordinal)
                                     select new XElement("v", new XAttribute("assetName", e.Name),
                                         new XAttribute("assetGuid", SoundEvent.IdOf(b.Name, e.Name))))))));

    /// <summary>The number that the game gives the type.</summary>
    private static int TypeOf(BankRecipe bank, Report report)
    {
        if (ContentTypes.Find("BANKTYPE") is { } types && Enum.TryParse(types, bank.Type, out var value)) return (int)value;
        report.Fault("sounds", 0, $"the bank '{bank.Name}' has the type '{bank.Type}', which the game does not know");
        return 0;
    }

    private static IEnumerable<string> Cut(string text)
    {
        var lines = text.Split('\n');
        var starts = Enumerable.Range(0, lines.Length).Where(i => new LineWords("", i, lines[i]).Peek == "bank")
            .Append(lines.Length).ToArray();
        return starts.Zip(starts.Skip(1), (from, to) => string.Join('\n', lines[from..to]));
    }
}
