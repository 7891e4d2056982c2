namespace Engine;

public enum SpriteFill { Whole, Horizontal, Vertical, Radial }
public enum SpriteFlip { None, Horizontal, Vertical, Both }

/// <summary>A picture of an atlas. One that the atlas lacks draws nothing.</summary>
public partial class Sprite : Widget
{
    public Atlas? Atlas { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public string Picture { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public SpriteFill Fill { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float FillAmount { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool FillInverted { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public SpriteFlip Flip { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}

/// <summary>Plays the pictures whose names begin alike.</summary>
public class FrameSprite : Component
{
    public string Prefix = "";
    public int FrameRate = 30;
    public bool Loop = true;
    public bool IsPlaying => throw new NotImplementedException();
    public void Restart() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
}

/// <summary>Shows a whole texture, always with the alpha-mask shader.</summary>
public partial class Picture : Widget
{
    public Texture? Texture { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Material? Material { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Rect Part { get; set; } = new(0, 0, 1, 1);
    public event Action<Material>? Drawing;
    protected virtual void OnUpdated() { }
    internal void TellDrawing(Material material) => Drawing?.Invoke(material);
}
