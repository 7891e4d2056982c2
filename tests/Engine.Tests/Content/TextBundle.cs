using System.Text;
using ContentBuild;

namespace Engine.Tests;

internal static class TextBundle
{
    /// <summary>Packs texts as the content build does, and opens them as the game does.</summary>
    public static ContentBundle Open(string name, params (string Name, string Text)[] files)
    {
        var bundle = new BundleFile(name);
        foreach (var (file, text) in files) bundle.Add(file, Encoding.UTF8.GetBytes(text));
        bundle.Pack();
        return ContentBundle.Open(bundle.Bytes)!;
    }
}
