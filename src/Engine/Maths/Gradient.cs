namespace Engine;

/// <summary>A colour over a share from 0 to 1, straight between its keys.</summary>
[Filled]
public sealed class Gradient
{
    public struct Key(float at, Colour colour)
    {
        public float At = at;
        public Colour Colour = colour;
    }

    public List<Key> Keys = [];

    public Colour At(float share)
    {
        if (Keys.Count == 0) return Colour.White;
        int next = 0;
        while (next < Keys.Count && Keys[next].At <= share) next++;
        if (next == 0) return Keys[0].Colour;
        if (next == Keys.Count) return Keys[^1].Colour;
        var (a, b) = (Keys[next - 1], Keys[next]);
        return Colour.Lerp(a.Colour, b.Colour, (share - a.At) / (b.At - a.At));
    }

    /// <summary>"share RRGGBBAA; ...", or colours alone at even distances.</summary>
    public static Gradient Parse(string keys)
    {
        var gradient = new Gradient();
        var parts = keys.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        for (int i = 0; i < parts.Length; i++)
        {
            var words = parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            float at = words.Length > 1 ? float.Parse(words[0], System.Globalization.CultureInfo.InvariantCulture)
                : parts.Length > 1 ? i / (parts.Length - 1f)
                : 0;
            gradient.Keys.Add(new(at, Colour.Parse(words[^1])));
        }
        return gradient;
    }
}
