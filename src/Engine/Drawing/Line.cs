namespace Engine;

/// <summary>A band through points of local space that always faces the camera.</summary>
public class Line : Renderer
{
    public List<Vec3> Points = [];
    public float StartWidth = 0.1f, EndWidth = 0.1f;
    public Colour StartColour = Colour.White, EndColour = Colour.White;
    public bool InWorld;
    public override Box Bounds => throw new NotImplementedException();
    internal override void Draw(DrawList list) => throw new NotImplementedException();
}
