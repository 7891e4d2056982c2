using System.Globalization;
using Generator;

namespace ContentBuild.Tables;

/// <summary>
/// content/tables/l_Name.csv, or l_Name.Anything.csv for a part of a long table: cells parted by commas. The file names the
/// columns that matter, in any order; the others, and empty cells, hold 0 or no text. "90%" is a share of the <see cref="Curve"/>.
/// </summary>
internal static class RuleSheets
{
    public static void Read(IEnumerable<SheetLine> lines, SourceTable table, Curve curve)
    {
        foreach (var line in lines)
            if (line.Cells.Length != line.Sheet.Names.Length)
                line.Fault($"{line.Cells.Length} cells for {line.Sheet.Names.Length} columns");
            else table.Rows.Add(new SourceRow(line, Array.ConvertAll(table.Columns, column => Cell(line, column, table.Name, curve))));
    }

    private static string Cell(SheetLine line, TableColumn column, string table, Curve curve)
    {
        var cell = line[column.Header];
        if (column.Type != "text" && cell.EndsWith('%')) cell = curve.Share(table, line, column.Header, cell) ?? cell;
        if (cell.Length > 0 && Fits(cell, column.Type)) return cell;
        if (cell.Length > 0) line.Fault($"{column.Header}: '{cell}' is no {column.Type}");
        return column.Type switch { "text" => "", "date" => "00010101000000", _ => "0" };
    }

    private static bool Fits(string cell, string type) => type switch
    {
        "text" => true,
        "int" => int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _),
        "long" => long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _),
        "bool" => cell is "0" or "1",
        "date" => DateTime.TryParseExact(cell, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out _),
        _ => Enum.IsDefined(l_TableLoaderHelper.TypeNamed(type)!, cell),
    };
}
