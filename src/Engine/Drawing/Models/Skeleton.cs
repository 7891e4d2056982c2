namespace Engine;

/// <summary>The bones of a model as they stand at rest, its bind pose: places are those in the model, nothing is turned.</summary>
internal sealed class Skeleton : Asset
{
    public readonly List<Bone> Bones = [];

    /// <param name="IsLink">Things hang there; it never bends the body.</param>
    /// <param name="Turn">Of what hangs there.</param>
    public readonly record struct Bone(string Name, int Parent, Vec3 Place, bool IsLink = false, Vec3 Turn = default);

    public int Find(string name) => Bones.FindIndex(b => b.Name == name);
}
