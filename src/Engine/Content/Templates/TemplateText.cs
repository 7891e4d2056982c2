namespace Engine;

/// <summary>
/// A template or scene as it was written. Parsed once: the object that is copied and every template that puts this one in are made from it.
/// </summary>
internal sealed class TemplateText : Asset
{
    private readonly ObjectText root;
    private ObjectText? whole;
    private bool isPuttingTogether;

    public TemplateText(string name, ObjectText root) => (Name, this.root) = (name, root);

    /// <summary>With everything that it uses put in.</summary>
    public ObjectText Whole
    {
        get
        {
            if (whole is not null) return whole;
            if (isPuttingTogether) throw root.Place.Broken("the template puts itself in");
            isPuttingTogether = true;
            try
            {
                return whole = Use.PutIn(root);
            }
            finally
            {
                isPuttingTogether = false;
            }
        }
    }
}

/// <summary>Where something was written: for messages, and for finding the assets that it names.</summary>
internal sealed record TextPlace(string File, int Line, IAssetSource Assets)
{
    /// <summary>Tells of a fault and goes on.</summary>
    public void Fault(string what) => Assets.Report(Broken(what));
    public ContentFault Broken(string what) => new(File, Line, what);
}

/// <param name="Own">Name, place and flags, by the small attributes that an object may have.</param>
internal sealed record ObjectText(TextPlace Place, Dictionary<string, FieldText> Own, List<PartText> Parts, List<ObjectText> Children)
{
    /// <summary>Fields that name no component: they change what is used.</summary>
    public List<FieldText> Loose { get; init; } = [];

    public string? Name => Own.GetValueOrDefault("name")?.Value;
    public string? Uses => Own.GetValueOrDefault("template")?.Value;
}

/// <summary>A component and what its fields are to hold.</summary>
internal sealed record PartText(TextPlace Place, Type Type, List<FieldText> Fields);

/// <param name="Value">None when only inner entries say what the field holds.</param>
internal sealed record FieldText(TextPlace Place, string Name, string? Value, List<FieldText> Inner);
