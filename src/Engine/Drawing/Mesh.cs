namespace Engine;

/// <summary>Triangles with colours, and, for skinned meshes, up to four bones a vertex and blend shapes.</summary>
public sealed partial class Mesh : Asset
{
    public Vec3[] Points = [];
    public Vec2[] Uv = [];
    public Colour[] Colours = [];
    public int[] Triangles = [];
    public Box Bounds { get; set; }
    /// <summary>Bones in the order in which weights name them.</summary>
    public string[] BoneNames = [];
    public IReadOnlyList<string> BlendShapes => throw new NotImplementedException();
    /// <summary>Tells the picture that arrays were changed.</summary>
    public void Changed() => throw new NotImplementedException();
}
