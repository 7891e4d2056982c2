namespace Engine;

/// <summary>Shows a whole texture, or a part of it, always with the alpha-mask shader.</summary>
public class Picture : Widget
{
    /// <summary>Drawings are made at twice their size.</summary>
    private const float PixelsPerUnit = 2;

    [Filled] private Texture? texture;
    [Filled] private Rect part = new(0, 0, 1, 1);
    private Material? material;
    private Action<Material>? drawing;

    public Texture? Texture
    {
        get => texture;
        set
        {
            if (ReferenceEquals(texture, value)) return;
            texture = value;
            if (material is { } own) own.MainTexture = value;
            Change();
        }
    }

    /// <summary>A surface of its own, made at the first reading. None without a texture.</summary>
    public Material? Material
    {
        get => material is null && texture ? material = InterfaceWork.NewMaterial(texture) : material;
        set
        {
            material = value;
            Change();
        }
    }

    /// <summary>Shares of the texture, from its lower left corner.</summary>
    public Rect Part
    {
        get => part;
        set
        {
            part = value;
            Change();
        }
    }

    /// <summary>Called with the material just before the widget is drawn.</summary>
    public event Action<Material>? Drawing
    {
        add
        {
            drawing += value;
            Change();
        }
        remove => drawing -= value;
    }

    internal override Texture? Surface => texture.OrNull();
    internal override Material? OwnMaterial => material is not null || drawing is not null ? Material : null;

    public override void ToNativeSize()
    {
        if (texture) Size = new Vec2(texture.Width * part.Width, texture.Height * part.Height) / PixelsPerUnit;
    }

    /// <summary>After place, size or look have changed and the widget is painted anew.</summary>
    protected virtual void OnUpdated() { }

    internal override void TellDrawing()
    {
        if (drawing is not null) Call(static c => ((Picture)c).drawing!(((Picture)c).Material!));
    }

    internal override void Paint(Painter painter)
    {
        Call(static c => ((Picture)c).OnUpdated());
        if (!texture) return;
        var colour = painter.Colour.Packed();
        painter.Add(Area, part, colour, colour);
    }
}
