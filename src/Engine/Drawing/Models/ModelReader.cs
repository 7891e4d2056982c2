using System.Text;

namespace Engine;

/// <summary>
/// Reads recipes of models:
/// <code>
/// model HN_Chest02 on character:HN_Bones     # or "like OTHER size 0.9": the other's lines first; without "on" it may have bones
/// tone cloth 2E6B5E                          # a name for a colour; models like this one can give it another
/// material _outline=0.012 _TintColor=#FFFFFF # of all shapes up to the next material
/// mirror L R                                 # what names a bone with the word L is made once more for R, up to "mirror off"
/// soft 0.08                                  # from here on, points nearer than this to a joint move with both its bones
/// bone "L Arm" in "Trunk" at -0.2 0.4 0      # metres, y up, z forward; "link" is a bone on which only things hang
/// loft sides 8 colour cloth "Trunk" 0 0 0 0.1 0.2 "L Arm" 0 0 0 0.05 0.05    # rings: bone, place, half width, half depth
/// shade belly 0 -1 0                         # shade, fade, stripes, rough, fur and sways work on the shape before them: see Finish
/// both ball Head radius 0.02 at -0.1 0 0     # once more on the other side; Head is enough for "Bip001 Head"
/// ends ball Bow radius 0.02 at 0 0.5 0       # once more upside down, as far below its bone as it is above
/// hit "Head" ball radius 0.14 name "Collider_Head" layer 19
/// blend Smile "Jaw" move 0 0.01 0 scale 1.2 1 1
/// with CharacterPartsData PartsType=BODY Mesh=@ Material=@   # a component of its template; @ stands for the model's name
/// </code>
/// The other shapes stand in <see cref="ModelBuilder"/> and <see cref="Landscape"/>. A model gives its mesh and material under its name,
/// and a template: the bones with what can be hit and the mesh bent by them, or the mesh alone when it has no bones. Materials before the
/// first model stand for themselves.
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
