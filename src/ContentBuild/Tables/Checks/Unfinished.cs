namespace ContentBuild.Tables.Checks;

/// <summary>Lists the tables and settings that nobody has filled yet.</summary>
internal sealed class Unfinished : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var table in tables.Tables.Values)
            if (table.Rows.Count == 0 && table == tables.Tables.Values.First(first => first.Definition == table.Definition))
                tables.Report.Missing($"tables: {table.Definition.Name} has no rows");
        foreach (var setting in Enum.GetValues<SystemVariable>())
            if (!setting.ToString().StartsWith("notused") && l_SystemVariable.Find((int)setting) is null)
                tables.Report.Missing($"tables: l_SystemVariable lacks {setting} {(int)setting}");
    }
}
