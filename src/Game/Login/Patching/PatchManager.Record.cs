namespace Game.Login;

/// <summary>What this device remembers of its patches.</summary>
public sealed partial class PatchManager
{
    private const string RecordFile = "Patch/" + patchFileName, VersionKey = "PatchVersion", SubVersionKey = "subVersion";

    private PatchSaveData? localPatchData;

    /// <summary>The content of this device as servers know it: "1.0.0" before the first patch.</summary>
    public static string Version => $"{patchVersion}.{Preferences.Number(VersionKey)}.{Preferences.Number(SubVersionKey)}";

    /// <summary>A damaged one costs nothing: what is due is told by the files themselves.</summary>
    private PatchSaveData Record => localPatchData ??= XmlLoader.TryLoadXml<PatchSaveData>(RecordFile) ?? new();

    /// <summary>Has the record read anew at its next use. Folders are made when something is written into them.</summary>
    public void VersionCheck() => localPatchData = null;

    /// <summary>A record that cannot be written stays as it was.</summary>
    public void SaveInfo()
    {
        (Record.PatchVersion, Record.SubVersion) = (Preferences.Number(VersionKey), Preferences.Number(SubVersionKey));
        Record.Migration = $"{MigrationConfig.MigrationEnum}";
        XmlLoader.TrySaveXml(Record, RecordFile);
    }

    /// <summary>All that the server offered is on this device.</summary>
    public static void KeepVersion(PatchData offer)
    {
        Preferences.Set(VersionKey, offer.PatchVersion);
        Preferences.Set(SubVersionKey, offer.SubVersion);
    }
}
