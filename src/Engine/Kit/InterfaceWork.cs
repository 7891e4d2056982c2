using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The interface's part of a frame.</summary>
internal sealed partial class InterfaceWork
{
    private readonly List<Widget> widgets = [];
    private readonly List<Panel> panels = [];
    private readonly List<InterfaceRoot> roots = [];
    private readonly ConditionalWeakTable<Texture, Material> plainMaterials = [];
    private readonly Painter painter = new() { Glyphs = new GlyphCache() };
    private Vec2 windowSize;
    private int shown, builtFrame = -1;

    /// <summary>Handlers for all touches belong to one world.</summary>
    public InterfaceWork() => AnyTouch.Forget();

    /// <summary>The ones that are seen, of which a group may have only one on.</summary>
    public List<Toggle> Toggles { get; } = [];
    public List<EvenText> EvenTexts { get; } = [];
    /// <summary>2 for a picture that is drawn at twice the window's size: letters are then drawn for that.</summary>
    public int Density
    {
        get => painter.Density;
        set => (painter.Density, builtFrame) = (value, -1);
    }

    public GlyphCache Glyphs => painter.Glyphs;

    /// <summary>For labels without a font. Hidden ones learn of a change by the version.</summary>
    public (FontFace? Font, bool RightToLeft, int Version) TextDefaults { get; private set; }

    public void SetTextDefaults(FontFace? font, bool rightToLeft)
    {
        if (font == TextDefaults.Font && rightToLeft == TextDefaults.RightToLeft) return;
        TextDefaults = (font, rightToLeft, TextDefaults.Version + 1);
        foreach (var label in widgets.OfType<Label>()) label.Reshape();
    }

    public void Add(Widget widget)
    {
        widgets.Add(widget);
        widget.IsAnchoringDue = widget.IsChanged = true;
    }

    public int Add(Panel panel)
    {
        panels.Add(panel);
        panel.IsAnchoringDue = true;
        return ++shown;
    }

    public void Add(InterfaceRoot root) => roots.Add(root);
    public void Remove(Widget widget) => widgets.Remove(widget);
    public void Remove(Panel panel) => panels.Remove(panel);
    public void Remove(InterfaceRoot root) => roots.Remove(root);

    /// <summary>A control has another size, and shows its state anew.</summary>
    public void ControlsChanged() => areControlsStale = true;

    /// <summary>Step 8: anchors, labels, interface order.</summary>
    public void Place()
    {
        BringOrder();
        foreach (var (root, camera) in cameras) root.Fit(camera);
        var size = new Vec2(Window.Width, Window.Height);
        var isResized = size != windowSize;
        windowSize = size;
        foreach (var panel in tree)
        {
            if (isResized || panel.IsAnchoringDue) panel.UpdateAnchors();
            foreach (var widget in panel.Picture.Tree)
            {
                widget.IsAnchoringDue |= isResized || widget.AnchorAlways;
                if (widget.IsAnchoringDue || widget is Stack) widget.Settle();
            }
        }
        foreach (var even in EvenTexts) even.Match();
        if (!areControlsStale && !isResized) return;
        areControlsStale = false;
        foreach (var control in controls) control.ShowState();
    }

    /// <summary>Step 9: adds what the interface shows in this camera.</summary>
    public void Draw(DrawList list)
    {
        Build();
        foreach (var panel in order)
            if (Shows(list.Camera, OutermostOf(panel))) panel.Picture.Draw(list);
    }

    /// <summary>Cameras below an interface root see what stands below the same one, all others what stands below none.</summary>
    public static bool IsFor(Camera camera, SceneObject o) =>
        ReferenceEquals(camera.Above<InterfaceRoot>(true), o.Above<InterfaceRoot>(true));

    /// <summary>
    /// The queue in which something below a panel (a model, particles) is drawn so that it stands among the widgets: right after the
    /// nearest widget above it when its material says 3000 or less. Returns the material's own queue for what stands outside the interface.
    /// </summary>
    public int QueueOf(SceneObject o, int materialQueue)
    {
        if (materialQueue > 3000 || panels.Count == 0 || o.Above<Panel>() is null) return materialQueue;
        return o.Above<Widget>() is { } widget ? DrawOf(widget).Queue + 1 : materialQueue;
    }

    public (int Queue, int SortingOrder) DrawOf(Widget widget)
    {
        if (!widget.HasGuests)
        {
            widget.HasGuests = widget.IsChanged = true;
            builtFrame = -1;
        }
        Build();
        var panel = widget.Panel;
        if (panel is null) return (3000, 0);
        return (widget.Batch?.Queue ?? panel.Picture.FirstQueue, panel.SortingOrder);
    }

    /// <summary>All panels that are seen, from the back to the front, with their pictures up to date.</summary>
    public IReadOnlyList<Panel> Painted()
    {
        builtFrame = -1;
        Build();
        return order;
    }

    public void PaintAll()
    {
        foreach (var widget in widgets) widget.IsChanged = true;
    }

    public Material PlainMaterial(Texture texture) => plainMaterials.GetValue(texture, NewMaterial);

    public static Material NewMaterial(Texture texture)
    {
        texture.Repeats = false;
        return new Material(Shader.Find(InterfaceShader.Name)!) { MainTexture = texture };
    }

    /// <summary>Brings all pictures up to date, once a frame.</summary>
    public void Build()
    {
        if (builtFrame == Clock.Frame) return;
        builtFrame = Clock.Frame;
        BringOrder();
        var generation = Glyphs.Generation;
        BuildPanels();
        // The glyph sheet was full and began anew: what was painted before that shows other letters now.
        if (generation != Glyphs.Generation) BuildPanels();
    }

    private void BuildPanels()
    {
        foreach (var panel in tree) panel.Picture.Build(PixelsPerUnit(panel), painter);
        var queue = 3000;
        foreach (var panel in order) panel.Picture.Number(ref queue);
    }

    /// <summary>A panel that stands in the scene gets a pixel for each of its own units, however small they are there.</summary>
    private float PixelsPerUnit(Panel panel) => panel.Above<InterfaceRoot>(true) is { } root
        ? Density / root.UnitsPerPixel / root.Transform.WorldScale.Y
        : Density / (OutermostOf(panel).Transform.WorldScale.Y is > 0 and var scale ? scale : 1);

    private static bool Shows(Camera camera, Panel outermost) =>
        (camera.CullMask >> outermost.Owner.Layer & 1) != 0 && IsFor(camera, outermost.Owner);

    private static Panel OutermostOf(Panel panel)
    {
        while (panel.Picture.Outer is { } outer) panel = outer;
        return panel;
    }
}
