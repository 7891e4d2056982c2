/*
 * Shoots real arrows from built game content through the pool and the ArrowManager, and checks
 * where they and their trails end up. The constructor makes the content reachable, fills the
 * tables and then allocates the pool. Each test opens a field first, because Shoot takes the
 * shooter from the current BattleField. While an arrow flies its trail belongs to the field, and
 * both have to be back together before the arrow is used again.
 */
using Game.Tests.Balance;

namespace Game.Tests.Battle.Arrows;

/// <summary>The game's own arrows, from the pool into the target and back.</summary>
public sealed class ArrowLaunchTests : GameTest
{
    /// <summary>
    /// Built once, when the first test needs it, and shared by the others, as building is the same
    /// work each time.
    /// </summary>
    private static readonly Lazy<string> Content = new(() => BuiltContent.Build(
        from path in new[]
        {
            "templates/scenebattle/arrows.templates", "models/scenebattle/trails.model", "models/weapon01/arrows.model",
            "models/character/humans.model", "pictures/scenebattle/soft_line.svg",
        }
        select (path, File.ReadAllText(Path.Combine(ContentTables.Content, path)))));

    private readonly Target enemy;
    private int landings;

    public ArrowLaunchTests() : base(Content.Value)
    {
        // Links the built bundles to where the game looks for its patch data. This has to come
        // before the pool is allocated, since the arrows are taken from a bundle.
        Directory.CreateSymbolicLink(Path.Combine(Files.Data, "Patch"), Path.Combine(Content.Value, "server/patch/bundle/Android/1.95.5"));
        l_Stage.List = [new() { Id = 1, StageMonsterType = 0 }];
        // Two skills with different arrows, so tests can choose one by the skill id they shoot
        // with.
        l_ArrowResource.List = [new() { SkillId = 20002, BowProjectileAssetName = "Arrow_Plain" },
            new() { SkillId = 20003, BowProjectileAssetName = "Arrow_Fire" }];
        l_EffectSound.List = [];
        (Cache.Room.stageId, Cache.Status.CurrentBattleMode) = (1, BattleMode.BType);
        SceneObjectAllocator.AllocatePool("Arrow", "scenebattle.assetbundle", null);
        enemy = new(new("Enemy"));
        enemy.Transform.Position = new(0, 0, 25);
    }

    [Fact]
    public void An_arrow_sticks_where_it_struck_and_can_be_shot_again()
    {
        OpenField();
        ArrowManager.I.SetFlyingPath(0, 0);
        var first = Shoot(20003);
        var trail = first.trailControl!.Transform;
        // The trail hangs on the agent and not on the arrow, so it does not move along as a child.
        Assert.Equal(BattleField.I.Agent.Transform, trail.Parent);
        Host.Until(() => landings == 1, "it lands");
        // The arrow now hangs on the enemy and would move with it. Its place is at most 1 short of
        // the enemy at 25.
        Assert.Equal(enemy.Transform, first.Transform.Parent);
        Assert.InRange(first.Transform.Position.Z, 24, 25);
        Host.Until(() => !first.Owner.InScene, "it is taken away");
        // The trail has to return before the arrow goes back to the pool, or the next shot would
        // lack it.
        Assert.Equal(first.Transform, trail.Parent);
        // The same object comes again, which shows that the arrow was given back and not replaced.
        Assert.Equal(first, Shoot(20003));
    }

    /// <summary>A trail hangs on the field while its arrow flies.</summary>
    [Fact]
    public void Arrows_outlive_the_battle_in_which_they_flew()
    {
        var counts = new List<string>();
        for (var battle = 0; battle < 3; battle++)
        {
            var field = OpenField();
            var arrow = Shoot(20002);
            Host.Run(3);
            Assert.True(arrow.Flying);
            // Comes before the field is destroyed, because the trail still hangs on the field's
            // agent and would be lost with it.
            ArrowManager.I.ResetOnBattleEnd();
            field.Destroy();
            Host.Run(2);
            // Kept as text, so that each count stays as it was at the end of its battle.
            counts.Add($"{Host.Census()}");
        }
        // The first battle is left out, since what is made once and then kept would make its count
        // differ. From then on a battle may leave nothing more behind.
        Assert.Equal(counts[1], counts[2]);
    }

    [Fact]
    public void Birds_rise_at_a_shot_and_settle_once_it_is_quiet()
    {
        OpenField();
        // Kept inactive until the three figures are assigned, so that the flock does not start
        // without them.
        var shore = new SceneObject("Shore") { IsActive = false };
        var flock = shore.Add<ShyBirds>();
        (flock.Sitting, flock.WingsUp, flock.WingsDown) = (shore.Put("Sitting"), shore.Put("Up"), shore.Put("Down"));
        shore.IsActive = true;
        Host.Run(3);
        Assert.True(flock.Sitting.IsActive);
        Shoot(20002);
        Host.Until(() => flock.Transform.Position.Y > flock.Height - 0.1f, "they are in the air");
        Assert.False(flock.Sitting.IsActive);
        // Exactly one of the two wing figures is shown at a time.
        Assert.NotEqual(flock.WingsUp.IsActive, flock.WingsDown.IsActive);
        Host.Until(() => flock.Sitting.IsActive, "they sit again", 20);
        Assert.Equal(0, flock.Transform.Position.Y);
    }

    /// <summary>
    /// Has to run before Shoot, which reads the agent from BattleField.I.
    /// </summary>
    private static SceneObject OpenField()
    {
        var field = new SceneObject("Field");
        var sides = field.Add<BattleField>();
        sides.Agent = field.Put("Agent");
        return field;
    }

    /// <summary>
    /// The arrow is removed one second after landing, which keeps the wait for its return to the
    /// pool short. Landings are only counted here, not described.
    /// </summary>
    private CommonArrow Shoot(int skillId)
    {
        var fired = new c_BattleFiredSkill { skillInstanceId = 1, skillId = skillId };
        var shooter = new ArrowShooterInfo { ShooterObject = BattleField.I.Agent, WorldUp = Vec3.Up };
        var target = new ArrowTargetInfo
        {
            HitPointResult = HitPoint.Body, ListTargetPlayer = [enemy], CharColliderTransform = enemy.Transform,
            CharAnimationColliderTransform = enemy.Transform,
            RemainSecondToDelete = 1, HitNormal = new(0, 0, -1), FiredSkillList = [fired],
            OnArrowArrived = (_, _, _, _, _, _, _) => landings++,
        };
        return ArrowManager.I.CreateArrowToFire(ItemSubCategory.LongBow, shooter, target, fired, null)!.Require<CommonArrow>();
    }
}
