using System.Globalization;

namespace Rules;

/// <summary>What is wrong in a table, with its name and, where there is one, line and column.</summary>
public sealed class TableException(string message) : Exception(message);

/// <summary>
/// Reads the text of a table row by row: a line of column names, then one line a row up to the first empty line. Columns
/// may stand in any order and more may stand there; cells are parted by commas, and "{comma}" stands for one inside a text.
/// </summary>
public sealed class TableCsv
{
    private readonly string table;
    private readonly string csv;
    private readonly string[] headers;
    private readonly int[] places;
    private readonly List<Range> cells = [];
    private int next;
    private int line;

    private TableCsv(string table, string csv, string[] headers)
    {
        this.table = table;
        this.csv = csv;
        this.headers = headers;
        next = csv.StartsWith('\uFEFF') ? 1 : 0;
        if (next == csv.Length) throw new TableException($"{table} is empty, without even a line of column names");
        NextLine();
        var names = cells.ConvertAll(cell => csv[cell]);
        places = Array.ConvertAll(headers, names.LastIndexOf);
    }

    /// <summary>All rows or none: the first fault ends the reading with a <see cref="TableException"/>.</summary>
    public static List<TRow> Read<TRow>(string csv, string[] headers, Action<TRow, TableCsv> fill) where TRow : new()
    {
        var reader = new TableCsv(typeof(TRow).Name, csv, headers);
        var rows = new List<TRow>();
        while (reader.NextLine())
        {
            var row = new TRow();
            fill(row, reader);
            rows.Add(row);
        }
        return rows;
    }

    public int Int(int column) => Number(column, out int number) ? number : throw Fault(column, "is no whole number");

    public long Long(int column) => Number(column, out long number) ? number : throw Fault(column, "is no whole number");

    public bool Flag(int column) => Int(column) != 0;

    public string Text(int column) => Cell(column).ToString().Replace("{comma}", ",");

    /// <summary>Empty where the table has no such column.</summary>
    public string TextIfAny(int column) => places[column] < 0 ? "" : Text(column);

    public DateTime Date(int column) =>
        DateTime.TryParseExact(Cell(column), "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : throw Fault(column, "is no date like 20261231235959");

    /// <summary>A member by its exact name, or any number.</summary>
    public TEnum Member<TEnum>(int column) where TEnum : struct, Enum =>
        Enum.TryParse<TEnum>(Cell(column), out var member) ? member : throw Fault(column, $"is no {typeof(TEnum).Name}");

    private bool Number<TNumber>(int column, out TNumber number) where TNumber : struct, System.Numerics.IBinaryInteger<TNumber>
    {
        var cell = Cell(column);
        // The standard parser lets zero characters pass at the end.
        return TNumber.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out number!) && cell[^1] != '\0';
    }

    private ReadOnlySpan<char> Cell(int column)
    {
        var place = places[column];
        if (place < 0) throw Fault(column, "is missing in the line of column names", null);
        if (place >= cells.Count) throw Fault(column, $"is missing in a line of {cells.Count} cells", null);
        return csv.AsSpan(cells[place]);
    }

    private TableException Fault(int column, string what) => Fault(column, what, $"'{Cell(column)}' ");

    private TableException Fault(int column, string what, string? cell) =>
        new($"{table} line {line}, column {headers[column]}: {cell}{what}");

    /// <summary>Splits the next line into cells; false at the end of the table.</summary>
    private bool NextLine()
    {
        cells.Clear();
        var rest = csv.AsSpan(next);
        var length = rest.IndexOfAny('\r', '\n') is var end and >= 0 ? end : rest.Length;
        var start = next;
        for (var i = 0; i < length; i++)
        {
            if (rest[i] != ',') continue;
            cells.Add(start..(next + i));
            start = next + i + 1;
        }
        cells.Add(start..(next + length));
        line++;
        next += length + (rest[length..].StartsWith("\r\n") ? 2 : length < rest.Length ? 1 : 0);
        return length > 0;
    }
}
