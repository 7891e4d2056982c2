namespace ContentBuild.Tables;

/// <summary>One line of an authored file, its cells by the names in the file's first line.</summary>
internal sealed record SheetLine(Sheet Sheet, int Number, string[] Cells)
{
    /// <summary>The cell of a column; for a column that the lines do not have, what the file says of all its lines, or empty.</summary>
    public string this[string name] =>
        Array.IndexOf(Sheet.Names, name) is var at and >= 0 ? at < Cells.Length ? Cells[at] : "" : Sheet.OfAll.GetValueOrDefault(name, "");

    public void Fault(string what) => Sheet.Report.Fault(Sheet.File, Number, what);
    public void Missing(string what) => Sheet.Report.Missing($"{Sheet.File}({Number}): {what}");
}

/// <summary>
/// An authored table or text file. Its first line names the columns; blank lines and lines that begin with # are for the
/// eye, and blanks around cells count for nothing. What is the same in all rows can stand above the columns, as in "Stack = 1";
/// above those of l_Weapon.csv it holds for l_Weapon.LongBow.csv too, unless that says otherwise.
/// </summary>
internal sealed class Sheet
{
    /// <summary>The content folder.</summary>
    public string Content { get; }
    public string File { get; }
    public Report Report { get; }
    public string[] Names { get; } = [];
    public Dictionary<string, string> OfAll { get; }
    public List<SheetLine> Lines { get; } = [];

    public Sheet(string content, string path, char separator, Func<string, bool> hasColumn, Report report, Sheet? whole = null)
    {
        OfAll = new(whole?.OfAll ?? []);
        Content = content;
        File = SourceFile.PathIn(content, path);
        Report = report;
        var number = 0;
        foreach (var line in System.IO.File.ReadLines(path))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) continue;
            var read = new SheetLine(this, number, line.Split(separator, StringSplitOptions.TrimEntries));
            if (Names.Length > 0) Lines.Add(read);
            else if (read.Cells is [var only] && only.Split('=', StringSplitOptions.TrimEntries) is [var column, var value])
            {
                if (!hasColumn(column)) read.Fault($"there is no column '{column}'");
                OfAll[column] = value;
            }
            else
            {
                Names = read.Cells;
                foreach (var name in Names.Where(name => !hasColumn(name))) read.Fault($"there is no column '{name}'");
                foreach (var twice in Names.GroupBy(name => name).Where(same => same.Count() > 1))
                    read.Fault($"column '{twice.Key}' stands there twice");
            }
        }
    }
}
