namespace Game.Developer;

/// <summary>For laying a path on a map's floor.</summary>
public static class PathNavigation
{
    /// <summary>The corner of the floor's meshes that lies nearest; the position itself where there is no floor.</summary>
    public static Vec3 SnapPathPos(SceneObject? floor, Vec3 position)
    {
        var corners = from part in floor ? floor.Transform.Children : []
                      let mesh = part.Get<MeshCollider>().OrNull()?.Mesh
                      where mesh.Alive()
                      from point in mesh!.Points
                      select part.ToWorld(point);
        return corners.DefaultIfEmpty(position).MinBy(corner => (corner - position).Length);
    }
}
