/// <summary>One part of a figure: what it looks like and the bones it follows.</summary>
public abstract class PartsData : Component
{
    public Material material;
    public Mesh mesh;
    public string[] bones;
}
