namespace Game.Tests.Guide;

/// <summary>One run of the program, whose data folder outlasts it.</summary>
public abstract class SavedRun(Dictionary<string, byte[]> disk) : GuidedTest
{
    protected void Save()
    {
        Account.Save();
        Preferences.Save();
        var ownFiles = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in Directory.GetFiles(Files.Data, "*", ownFiles).Where(file => !file.EndsWith(".lock")))
            disk[Path.GetRelativePath(Files.Data, file)] = File.ReadAllBytes(file);
    }

    protected override void FillDataFolder()
    {
        foreach (var (name, bytes) in disk)
        {
            var file = Path.Combine(Files.Data, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
    }
}
