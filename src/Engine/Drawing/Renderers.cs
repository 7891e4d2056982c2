namespace Engine;

public abstract partial class Renderer : Component
{
    /// <summary>The asset itself, shared with all who use it; none draws nothing.</summary>
    public Material? SharedMaterial { get; set; }
    /// <summary>A copy of its own, made at the first reading.</summary>
    public Material? Material { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Material?[] SharedMaterials { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public abstract Box Bounds { get; }
    public bool CastsShadow = true, TakesShadow = true;
    public int SortingOrder;

    /// <summary>Adds what is seen of it to the list of one camera.</summary>
    internal abstract void Draw(DrawList list);
}

public class MeshRenderer : Renderer
{
    public Mesh? Mesh;
    public override Box Bounds => throw new NotImplementedException();
    internal override void Draw(DrawList list) => throw new NotImplementedException();
}

/// <summary>A mesh bent by bones. Parts can be put together at run time: an empty entry of <see cref="Bones"/> moves with the root bone.</summary>
public class SkinnedRenderer : Renderer
{
    public Mesh? Mesh;
    public Transform? RootBone;
    public Transform?[] Bones = [];
    public override Box Bounds => throw new NotImplementedException();
    public int BlendShapeCount => throw new NotImplementedException();
    /// <summary>0 to 100.</summary>
    public float BlendWeight(int index) => throw new NotImplementedException();
    public void SetBlendWeight(int index, float weight) => throw new NotImplementedException();
    internal override void Draw(DrawList list) => throw new NotImplementedException();
}
