namespace ContentBuild.Tables.Checks;

/// <summary>Settings are read by id and by name, so both must mean the same, and the value must fit its type.</summary>
internal sealed class Settings : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var row in l_SystemVariable.List)
        {
            var name = Enum.GetName((SystemVariable)row.Id);
            if (name is not null && name != row.Code) tables.Fault(row, $"setting {row.Id} is called {name}");
            var isNumber = int.TryParse(row.Data, out _);
            if (row.Type is not ("int" or "string") || (row.Type == "int" && !isNumber))
                tables.Fault(row, $"'{row.Data}' is no {row.Type}; settings are int or string");
        }
    }
}
