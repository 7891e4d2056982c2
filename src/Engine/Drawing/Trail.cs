namespace Engine;

/// <summary>The band that a moving object leaves behind.</summary>
public class Trail : Renderer
{
    public float Seconds = 0.5f, StartWidth = 0.1f, EndWidth;
    public Colour StartColour = Colour.White, EndColour = Colour.White.WithAlpha(0);
    public override Box Bounds => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    internal override void Draw(DrawList list) => throw new NotImplementedException();
}
