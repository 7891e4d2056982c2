namespace Engine;

public abstract partial class Renderer : Component
{
    private Material?[] materials = [null];
    private bool ownsMaterial;

    /// <summary>The asset itself, shared with all who use it; none draws nothing.</summary>
    public Material? SharedMaterial { get => materials[0]; set => (materials[0], ownsMaterial) = (value, false); }

    /// <summary>A copy of its own, made at the first reading.</summary>
    public Material? Material
    {
        get
        {
            if (!ownsMaterial && materials[0] is { IsDead: false } shared) (materials[0], ownsMaterial) = (new Material(shared), true);
            return materials[0];
        }
        set => (materials[0], ownsMaterial) = (value, true);
    }

    public Material?[] SharedMaterials { get => [.. materials]; set => (materials, ownsMaterial) = (value.Length == 0 ? [null] : [.. value], false); }
    public abstract Box Bounds { get; }
    public bool CastsShadow = true, TakesShadow = true;
    public int SortingOrder;

    /// <summary>Adds what is seen of it to the list of one camera.</summary>
    internal abstract void Draw(DrawList list);

    internal override void Register() => World.Current.Drawing.Renderers.Add(this);
    internal override void Unregister() => World.Current.Drawing.Renderers.Remove(this);

    /// <summary>The material of one group of triangles; the last one serves all further groups.</summary>
    private protected Material? MaterialOf(int group) => materials[Math.Min(group, materials.Length - 1)].OrNull();
}

public class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    public override Box Bounds => Mesh ? Transform.ToWorldMatrix.Around(Mesh.Bounds) : new Box(Transform.Position, Vec3.Zero);

    internal override void Draw(DrawList list)
    {
        if (!Mesh) return;
        for (int group = 0; group < Math.Max(1, Mesh.Groups.Length); group++)
            if (MaterialOf(group) is { } material) list.Add(Mesh, Transform.ToWorldMatrix, material, this, SortingOrder, group);
    }
}
