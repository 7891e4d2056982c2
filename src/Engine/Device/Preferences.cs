using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Small values that are kept between runs, in one text file; saved with each new scene, on pause and on quit too.</summary>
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

/// <summary>
/// One "key=value" a line; "\" stands before what would end a key or a line. The last line is a checksum, and a copy lies beside the file:
/// a guest's id stands here, and with it he would lose his account.
/// </summary>
internal sealed class PreferenceFile(string path)
{
    private readonly string copy = Path.ChangeExtension(path, ".copy.txt");
    private readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    private string? saved;

    /// <summary>As long as the system does not give the file, only what was set in this run.</summary>
    public SortedDictionary<string, string> Values
    {
        get
        {
            if (saved is null) Load();
            return values;
        }
    }

    /// <summary>The file, when the system does not give it.</summary>
    public string? Closed
    {
        get
        {
            _ = Values;
            return saved is null ? path : null;
        }
    }

    public void Save()
    {
        var lines = string.Concat(Values.Select(v => $"{Escape(v.Key).Replace("=", "\\e")}={Escape(v.Value)}\n"));
        var text = WithSum(lines);
        if (text == saved)
            return;
        try
        {
            Files.WriteWhole(path, Encoding.UTF8.GetBytes(text), isSecret: true);
            Files.WriteWhole(copy, Encoding.UTF8.GetBytes(text), isSecret: true);
            saved = text;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The values hold for this run, and the next save tries again.
            EngineLog.Write(LogKind.Warning, $"The preferences could not be saved: {e.Message}");
        }
    }

    private void Load()
    {
        try
        {
            var (text, spare) = (TextOf(path), TextOf(copy));
            // Earlier programs write neither sum nor copy, so a file without a sum may be newer than the copy. It may also have been cut;
            // and where neither is whole, each may have what the other lost.
            var isDamaged = text.Contains("\n#");
            foreach (var part in (string[])(IsWhole(text) ? [text] : IsWhole(spare) && isDamaged ? [spare] : [spare, text])) Read(part);
            saved = text == spare ? text : "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The preferences could not be read: {e.Message}");
        }
    }

    /// <summary>A line without its end was cut, and half an id would be another guest's.</summary>
    private void Read(string text)
    {
        foreach (var line in text.Split('\n')[..^1])
            if (line.IndexOf('=') is var end and > 0)
                values[Plain(line[..end])] = Plain(line[(end + 1)..]);
    }

    private static string TextOf(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException || Files.IsLost(e))
        {
            return "";
        }
    }

    private static string WithSum(string lines) => $"{lines}#{Crc32.Of(Encoding.UTF8.GetBytes(lines)):x8}\n";

    private static bool IsWhole(string text) =>
        text.LastIndexOf("\n#", StringComparison.Ordinal) is var end and > 0 && WithSum(text[..(end + 1)]) == text;

    private static string Escape(string text) => text.Replace("\\", "\\b").Replace("\n", "\\n").Replace("\r", "\\r");
    private static string Plain(string text) => text.Replace("\\e", "=").Replace("\\r", "\r").Replace("\\n", "\n").Replace("\\b", "\\");
}
