/*
 * Turns the authored files under content/tables and content/texts into one comma-separated text
 * for each game table. Run has Read gather the rows and link them through Road, then loads the
 * tables with the game's own classes in a TableSet and runs the checks on that. The Report passed
 * along collects what is wrong on the way. Check makes the same run for the report alone and
 * returns 1 when it has faults.
 */
using ContentBuild.Tables.Checks;
using Generator;

namespace ContentBuild.Tables;

/// <summary>Makes the texts of all tables of the game from content/tables and content/texts.</summary>
internal static class TableBuild
{
    /// <returns>The text of each table by its name, not fit to be shipped when the report has faults.</returns>
    public static Dictionary<string, string> Run(string content, Report report)
    {
        var tables = Read(content, report);
        // The set loads its rows from each table's Text here, so a row changed after this would
        // reach the result unchecked.
        var set = new TableSet(content, tables, report);
        foreach (var check in TableCheck.All) check.Run(set);
        return tables.ToDictionary(table => table.Name, table => table.Text);
    }

    /// <summary>Lists what is wrong in the tables and texts, and the pictures and templates that they still miss.</summary>
    public static int Check(string content)
    {
        var report = new Report();
        // Each text ends every line with a newline and begins with its column names: three rows
        // give four newlines, hence the 1 taken off.
        var rows = Run(content, report).Values.Sum(text => text.Count(letter => letter == '\n') - 1);
        report.Write(Console.Out, Path.Combine(Directory.CreateDirectory("artifacts").FullName, "missing.txt"));
        if (!report.HasFaults) Console.WriteLine($"All tables are sound: {rows} rows");
        return report.HasFaults ? 1 : 0;
    }

    private static List<SourceTable> Read(string content, Report report)
    {
        // The key is the file name up to its first dot, so l_Weapon.csv and l_Weapon.LongBow.csv
        // both feed l_Weapon. A table without files gets an empty group and no rows from sheets.
        var files = Find(content, "tables", ".csv").Concat(Find(content, "texts", ".txt"))
            .ToLookup(path => Path.GetFileName(path).Split('.')[0]);
        var definitions = Definitions().ToList();
        var (curve, chapters) = (new Curve(content, report), new ChapterTexts(content, report));
        foreach (var unknown in files.Where(file => file.Key != Curve.Name && !ChapterTexts.IsOne(file.Key)
                && definitions.All(definition => definition.Name != file.Key)).SelectMany(file => file))
            report.Fault(SourceFile.PathIn(content, unknown), 0, "the game has no table of this name");

        var made = new List<SourceTable>();
        var thai = new ThaiWords(content, report);
        foreach (var definition in definitions)
        {
            var tables = definition.Tables.Select(name => new SourceTable(name, definition)).ToList();
            Func<string, bool> hasColumn = definition.IsTexts
                ? name => TextSheets.HasColumn(definition, name)
                : name => tables[0].ColumnAt(name) >= 0;
            var sheets = new List<Sheet>();
            foreach (var path in files[definition.Name])
            {
                // Finds the undivided file among the sheets already read, since a part copies its
                // values for all rows when constructed. This relies on Find's order, where
                // l_Weapon comes before l_Weapon.LongBow.
                var whole = definition.IsTexts
                    ? null
                    : sheets.Find(sheet => Path.GetFileNameWithoutExtension(sheet.File) == definition.Name);
                sheets.Add(new Sheet(content, path, definition.IsTexts ? '|' : ',', hasColumn, report, whole));
            }
            var lines = sheets.SelectMany(sheet => sheet.Lines);
            if (definition.IsTexts) TextSheets.Read(lines.Concat(chapters.Of(definition.Name)), definition, tables, thai);
            else RuleSheets.Read(lines, tables[0], curve);
            made.AddRange(tables);
        }
        chapters.CheckKinds(definitions);
        // Needs every table complete, as it counts the chapters and links neighbouring rows across
        // tables.
        Road.Fill(made, report);
        return made;
    }

    private static IEnumerable<string> Find(string content, string folder, string ending) =>
        SourceFile.Files(Path.Combine(content, folder)).Where(path => path.EndsWith(ending))
            .OrderBy(Path.GetFileNameWithoutExtension, StringComparer.Ordinal);

    /// <summary>The same files that the classes of the game are made from.</summary>
    private static IEnumerable<TableDefinition> Definitions()
    {
        var assembly = typeof(TableBuild).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.EndsWith(".tables")))
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(name)!);
            foreach (var table in TableDefinition.Read(text.ReadToEnd().ReplaceLineEndings("\n").Split('\n'))) yield return table;
        }
    }
}
