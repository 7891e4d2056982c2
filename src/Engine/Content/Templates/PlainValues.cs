/*
 * Converts single texts into plain values through a table that holds, for each type, a parse
 * function and the words for its fault message. Read looks up the type, and turns a failed parse
 * into a fault at the field's place and null. Knows must have approved the type first, since a
 * type missing from the table raises an exception that Read does not catch. The parse functions
 * and Number throw, so code that calls them outside Read has to handle that itself.
 */
using System.Globalization;

namespace Engine;

/// <summary>Numbers, texts, places and colours as templates write them: "300 40", "FFE300", "true", the name of a constant.</summary>
internal static class PlainValues
{
    /// <summary>
    /// Keeps the decimal point a point, whatever the language of the machine.
    /// </summary>
    private static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>
    /// Each What completes the message "is no ...". Each function reports bad text by throwing one
    /// of the exceptions that Read catches. Shorter forms are filled up: "300 40" as a Vec3 gets 0
    /// for its third number, and "12 6" as a Padding becomes 12, 6, 12, 6. Three numbers pass the
    /// count check for a Padding but match no pattern, and so end in the FormatException.
    /// </summary>
    private static readonly Dictionary<Type, (string What, Func<string, object> Read)> Readers = new()
    {
        [typeof(string)] = ("text", s => s),
        [typeof(bool)] = ("'true' or 'false'", s => bool.Parse(s)),
        [typeof(float)] = ("number", s => float.Parse(s, Plain)),
        [typeof(double)] = ("number", s => double.Parse(s, Plain)),
        [typeof(int)] = ("whole number", s => int.Parse(s, Plain)),
        [typeof(uint)] = ("whole number from 0", s => uint.Parse(s, Plain)),
        [typeof(long)] = ("whole number", s => long.Parse(s, Plain)),
        [typeof(short)] = ("whole number", s => short.Parse(s, Plain)),
        [typeof(byte)] = ("whole number from 0 to 255", s => byte.Parse(s, Plain)),
        [typeof(Vec2)] = ("pair of numbers", s => Numbers(s, 2) is var n ? new Vec2(n[0], n[1]) : default),
        [typeof(Vec3)] = ("place (two or three numbers)",
            s => Numbers(s, 2, 3) is var n ? new Vec3(n[0], n[1], n.Length > 2 ? n[2] : 0) : default),
        [typeof(Vec4)] = ("row of four numbers", s => Numbers(s, 4) is var n ? new Vec4(n[0], n[1], n[2], n[3]) : default),
        [typeof(Quat)] = ("turn (three angles)", s => Numbers(s, 3) is var n ? Quat.FromEuler(n[0], n[1], n[2]) : default),
        [typeof(Rect)] = ("area (x, y, width, height)", s => Numbers(s, 4) is var n ? new Rect(n[0], n[1], n[2], n[3]) : default),
        [typeof(Colour)] = ("colour (RRGGBB, RRGGBBAA or a name of the styles)",
            s => Colour.TryParse(s, out var c) ? c : StyleSheet.ColourOf(s)),
        [typeof(Padding)] = ("padding (one, two or four numbers)", s => Numbers(s, 1, 4) switch
        {
            [var all] => new Padding(all, all, all, all),
            [var x, var y] => new Padding(x, y, x, y),
            [var left, var top, var right, var bottom] => new Padding(left, top, right, bottom),
            _ => throw new FormatException()
        }),
        [typeof(Curve)] = ("curve ('time value; time value')", Curve.Parse),
        [typeof(Gradient)] = ("row of colours ('RRGGBB; RRGGBBAA')", Gradient.Parse)
    };

    /// <summary>
    /// Must cover whatever Read accepts; a nullable type is known when the type inside it is.
    /// </summary>
    public static bool Knows(Type type) =>
        Readers.ContainsKey(type) || type.IsEnum || Nullable.GetUnderlyingType(type) is { } inner && Knows(inner);

    /// <summary>None, and a fault at the field's place, when the text does not fit.</summary>
    public static object? Read(Type type, FieldText field)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        var text = field.Value ?? "";
        try
        {
            // Enum names are matched with their exact case, and an unknown one throws
            // ArgumentException. "300" for a byte throws OverflowException, which is why the catch
            // lists more than FormatException.
            return type.IsEnum ? Enum.Parse(type, text) : Readers[type].Read(text);
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            // At most twelve names are listed, to keep the message short for large enums.
            var wanted = type.IsEnum ? $"{type.Name}; there are {string.Join(", ", Enum.GetNames(type).Take(12))}" : Readers[type].What;
            field.Place.Fault($"{field.Name}: '{text}' is no {wanted}");
            return null;
        }
    }

    public static float Number(string text) => float.Parse(text, Plain);

    /// <summary>
    /// Without "most", the count must be exactly "least", because the larger of the two is the
    /// upper limit: (2) takes two numbers, (2, 3) two or three. Commas and spaces both separate, so
    /// "300, 40" is two words.
    /// </summary>
    private static float[] Numbers(string text, int least, int most = 0)
    {
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return words.Length >= least && words.Length <= Math.Max(least, most)
            ? Array.ConvertAll(words, Number)
            : throw new FormatException();
    }
}
