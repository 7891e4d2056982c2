namespace Engine;

/// <summary>
/// Makes a template from its text: first all objects with their components, then the fields, so that references find whatever they name.
/// A field without an entry takes the first child of its name, a list the children Name0, Name1 and so on. What then stays empty is null,
/// except texts, lists, records and handlers, which are never null.
/// </summary>
internal sealed class TemplateMaker
{
    private readonly List<(Component Component, PartText Text)> parts = [];
    private readonly TreeIndex index = new();

    public Template Template { get; }

    /// <param name="isScene">The objects of a scene stand side by side below a root that only holds them.</param>
    public TemplateMaker(ObjectText root, string name, bool isScene = false)
    {
        Template = new(root.Name ?? name);
        if (isScene)
            foreach (var child in root.Children) Add(child, Template);
        else Shape(root, Template);
        index.Close(Template);
    }

    /// <summary>Called once the template can be found, since templates may name each other.</summary>
    public void Fill()
    {
        var styles = StyleSheet.Current;
        foreach (var (component, text) in parts)
        {
            new FieldFiller(component, index, text.Place).Fill([.. styles.DefaultsOf(text.Type), .. text.Fields]);
            component.CheckFields(text.Place);
        }
        foreach (var (component, text) in parts)
            if (component.FaultInTemplate is { } fault) text.Place.Fault(fault);
    }

    private void Add(ObjectText text, SceneObject parent)
    {
        var o = new SceneObject(text.Name ?? text.Uses ?? "object", parent);
        Shape(text, o);
    }

    private void Shape(ObjectText text, SceneObject o)
    {
        index.Open(o);
        foreach (var own in text.Own.Values) Place(o, own);
        foreach (var part in text.Parts) parts.Add((o.Add(part.Type), part));
        foreach (var child in text.Children) Add(child, o);
        index.Close(o);
    }

    private static void Place(SceneObject o, FieldText own)
    {
        var place = o.Transform;
        switch (own.Name)
        {
            case "pos": place.LocalPosition = Value<Vec3>(); break;
            case "turn": place.LocalEuler = Value<Vec3>(); break;
            case "scale": place.LocalScale = own.Value!.Contains(' ') ? Value<Vec3>() : Vec3.One * Value<float>(); break;
            case "layer" when Value<int>() is >= 0 and < 32 and var layer: o.Layer = layer; break;
            case "layer": own.Place.Fault("layers run from 0 to 31"); break;
            case "tag": o.Tag = own.Value!; break;
            case "active": o.IsActive = Value<bool>(); break;
            case "survives": o.Survives = Value<bool>(); break;
        }

        T Value<T>() where T : struct => PlainValues.Read(typeof(T), own) is T value ? value : default;
    }
}
