using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Game.Support;

public static partial class StringUtilEx
{
    /// <summary>
    /// Fills "{Name}" from the property of that name. A name in doubled braces stays, with half of them; one that is no property gives
    /// nothing.
    /// </summary>
    public static string Replace(string pattern, object template)
    {
        ArgumentNullException.ThrowIfNull(template);
        var values = new Dictionary<string, string>();
        return rePattern().Replace(pattern, found =>
        {
            var (open, name, close) = (found.Groups[1].Length, found.Groups[2].Value, found.Groups[3].Length);
            if (open % 2 != close % 2) throw new InvalidOperationException("Unbalanced braces");
            return new string('{', open / 2) + (open % 2 == 0 ? name : Value(name)) + new string('}', close / 2);
        });

        string Value(string name)
        {
            if (values.TryGetValue(name, out var known)) return known;
            if (template.GetType().GetProperty(name, BindingFlags.Public | BindingFlags.Instance) is not { } property) return "";
            return values[name] = property.GetValue(template)?.ToString() ?? "";
        }
    }

    public static bool IsNullOrEmpty(string? text) => string.IsNullOrEmpty(text);

    /// <summary>Nothing gives 0; what is no number fails.</summary>
    public static int ToInt32(string? text) => text is null ? 0 : int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Nothing gives 0; what is no number fails.</summary>
    public static float ToSingle(string? text) => text is null ? 0 : float.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"(\{+)([^\}]+)(\}+)")]
    private static partial Regex rePattern();
}
