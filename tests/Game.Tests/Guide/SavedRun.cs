namespace Game.Tests.Guide;

/// <summary>One run of the program, whose data folder outlasts it.</summary>
public abstract class SavedRun(Dictionary<string, byte[]> disk) : GuidedTest
{
    /// <summary>Takes the data folder as it is now.</summary>
    public static void Keep(Dictionary<string, byte[]> disk)
    {
        var ownFiles = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in Directory.GetFiles(Files.Data, "*", ownFiles).Where(file => !file.EndsWith(".lock")))
            disk[Path.GetRelativePath(Files.Data, file)] = File.ReadAllBytes(file);
    }

    /// <summary>Before the program has read anything.</summary>
    public static void Bring(Dictionary<string, byte[]> disk)
    {
        foreach (var (name, bytes) in disk)
        {
            var file = Path.Combine(Files.Data, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
    }

    protected void Save()
    {
        Account.Save();
        Preferences.Save();
        Keep(disk);
    }

    protected override void FillDataFolder() => Bring(disk);
}
