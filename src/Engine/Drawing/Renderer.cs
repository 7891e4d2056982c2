namespace Engine;

public abstract class Renderer : Component
{
    [Filled] private Material? sharedMaterial;
    /// <summary>
    /// One for each group of the mesh's triangles; the last one serves all further groups. The first group has <see cref="Material"/>.
    /// </summary>
    [Filled] private Material?[] sharedMaterials = [];
    private bool ownsMaterial;

    /// <summary>The asset itself, shared with all who use it; none draws nothing.</summary>
    public Material? SharedMaterial { get => sharedMaterial; set => (sharedMaterial, ownsMaterial) = (value, false); }

    /// <summary>A copy of its own, made at the first reading.</summary>
    public Material? Material
    {
        get
        {
            if (!ownsMaterial && sharedMaterial) (sharedMaterial, ownsMaterial) = (new Material(sharedMaterial), true);
            return sharedMaterial;
        }
        set => (sharedMaterial, ownsMaterial) = (value, true);
    }

    public abstract Box Bounds { get; }
    public bool CastsShadow = true, TakesShadow = true;
    public int SortingOrder;

    /// <summary>Adds what is seen of it to the list of one camera.</summary>
    internal abstract void Draw(DrawList list);

    internal override void Register() => World.Current.Drawing.Renderers.Add(this);
    internal override void Unregister() => World.Current.Drawing.Renderers.Remove(this);

    private protected Material? MaterialOf(int group)
    {
        var isFirst = group == 0 || sharedMaterials.Length == 0;
        return (isFirst ? sharedMaterial : sharedMaterials[Math.Min(group, sharedMaterials.Length - 1)]).OrNull();
    }
}
