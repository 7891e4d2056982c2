namespace Game.Data;

/// <summary>Where the tables of a server environment are fetched, and where they are kept.</summary>
public static class MigrationConfig
{
    /// <summary>Their names stand in addresses and folders.</summary>
    public enum Migration
    {
        Dev, Dev2, QA, QA2, Live, LiveChina, LiveUyghur, AlphaDEMO, ChinaDEMO,
    }

    public const string m_tableinfoFilename = "l_tableinfo.bundle";

    private static Migration? chosen;

    /// <summary>The environment of the chosen lobby server. Before one is chosen, what the content server names, or the live one.</summary>
    public static Migration MigrationEnum
    {
        get => chosen ?? (Enum.GetNames<Migration>().Contains(AppCdnDataManager.Migration)
            ? Enum.Parse<Migration>(AppCdnDataManager.Migration)
            : Migration.Live);
        set => chosen = value;
    }

    public static string URL_Tableinfo() => Address(GameManager.I.ZarnTableVersion, "l_tableinfo");

    public static string URL_TableDatabaseBundle(string bundle) => Address(GameManager.I.ZarnTableVersion, bundle.ToLowerInvariant());

    public static string URL_PatchfileXml() => Address(GameManager.I.ZarnPatchVersion, "patchfile.xml");

    public static string GetTableinfoFolder() => Path.Combine(Files.Data, $"{MigrationEnum}", AppConfig.TargetOs);

    public static string GetTableinfoBundlePath() => Path.Combine(GetTableinfoFolder(), m_tableinfoFilename);

    /// <summary>Refuses names that lead out of the folder: they come from the server.</summary>
    public static string GetDataFilePath(string bundle) => Files.Inside(GetTableinfoFolder(), bundle + ".bundle");

    /// <summary>Without a version there is no folder for it.</summary>
    private static string Address(string? version, string file) =>
        string.Join('/', new[] { AppConfig.GetBundleInfoAddress(), $"{MigrationEnum}", AppConfig.TargetOs, version, file }
            .Where(part => !string.IsNullOrEmpty(part)));
}
