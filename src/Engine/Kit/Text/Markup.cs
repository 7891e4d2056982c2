using System.Text;

namespace Engine;

public static class Markup
{
    /// <summary>A joiner without width that takes the meaning out of a bracket before it.</summary>
    private const char Nothing = '\u2060';

    /// <summary>Takes the meaning out of colour marks in text that others wrote.</summary>
    public static string Neutral(string text)
    {
        if (!text.Contains('[')) return text;
        var result = new StringBuilder(text.Length + 4);
        for (var i = 0; i < text.Length; i++)
        {
            result.Append(text[i]);
            if (MarkAt(text, i, out _) > 0) result.Append(Nothing);
        }
        return result.ToString();
    }

    /// <summary>The text without its marks.</summary>
    public static string Strip(string text) => MarkedText.Parse(text).Plain;

    /// <summary>The mark that begins a colour.</summary>
    internal static string Begin(Colour colour) => $"[{System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(colour.Packed()):X8}]";

    /// <summary>Length of the mark that begins here, or 0; no colour for the mark that goes back.</summary>
    internal static int MarkAt(string text, int at, out Colour? colour)
    {
        colour = null;
        if (text[at] != '[') return 0;
        var end = text.IndexOf(']', at, Math.Min(10, text.Length - at));
        if (end == at + 2 && text[at + 1] == '-') return 3;
        if (end != at + 7 && end != at + 9 || !Colour.TryParse(text.AsSpan(at + 1, end - at - 1), out var found)) return 0;
        colour = found;
        return end - at + 1;
    }
}

/// <summary>A label's text taken apart: what is read, and where colours begin.</summary>
internal sealed class MarkedText
{
    /// <summary>
    /// For each letter of <see cref="Plain"/> its place in the text as set, and one more for the end; none when they are the same.
    /// </summary>
    private int[]? places;

    public required string Plain { get; init; }
    /// <summary>From each place on; no colour is the label's own.</summary>
    public (int From, Colour? Colour)[] Colours { get; private init; } = [];

    /// <summary>Both a line feed and the two characters "\n" break the line; carriage returns draw nothing.</summary>
    public static MarkedText Parse(string text)
    {
        if (text.AsSpan().IndexOfAny("[\\\r") < 0) return new MarkedText { Plain = text };
        var plain = new StringBuilder(text.Length);
        var places = new List<int>(text.Length + 1);
        var colours = new List<(int, Colour?)>();
        var stack = new Stack<Colour?>();
        for (var i = 0; i < text.Length;)
        {
            if (Markup.MarkAt(text, i, out var colour) is > 0 and var length)
            {
                if (colour is null) stack.TryPop(out _);
                else stack.Push(colour);
                colours.Add((plain.Length, stack.TryPeek(out var top) ? top : null));
                i += length;
                continue;
            }
            var isBreak = text[i] == '\\' && i + 1 < text.Length && text[i + 1] == 'n';
            if (text[i] != '\r')
            {
                plain.Append(isBreak ? '\n' : text[i]);
                places.Add(i);
            }
            i += isBreak ? 2 : 1;
        }
        places.Add(text.Length);
        return new MarkedText { Plain = plain.ToString(), Colours = [.. colours], places = [.. places] };
    }

    public int PlaceInSource(int plain) => places is null ? plain : places[plain];

    public Colour? ColourAt(int plain)
    {
        Colour? colour = null;
        foreach (var (from, c) in Colours)
        {
            if (from > plain) break;
            colour = c;
        }
        return colour;
    }
}
