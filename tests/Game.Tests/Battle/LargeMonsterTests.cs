namespace Game.Tests.Battle;

using RaycastHitType = CrosshairsPosition.RaycastHitType;

/// <summary>
/// A large monster of four balls in a row, ten paces before the eyes: its hips, its head, a plate, and a weak point of that plate.
/// </summary>
public sealed class LargeMonsterTests : GameTest
{
    private readonly TheMonster monster;
    private readonly Transform model, eyes;
    private readonly Collider hips, head, plate, weak;

    public LargeMonsterTests()
    {
        GameManager.I.SetScene(SceneType.Pve, null);
        Cache.Status.CurrentBattleMode = BattleMode.CType;
        eyes = new SceneObject("Eyes").Add<Camera>().Owner.Add<MainCamera>().Transform;
        eyes.Owner.Add<CrosshairsPosition>();

        model = new SceneObject("Model").Transform;
        var pelvis = model.Owner.Put("Boss_Bip001 Pelvis").Transform;
        (hips, head) = (Ball(pelvis, 0), Ball(pelvis.Owner.Put("Boss_Bip001 Head").Transform, 2));
        (plate, weak) = (Ball(pelvis, 4), Ball(model.Owner.Put("Weak").Transform, 6));
        plate.Owner.Add<MeshRenderer>().SharedMaterial = new(Shader.Find("Surface")!);
        model.Owner.Add<PlayerCollider>().colliders =
            [new() { Collider = hips, PartType = HitPoint.Body }, new() { Collider = head, PartType = HitPoint.Head }];
        model.Owner.Add<MonsterFragileSystem>().fragiles = [new() { Collider = plate, PartType = HitPoint.DestroyParts2 }];
        model.Owner.Add<PlayerPveWeakPoint>().weakPointData =
        [
            new() { Collider = Ball(model.Owner.Put("Unused").Transform, 8), ConnectedPartsType = HitPoint.DestroyParts1 },
            new() { Collider = weak, PartType = HitPoint.WeakPoint, ConnectedPartsType = HitPoint.DestroyParts2, Use = true },
        ];
        model.Owner.Add<PlayerShaderEffect>();
        model.Owner.Add<PlayerBoneFlinching>();

        // Its parts learn of each other when it is made from a template.
        var template = model.Owner;
        monster = new SceneObject("Monster").Add<TheMonster>();
        monster.Boss = template;
        monster.Initialize(1);
        monster.InitializeWeakPoint(new());
        template.DestroyNow();
        model = monster.BossInstance!;
        (hips, head, plate, weak) = (Zone(1), Zone(2), Zone(3), Zone(4));
    }

    [Fact]
    public void Its_own_zones_count_first_then_its_parts_then_the_weak_points_in_use()
    {
        HitPoint[] order = [HitPoint.Body, HitPoint.Head, HitPoint.DestroyParts2, HitPoint.WeakPoint];
        Assert.Equal(order, new[] { hips, head, plate, weak }.Select(zone => monster.ContainCollider(zone)!.partType));
        Assert.Null(monster.FindColliderOnlyIndex(5));
        Assert.Equal((-1, 0, -1), (monster.GetWeakIndex(1), monster.GetWeakIndex(2), monster.GetWeakIndex(6)));
    }

    [Fact]
    public void A_weak_point_can_be_aimed_at_only_while_it_is_open()
    {
        Assert.Equal(RaycastHitType.None, AimAt(weak));
        monster.SetWeakPoint(2);
        monster.SetWeakPoint(1);
        Assert.Equal(RaycastHitType.WeakPoint, AimAt(weak));
        monster.ClearWeakPoint();
        Assert.Equal(RaycastHitType.None, AimAt(weak));
    }

    [Fact]
    public void A_part_is_lit_while_the_aim_rests_on_it()
    {
        Assert.Equal((RaycastHitType.FragilePart, 0.2f), (AimAt(plate), Tint()));
        Assert.Equal((RaycastHitType.Body, 0), (AimAt(head), Tint()));
        AimAt(plate);
        CrosshairsPosition.I.EnableHitCollider = false;
        Assert.Equal((RaycastHitType.None, 0), (AimAt(plate), Tint()));
        CrosshairsPosition.I.UpdateRaycast();
        Assert.True(CrosshairsPosition.I.IsEnemyTargeted, "a shot hits all the same");

        float Tint() => plate.Require<MeshRenderer>().SharedMaterial!.Number(ShaderPropertyIDs._AddTint);
    }

