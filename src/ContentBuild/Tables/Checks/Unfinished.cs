namespace ContentBuild.Tables.Checks;

/// <summary>Lists the tables, settings and texts by name that nobody has filled yet.</summary>
internal sealed class Unfinished : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var table in tables.Tables.Values)
            if (table.Rows.Count == 0 && table == tables.Tables.Values.First(first => first.Definition == table.Definition))
                tables.Report.Missing($"tables: {table.Definition.Name} has no rows");
        Lacks<SystemVariable>(tables, "l_SystemVariable", l_SystemVariable.Find);
        Lacks<UI_MESSAGE>(tables, "UiMessage", id => l_UiMessageEn.List.Find(row => row.Id == id));
        // Where a number has no text, the build has put the number itself.
        Lacks<EVENT_MESSAGE>(tables, "EventUiMessage", id => l_EventUiMessageEn.List.Find(row => row.Id == id && row.Text != $"{id}"));
        Lacks<SYSTEM_MESSAGE>(tables, "SystemMessage", l_SystemMessageEn.Find);
    }

    private static void Lacks<TEnum>(TableSet tables, string table, Func<int, object?> find) where TEnum : struct, Enum
    {
        foreach (var name in Enum.GetValues<TEnum>())
            if (!name.ToString().StartsWith("notused") && find(Convert.ToInt32(name)) is null)
                tables.Report.Missing($"tables: {table} lacks {name} {name:D}");
    }
}
