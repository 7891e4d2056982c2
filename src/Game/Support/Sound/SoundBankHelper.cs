namespace Game.Support;

/// <summary>Where the files of the banks lie, and the few steps at the mixer that every sound takes.</summary>
public static class SoundBankHelper
{
    public const string Ending = ".bank";
    private const string bankListName = "SoundBankList";

    /// <summary>Off: nothing is loaded and nothing plays.</summary>
    public static bool UseSoundMiddleware { get; set; } = true;

    public static string PackageSoundFolder => Path.Combine(Files.Package, "assets", "Sound");
    public static string PatchSoundFolder => PatchManager.GetAssetBundleFolderPath(true);

    /// <summary>Instruments and the title's music come with the program, all others by download.</summary>
    public static string GetBankFilePathForm(string fileName) =>
        Path.Combine(IsMaster(fileName) || fileName.Contains("_Title") ? PackageSoundFolder : PatchSoundFolder, fileName);

    public static bool IsMaster(string bankName) => bankName.StartsWith("Master_", StringComparison.Ordinal);

    public static List<string> GetBankList() =>
        [.. (BuiltIn.Load<TextFile>(bankListName).OrNull()?.Text ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];

    public static string ConvertBankName(string bankName) =>
        bankName.EndsWith(Ending, StringComparison.Ordinal) ? bankName[..^Ending.Length] : bankName;

    /// <returns>False also for a bank that is not downloaded yet, which is no fault on the title.</returns>
    public static bool LoadBank(string bankName, out long bank)
    {
        var file = GetBankFilePathForm(ConvertBankName(bankName) + Ending);
        bank = UseSoundMiddleware && File.Exists(file) ? Mixer.LoadBank(file) : 0;
        return bank != 0;
    }

    public static void UnloadBank(ref long bank)
    {
        Mixer.UnloadBank(bank);
        bank = 0;
    }

    /// <returns>Not started; 0 for an empty id.</returns>
    public static long CreateInstance(string eventId) => UseSoundMiddleware && eventId != "" ? Mixer.Create(Mixer.FindEvent(eventId)) : 0;

    /// <param name="paramValue">For the event's first parameter, whatever its name.</param>
    public static long Play(string eventId, float volume, float paramValue, Vec3? position)
    {
        var sound = CreateInstance(eventId);
        Mixer.Place(sound, position);
        Mixer.SetParameter(sound, 0, paramValue);
        Mixer.SetVolume(sound, volume);
        Mixer.Start(sound);
        return sound;
    }

    /// <summary>Stops a sound and gives it up.</summary>
    /// <returns>0, for the field that held it.</returns>
    public static long End(long sound, bool fade = true)
    {
        Mixer.Stop(sound, fade);
        Mixer.Release(sound);
        return 0;
    }
}
