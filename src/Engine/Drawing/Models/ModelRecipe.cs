namespace Engine;

/// <summary>The lines that describe one model. Others can be made like it, on another skeleton or in other colours.</summary>
internal sealed class ModelRecipe : Asset
{
    private readonly List<(int Number, string Text)> lines = [];

    public required string File { get; init; }
    /// <summary>The model whose lines come before these.</summary>
    public ModelRecipe? Like { get; set; }

    public void Add(int number, string text) => lines.Add((number, text));

    /// <summary>Each time anew, as reading uses words up.</summary>
    public IEnumerable<LineWords> Lines => lines.Select(l => new LineWords(File, l.Number, l.Text));
}