    [Fact]
    public void It_flinches_for_a_moment_from_the_hits_that_it_feels()
    {
        var flinching = model.Owner.Require<PlayerBoneFlinching>();
        (flinching.UseOnWeakPoint, flinching.PositionMoveRoot) = (false, Vec3.Up);
        Host.Run();
        flinching.DoBoneFlinchingFromRootBone(HitType.Weak);
        Host.Run();
        Assert.Equal(0, model.Position.Y);

        flinching.DoBoneFlinchingFromRootBone(HitType.DestroyParts);
        Host.Run();
        Assert.Equal(1, model.Position.Y);
        Host.Run(8);
        model.Position = Vec3.Zero;
        Host.Run();
        Assert.Equal(0, model.Position.Y);
    }

    [Fact]
    public void A_damaged_part_pulses_and_broken_ones_burst_one_after_the_other()
    {
        new SceneObject("Exploder").Add<MeshExploder>();
        var (body, mesh, second) = (model.Require<MonsterFragileSystem>(), plate.Require<MeshRenderer>(), weak.Owner.Add<MeshRenderer>());
        mesh.Mesh = new() { Points = [Vec3.Zero, Vec3.Up, Vec3.Forward], Triangles = [0, 1, 2] };
        body.fragiles = [.. body.fragiles, new() { Collider = weak, PartType = HitPoint.DestroyParts3 }];
        monster.SetWeakPoint(2);
        monster.BreakParts(HitPoint.DestroyParts2, BreakablePartsStatus.Damaged);
        Assert.All([1f, 0, 1], rim =>
        {
            Host.Run(15);
            Assert.Equal(rim, mesh.SharedMaterial!.Colour(ShaderPropertyIDs._RimColor).A, 0.15f);
        });

        foreach (var part in new[] { HitPoint.DestroyParts2, HitPoint.DestroyParts5, HitPoint.DestroyParts3 })
            monster.BreakParts(part, BreakablePartsStatus.Broken);
        Assert.Equal(RaycastHitType.None, AimAt(plate));
        Host.Run(20);
        Assert.Equal((false, true), (mesh.IsOn, second.IsOn));
        Host.Until(() => !second.IsOn, "the second burst", 2);
    }

    [Fact]
    public void A_part_with_a_movement_of_its_own_goes_with_those_that_hang_on_it()
    {
        var (main, sub) = (plate.Owner.Add<PlayerFragileParts>(), head.Owner.Add<PlayerFragileParts>());
        (main.SubFragileParts, sub.FragileMeshObject) = ([sub], weak.Transform.Parent!.Owner);
        Host.Run();
        main.StartToBreak();
        Assert.True(plate.Owner.IsActive && weak.Owner.InScene);
        Host.Run();
        Assert.False(plate.Owner.IsActive || head.Owner.IsActive);
    }

    [Theory, InlineData("Head/5", 15), InlineData("Head", 30), InlineData("Head/soon", 0), InlineData("Wing/5", 0)]
    public void Its_clips_blur_the_view(string order, int frames)
    {
        OptionInfo.I.Quality = 1;
        model.Require<MonsterFragileSystem>().RadialEffect(order);
        var blurred = 0;
        for (; eyes.Get<RadialBlurEffect>().OrNull()?.IsOn == true; blurred++) Host.Run();
        Assert.InRange(blurred, frames, frames * 1.2f);
    }

    [Fact]
    public void It_stands_on_the_floor_of_the_map()
    {
        var floor = MapEngine.I.FloorCollider = new SceneObject("Floor").Add<MeshCollider>();
        floor.Mesh = new() { Points = [new(-9, 1, -9), new(0, 1, 9), new(9, 1, -9)], Triangles = [0, 1, 2] };
        monster.Owner.Add<AdjustFloor>();
        Host.Run(2);
        Assert.Equal(1, monster.Transform.Position.Y, 0.001f);
    }

    private Collider Zone(int index) => monster.FindColliderOnlyIndex(index)!;

    private RaycastHitType AimAt(Collider zone)
    {
        eyes.LookAt(zone.Transform.Position);
        Host.Run();
        return CrosshairsPosition.I.AimTargetType;
    }

    private static Collider Ball(Transform bone, float x)
    {
        var ball = bone.Owner.Put("Collider").Transform;
        (ball.Position, ball.Owner.Layer) = (new(x, 0, 10), Layers.Enemy);
        return ball.Owner.Add<SphereCollider>();
    }
}
