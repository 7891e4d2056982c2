namespace Game.Tests.Developer;

public sealed class PreviewTests : GameTest
{
    [Fact]
    public void A_thrown_thing_waits_for_its_moment_finds_its_target_and_goes()
    {
        var (target, place) = (new SceneObject("Target"), new SceneObject("Place"));
        var thrown = place.Put("Thrown");
        thrown.Put("Part");
        target.Transform.Position = new(0, 0, 2);
        thrown.IsActive = false;
        var flight = thrown.Add<TargetMoveTest>();
        (flight.TargetObject, flight.ShowDelayTime, flight.MoveDelayTime, flight.Veclocity) = (target.Transform, 0.5f, 1, 4);
        thrown.IsActive = true;

        Host.Run(10);
        Assert.False(thrown.Transform.Children[0].Owner.IsActive);
        Host.Run(25);
        Assert.True(thrown.Transform.Children[0].Owner.IsActive);
        Assert.Equal(place.Transform, thrown.Transform.Parent);
        target.Transform.Position = new(2, 0, 0);
        Host.Run(13);
        // Frozen on its way, it follows its target all the same.
        Clock.Scale = 0;
        Host.Run(2);
        Clock.Scale = 1;
        target.Transform.Position = new(1, 0, 1);
        Host.Run(12);
        Assert.Null(thrown.Transform.Parent);
        Assert.InRange((thrown.Transform.Position - target.Transform.Position).Length, 0, 1);
        Host.Until(() => !thrown, "the end", 3);
    }

    [Fact]
    public void Clothes_are_listed_by_name()
    {
        var tool = new SceneObject("Tool");
        var list = tool.Put("ArmorPanel").Put("ScrollRect");
        var (panel, item) = (list.Put("Panel"), list.Put("Item"));
        item.Put("Name").Add<Label>();
        var costumes = tool.Add<CostumeTestTool>();
        Host.Run();
        costumes.NewItem("Hood");
        Assert.Equal((false, "Hood"), (item.IsActive, panel.Below<Label>()?.Text));
    }

    [Fact]
    public void A_path_snaps_to_the_nearest_corner_of_the_floor()
    {
        var floor = new SceneObject("Floor");
        var aim = new Vec3(2.9f, 0, 0);
        Assert.Equal(aim, PathNavigation.SnapPathPos(null, aim));
        Assert.Equal(aim, PathNavigation.SnapPathPos(floor, aim));
        floor.Put("Part", 2).Add<MeshCollider>().Mesh = new() { Points = [Vec3.Zero, new(1, 0, 0), new(0, 0, 1)], Triangles = [0, 1, 2] };
        Assert.Equal(new Vec3(3, 0, 0), PathNavigation.SnapPathPos(floor, aim));
    }

    [Fact]
    public void A_broken_piece_is_seen_only_while_it_flies()
    {
        var (monster, whole, piece) = (new SceneObject("Monster"), new SceneObject("Whole"), new SceneObject("Piece"));
        var clip = Clip.Make("Fall");
        clip.SetCurve("", typeof(Transform), "localScale.x", Curve.Straight(0, 1, 0.5f, 2));
        var movement = piece.Add<ClipPlayer>();
        movement.AddClip(clip, "Fall");
        var part = piece.Add<PartsDestroy>();
        (part.partParent, part.drawing, part.Anim) = (monster.Transform, whole, movement);
        Host.Run(2);
        Assert.False(piece.IsActive);
        part.DestroyPart();
        Host.Run(3);
        Assert.Equal((true, false), (piece.IsActive, whole.IsActive));
        Host.Run(30);
        Assert.False(piece.IsActive);
    }
}
