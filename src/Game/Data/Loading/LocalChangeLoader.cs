using System.Globalization;
using System.Reflection;

namespace Game.Data;

/// <summary>
/// Tries out other values without a new content build: a file named like a table, in the folder of the saved data, replaces rows
/// of it. "&lt;[Id:1][Text:Start]>&lt;[Id:2][Text:Stop]>" gives two whole rows: columns that are not named become empty.
/// </summary>
public static class LocalChangeLoader
{
    public static void LoadLocalChange(string tableName)
    {
        var path = Files.Inside(Files.Data, tableName);
        if (!File.Exists(path)) return;
        var row = RowOf(tableName);
        var columns = ColumnsOf(row);
        var changes = LoadLocalObjects(File.ReadAllText(path), tableName);
        foreach (var old in (IEnumerable)row.GetProperty("List")!.GetValue(null)!)
            if (changes.Find(change => Equals(columns[0].GetValue(change), columns[0].GetValue(old))) is { } change)
                foreach (var column in columns) column.SetValue(old, column.GetValue(change));
    }

    /// <exception cref="TableException">The text is no list of rows, or names a column that there is not.</exception>
    public static List<object> LoadLocalObjects(string text, string tableName)
    {
        var columns = ColumnsOf(RowOf(tableName)).ToDictionary(column => column.Name);
        return [.. Split(text, '<', '>').Select(ReadRow)];

        object ReadRow(string fields)
        {
            var row = Activator.CreateInstance(RowOf(tableName))!;
            foreach (var field in Split(fields, '[', ']'))
            {
                if (Split(field, ':') is not [var name, var value, ..])
                    throw new TableException($"The changes of {tableName} hold '{field.Trim()}', which is no column with a value");
                if (!columns.TryGetValue(name, out var column))
                    throw new TableException($"The changes of {tableName} name the column '{name}', which it lacks");
                column.SetValue(row, Read(value, column.PropertyType));
            }
            return row;
        }
    }

    private static Type RowOf(string tableName) =>
        l_TableLoaderHelper.TypeNamed(tableName) ?? throw new TableException($"There is no table {tableName}");

    /// <summary>The first one is the key. What is calculated from others cannot be set.</summary>
    private static PropertyInfo[] ColumnsOf(Type row) =>
        [.. row.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(column => column.CanWrite)];

    private static object Read(string value, Type type) =>
        type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);

    private static string[] Split(string text, params char[] marks) => text.Split(marks, StringSplitOptions.RemoveEmptyEntries);
}
