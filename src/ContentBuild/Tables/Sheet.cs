namespace ContentBuild.Tables;

/// <summary>One line of an authored file, its cells by the names in the file's first line.</summary>
internal sealed record SheetLine(Sheet Sheet, int Number, string[] Cells)
{
    /// <summary>The cell of a column, or empty when the file has no such column or the line ends before it.</summary>
    public string this[string name] => Array.IndexOf(Sheet.Names, name) is var at and >= 0 && at < Cells.Length ? Cells[at] : "";

    public void Fault(string what) => Sheet.Report.Fault(Sheet.File, Number, what);
}

/// <summary>
/// An authored table or text file. Its first line names the columns; blank lines and lines that begin with # are for the
/// eye, and blanks around cells count for nothing.
/// </summary>
internal sealed class Sheet
{
    public string File { get; }
    public Report Report { get; }
    public string[] Names { get; } = [];
    public List<SheetLine> Lines { get; } = [];

    public Sheet(string content, string path, char separator, Func<string, bool> hasColumn, Report report)
    {
        File = Path.GetRelativePath(content, path).Replace('\\', '/');
        Report = report;
        var number = 0;
        foreach (var line in System.IO.File.ReadLines(path))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line) || line.StartsWith('#')) continue;
            var read = new SheetLine(this, number, line.Split(separator, StringSplitOptions.TrimEntries));
            if (Names.Length > 0) Lines.Add(read);
            else
            {
                Names = read.Cells;
                foreach (var name in Names.Where(name => !hasColumn(name))) read.Fault($"there is no column '{name}'");
                foreach (var twice in Names.GroupBy(name => name).Where(same => same.Count() > 1)) read.Fault($"column '{twice.Key}' stands there twice");
            }
        }
    }
}
