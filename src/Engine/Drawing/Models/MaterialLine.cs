using System.Globalization;

namespace Engine;

/// <summary>"material NAME shader=Surface queue=2000 _outline=0.01 _linecolor=#1A1410 _MainTex=Scales _SunPlace=1,0.2,0".</summary>
internal static class MaterialLine
{
    public static Material Read(LineWords words, string model, IAssetSource others)
    {
        string name = words.Peek.Contains('=') || !words.HasMore ? model : words.Word("name");
        var material = new Material(Shader.Find("Surface")!) { Name = name };
        while (words.HasMore)
        {
            string word = words.Word("property");
            if (word.Split('=') is not [var property, var value]) throw words.Fault($"'{word}' is no property=value");
            switch (property)
            {
                case "shader": material.Shader = Shader.Find(value) ?? throw words.Fault($"there is no shader '{value}'"); break;
                case "queue": material.Queue = (int)Number(value); break;
                default: Set(Names.Hash(property), value); break;
            }
        }
        return material;

        void Set(int id, string value)
        {
            if (value.StartsWith('#'))
                material.Set(id, Colour.TryParse(value.AsSpan(1), out var colour) ? colour : throw words.Fault($"'{value}' is no colour"));
            else if (value.Split(',') is { Length: > 1 } parts) material.Set(id, Vector(Array.ConvertAll(parts, Number)));
            else if (float.TryParse(value, CultureInfo.InvariantCulture, out float number)) material.Set(id, number);
            else material.Set(id, others.Find<Texture>(value));
        }

        float Number(string text) =>
            float.TryParse(text, CultureInfo.InvariantCulture, out float f) ? f : throw words.Fault($"'{text}' is no number");
    }

    private static Vec4 Vector(float[] v) => new(v[0], v[1], v.ElementAtOrDefault(2), v.ElementAtOrDefault(3));
}
