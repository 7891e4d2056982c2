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

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var assets = new List<EngineObject>();
        var source = new FileFirst(assets, others);
        ModelRecipe? recipe = null;
        int number = 0;
        foreach (string text in Encoding.UTF8.GetString(bytes).Split('\n'))
        {
            var words = new LineWords(entry, ++number, text);
            if (!words.HasMore) continue;
            if (words.Peek == "model")
            {
                Build();
                words.Take("model");
                recipe = new ModelRecipe { Name = words.Word("name"), File = entry };
            }
            else if (recipe is null)
            {
                if (!words.Take("material")) throw words.Fault("a model line must come first");
                assets.Add(MaterialLine.Read(words, "", source));
                continue;
            }
            recipe.Add(number, text);
        }
        Build();
        return assets;

        void Build()
        {
            if (recipe is null) return;
            try
            {
                assets.AddRange(new ModelBuilder(recipe, source).Build());
            }
            catch (ContentFault fault)
            {
                others.Report(fault);
            }
        }
    }

    /// <summary>Models of one file may refer to each other.</summary>
    private sealed class FileFirst(List<EngineObject> assets, IAssetSource others) : IAssetSource
    {
        public string Bundle => others.Bundle;

        public EngineObject? Find(string reference, Type type) =>
            assets.Find(a => type.IsInstanceOfType(a) && AssetKey.NameOf(a) == reference) ?? others.Find(reference, type);

        public void Report(ContentFault fault) => others.Report(fault);
    }
}
