namespace Game.Tests.Battle;

public sealed class BoneTreeTests : GameTest
{
    /// <param name="bones">Each bone with a collider, by its path from the model; a small letter is one without.</param>
    /// <param name="searches">From which bones, one after the other.</param>
    [Theory]
    [InlineData("R RA RAC RB RBD", "C", "C0 A1 R2 B3 D4")]
    [InlineData("R RA RAC RB RBD", "R", "R0 A1 C2 B1 D2")]
    [InlineData("R RA RAC RB RBD", "RC", "C0 A0 R0 B1 D2")]
    [InlineData("R RA RAE RAEC RAECD RAF RB", "RE", "E0 A0 R0 B1 F2 C2 D3")]
    [InlineData("R Rx RxA", "R", "R0 A1")]
    [InlineData("R Rx RxA", "x", null)]
    [InlineData("x", "x", null)]
    public void Bones_are_ranked_by_their_distance_from_a_blow(string bones, string searches, string? found)
    {
        var model = new SceneObject("Model").Transform;
        var named = new Dictionary<char, Transform>();
        foreach (var path in bones.Split(' '))
        {
            var bone = named[path[^1]] = new SceneObject($"Bip001 {path[^1]}").Transform;
            bone.MoveUnder(path.Length == 1 ? model : named[path[^2]], false);
            if (char.IsUpper(path[^1])) new SceneObject("Collider").Add<SphereCollider>().Transform.MoveUnder(bone, false);
        }
        var tree = new TreeGroup();
        tree.SetRootBone(model);
        tree.BuildingBoneTree(model);

        var last = searches.Select(name => tree.FindBonesByImpact(named[name])).ToArray()[^1];
        Assert.Equal(found, last is null ? null : string.Join(' ', last.Select(bone => $"{bone.Value.Owner.Name[^1]}{bone.Dist}")));
    }
}
