using System.Text;

namespace Engine;

/// <summary>
/// Reads recipes of models. Each "model" line begins one; what stands before the first one are materials on their own. A model gives its mesh and
/// material under its name, and a template: the bones with what can be hit and the mesh bent by them, or the mesh alone when it has no bones.
/// </summary>
internal sealed class ModelReader : IAssetReader
{
    public string[] Endings => [".model"];
    public bool HoldsSeveral => true;

    public IEnumerable<string> NamesIn(byte[] bytes) => LineWords.NamesIn(bytes, "model", "material");

    /// <summary>Hands out each model before the next one is read, which may be like it.</summary>
    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        ModelRecipe? recipe = null;
        int number = 0;
        foreach (string text in Encoding.UTF8.GetString(bytes).Split('\n').Append("model end"))
        {
            var words = new LineWords(entry, ++number, text);
            if (!words.HasMore) continue;
            if (words.Take("model"))
            {
                if (recipe is not null)
                    foreach (var asset in Build(recipe, others)) yield return asset;
                recipe = new ModelRecipe { Name = words.Word("name"), File = entry };
            }
            else if (recipe is null)
            {
                if (!words.Take("material")) throw words.Fault("a model line must come first");
                yield return MaterialLine.Read(words, "", others);
                continue;
            }
            recipe.Add(number, text);
        }
    }

    private static IEnumerable<EngineObject> Build(ModelRecipe recipe, IAssetSource others)
    {
        var builder = new ModelBuilder(recipe, others);
        EngineObject[] made;
        try
        {
            made = [.. builder.Build()];
        }
        catch (ContentFault fault)
        {
            others.Report(fault);
            return [];
        }
        if (builder.Template() is not { } template) return made;
        return made.Concat(TemplateReader.Template(recipe.Name, new TemplateParser(recipe.File, others).Object(template)));
    }
}
