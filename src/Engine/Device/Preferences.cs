using System.Globalization;

namespace Engine;

/// <summary>Small values that are kept between runs, in one text file; saved on pause and quit too.</summary>
public static class Preferences
{
    private static PreferenceFile Kept => World.Current.Preferences;

    public static int Number(string key, int missing = 0) =>
        int.TryParse(Text(key), CultureInfo.InvariantCulture, out var value) ? value : missing;
    public static string Text(string key, string missing = "") => Kept.Values.GetValueOrDefault(key, missing);
    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, string value) => Kept.Values[key] = value;
    public static bool Has(string key) => Kept.Values.ContainsKey(key);
    public static void Delete(string key) => Kept.Values.Remove(key);
    public static void Save() => Kept.Save();
}

/// <summary>One "key=value" a line; "\" stands before what would end a key or a line.</summary>
internal sealed class PreferenceFile
{
    private readonly string path;
    private string saved = "";

    public PreferenceFile(string path)
    {
        this.path = path;
        if (File.Exists(path))
            Read(saved = File.ReadAllText(path));
    }

    public SortedDictionary<string, string> Values { get; } = new(StringComparer.Ordinal);

    public void Save()
    {
        var text = string.Concat(Values.Select(v => $"{Escape(v.Key).Replace("=", "\\e")}={Escape(v.Value)}\n"));
        if (text == saved)
            return;
        try
        {
            Files.WriteWhole(path, text);
            saved = text;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The values hold for this run, and the next save tries again.
            EngineLog.Write(LogKind.Warning, $"The preferences could not be saved: {e.Message}");
        }
    }

    private void Read(string text)
    {
        foreach (var line in text.Split('\n'))
            if (line.IndexOf('=') is var end and > 0)
                Values[Plain(line[..end])] = Plain(line[(end + 1)..]);
    }

    private static string Escape(string text) => text.Replace("\\", "\\b").Replace("\n", "\\n").Replace("\r", "\\r");
    private static string Plain(string text) => text.Replace("\\e", "=").Replace("\\r", "\r").Replace("\\n", "\n").Replace("\\b", "\\");
}
