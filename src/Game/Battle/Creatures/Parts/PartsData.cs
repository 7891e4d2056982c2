namespace Game.Battle;

/// <summary>One part of a figure: what it looks like and the bones it follows.</summary>
public abstract class PartsData : Component
{
    public Material material;
    public Mesh mesh;
    /// <summary>By name, in the order in which the mesh counts them; none: those that the mesh itself names.</summary>
    public string[] bones = [];

    public string[] BoneNames => bones.Length > 0 ? bones : mesh.BoneNames;
}
