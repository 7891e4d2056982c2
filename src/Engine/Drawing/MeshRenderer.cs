namespace Engine;

public class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    public override Box Bounds => Mesh ? Transform.ToWorldMatrix.Around(Mesh.Bounds) : new Box(Transform.Position, Vec3.Zero);

    internal override void Draw(DrawList list)
    {
        if (!Mesh) return;
        var place = Transform.ToWorldMatrix;
        for (int group = 0; group < Math.Max(1, Mesh.Groups.Length); group++)
            if (MaterialOf(group) is { } material && (Mesh.Groups.Length == 0 || list.Frustum.Sees(place.Around(Mesh.GroupBounds[group]))))
                list.Add(Mesh, place, material, this, SortingOrder, group);
    }
}
