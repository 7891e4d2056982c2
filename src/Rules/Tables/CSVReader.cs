namespace Rules;

/// <summary>
/// Reads the lists that say which tables there are and in which bundles they lie. Unlike tables they may hold blank lines,
/// and a short line lacks its last columns.
/// </summary>
public sealed class CSVReader
{
    private readonly List<string> keys;
    private readonly List<CSVRow> rows = [];

    public CSVReader(string csv)
    {
        var lines = csv.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (lines.Length == 0) throw new TableException("A list of tables is empty");
        keys = [.. lines[0].Split(',')];
        foreach (var line in lines.Skip(1))
        {
            var row = new CSVRow();
            foreach (var (key, cell) in keys.Zip(line.Split(','))) row.AddEntry(key, cell);
            rows.Add(row);
        }
    }

    public List<CSVRow> Rows => rows;

    public sealed class CSVRow
    {
        private readonly Dictionary<string, string> row = [];

        public string this[string key] => row[key];

        public bool TryGetValue(string key, out string value) => row.TryGetValue(key, out value!);

        public void AddEntry(string key, string value) => row.Add(key, value);
    }
}
