namespace Game.Tests;

internal static class Settings
{
    /// <summary>Replaces all settings of the game by these.</summary>
    public static void Use(params (SystemVariable Name, int Value)[] settings)
    {
        l_SystemVariable.List = [.. settings.Select(setting => new l_SystemVariable
        {
            Id = (int)setting.Name, Code = $"{setting.Name}", Type = "int", Data = $"{setting.Value}",
        })];
        l_SystemVariable.TryCache(true);
    }

    /// <summary>Sets one, until the tables are read again.</summary>
    public static void Change(SystemVariable name, int value)
    {
        l_SystemVariable.List.Find(row => row.Id == (int)name)!.Data = $"{value}";
        l_SystemVariable.TryCache(true);
    }
}
