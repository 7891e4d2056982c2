namespace Game.Tests.Battle;

/// <summary>What the player is asked to hit on a great beast or a giant must not be covered by the rest of it, wherever he rides.</summary>
public sealed class BossFigureTests : WholeContent
{
    private const float EyeHeight = 2.1f;

    [Fact]
    public void Marks_parts_and_weak_points_can_be_reached()
    {
        List<string> covered = [.. l_Skill.List.Where(static skill => skill is { MonSkillCancelMoveTime: > 0, MonSkillCancelLength: < 100 })
            .Select(static skill => $"The mark of skill {skill.Id} has the time for a swing, but not the length")];
        // A mark that swings may go out of sight: that is what makes it hard.
        l_Skill.List.ForEach(static skill => skill.MonSkillCancelMoveTime = 0);
        foreach (var row in l_Monster.List.Where(row => row.SizeType > (int)CharacterSizeType.Btype))
        {
            var boss = SceneObjectAllocator.AllocatePool(row.AssetName, SystemResourcePath.GetChapterAssetBundle(row.AssetGroup), null)!
                .Require<TheMonster>();
            boss.Initialize(row.AssetGroup);
            boss.InitializeWeakPoint(row);
            boss.PauseAllAnimation();
            // Degrees to the right of its nose: a beast runs beside the rider, a giant is passed on its left.
            var (distance, angles) = boss.SizeType == CharacterSizeType.Ctype ? (16, new[] { 60, 90, 120 }) : (26, [10, -15, -45]);
            var eyes = Array.ConvertAll(angles, angle => Quat.FromEuler(0, angle, 0) * new Vec3(0, EyeHeight, distance));

            var parts = boss.BossInstance!.Require<MonsterFragileSystem>().fragiles;
            if (parts.Length != row.NormalParts.Count(part => part.partsHP > 0)) covered.Add($"{row.Name}: its figure has {parts.Length} parts");
            Pose(boss, "BattleIdle");
            for (var part = 1; part <= parts.Length; part++)
            {
                var zone = parts[part - 1].Collider;
                Look(zone, $"part {part}");
                zone.IsOn = false;
                boss.SetWeakPoint(part);
                if (boss.FindPveWeakPointCollider(part) is [var point, ..]) Look(point.Collider, $"weak point {part}");
                else if (row.PartsWeakInUse.Contains(parts[part - 1].PartType)) covered.Add($"{row.Name}: part {part} has no weak point");
                boss.ClearWeakPoint();
                zone.IsOn = true;
            }
            boss.ShowSkillCancelPoint(row.Skill1);
            for (var skill = 1; skill <= 4; skill++)
            {
                Pose(boss, $"Aim{skill}");
                Look(boss.GetPveSkillCancelPointCollider()!, $"the mark of skill {skill}");
            }
            boss.Owner.DestroyNow();

            void Look(Collider zone, string what) => covered.AddRange(angles.Zip(eyes)
                .Select(view => (Angle: view.First, Met: FirstOnTheWay(view.Second, zone)))
                .Where(view => view.Met != zone)
                .Select(view => $"{row.Name}: {what} from {view.Angle} degrees, by {view.Met.OrNull()?.Owner.Name}"));
        }
        Assert.True(covered.Count == 0, string.Join('\n', covered));
    }

    /// <summary>The tortoise drinks as long as it heals, and its controller is one like the bear's, with postures of its own.</summary>
    [Fact]
    public void A_giant_shows_what_it_has_put_on()
    {
        const int healing = 31053;
        var boss = SceneObjectAllocator.AllocatePool("Boss_Tortoise", SystemResourcePath.GetChapterAssetBundle(3), null)!
            .Require<TheMonster>();
        boss.Initialize(3);
        var (light, animator) = (boss.BossInstance!.AllBelow<Transform>(true).First(part => part.Owner.Name == "Healing").Owner,
            boss.BossInstance!.Require<StateAnimator>());
        animator.SetTrigger("BattleIdle");
        Host.Run(60);
        Assert.Equal((false, Names.Hash("BattleIdle")), (light.IsActive, animator.StateOf(0).NameHash));
        Step(SkillStatus.Start);
        Assert.Equal((true, Names.Hash("Drink")), (light.IsActive, animator.StateOf(0).NameHash));
        Step(SkillStatus.Remove);
        Assert.Equal((false, Names.Hash("BattleIdle")), (light.IsActive, animator.StateOf(0).NameHash));
        boss.Owner.DestroyNow();

        void Step(SkillStatus status)
        {
            BattleAllEvent.FireEvtOnFireBuff(new(1, 1, healing, status, new(), new()));
            Host.Run(90);
        }
    }

    /// <summary>A look that waits for no buff is there from the start: a party meets the bird in the middle of its storm.</summary>
    [Theory, InlineData("Boss_Bird", "BattleIdle"), InlineData("Boss_StormBird", "Run")]
    public void A_storm_may_have_begun_before_the_fight(string bird, string state)
    {
        var boss = SceneObjectAllocator.AllocatePool(bird, SystemResourcePath.GetChapterAssetBundle(4), null)!.Require<TheMonster>();
        boss.Initialize(4);
        Host.Run(60);
        Assert.Equal(Names.Hash(state), boss.BossInstance!.Require<StateAnimator>().StateOf(0).NameHash);
        boss.Owner.DestroyNow();
    }

    /// <summary>Who was burnt in a kiln has no blood: its cracks say how the fight stands.</summary>
    [Fact]
    public void Clay_shows_how_much_of_it_is_left()
    {
        SmallFight.Enter();
        var horse = SceneObjectAllocator.AllocatePool("Boss_Horse", SystemResourcePath.GetChapterAssetBundle(7), null)!.Require<TheMonster>();
        horse.Initialize(7);
        var animator = horse.BossInstance!.Require<StateAnimator>();
        Assert.Equal(new[] { "Whole", "Chipped", "Cracked", "Hollow" }.Select(Names.Hash), new[] { 100, 74, 49, 24 }.Select(LooksAt));
        horse.Owner.DestroyNow();

        int LooksAt(int percent)
        {
            var enemy = Cache.Room.Enemy!;
            enemy.Status!.health = enemy.Ability!.CalcHealth * percent / 100;
            Host.Run(60);
            return animator.StateOf(animator.LayerCount - 1).NameHash;
        }
    }

    /// <summary>The salamander's gills tell how many of its skills nobody has broken off; after two comes its last one.</summary>
    [Fact]
    public void A_giant_shows_what_its_script_counts()
    {
        var boss = SceneObjectAllocator.AllocatePool("Boss_Salamander", SystemResourcePath.GetChapterAssetBundle(6), null)!
            .Require<TheMonster>();
        boss.Initialize(6);
        var animator = boss.BossInstance!.Require<StateAnimator>();
        var gills = Enumerable.Range(0, animator.LayerCount).Single(layer => animator.StateOf(layer).NameHash == Names.Hash("Cold"));
        foreach (var (skill, end, then) in new[]
        {
            ("Shoot2", "GroggySkill", "Cold"), ("Shoot1", "Fire", "Gill1"), ("Shoot4", "Fire", "Gill1"), ("Shoot3", "GroggySkill", "Gill1"),
            ("Shoot2", "Fire", "Gill2"), ("Shoot4", "Fire", "Cold"),
        })
        {
            foreach (var trigger in new[] { skill, end })
            {
                animator.SetTrigger(trigger);
                // No longer, or the blow would shake a camera that is not there.
                Host.Run(4);
            }
            Assert.Equal((skill, end, Names.Hash(then)), (skill, end, animator.StateOf(gills).NameHash));
        }
        boss.Owner.DestroyNow();
    }

    /// <summary>The fall of one lights what had gone out, and the other has brought its own weather.</summary>
    [Theory, InlineData("Boss_Noon", 8), InlineData("Boss_HomeElk", 1)]
    public void Nothing_is_left_of_a_giant_that_has_burnt_away(string name, int chapter)
    {
        var boss = SceneObjectAllocator.AllocatePool(name, SystemResourcePath.GetChapterAssetBundle(chapter), null)!.Require<TheMonster>();
        boss.Initialize(chapter);
        boss.BossInstance!.Require<StateAnimator>().SetTrigger("FallDown");
        // In all no longer, or its fall would shake a camera that is not there.
        Host.Run(15);
        Assert.Contains(boss.BossInstance!.AllBelow<Renderer>(), IsSeen);
        boss.BossInstance!.Require<MonsterFragileSystem>().DeathDissolve(0.1f);
        Host.Run(15);
        Assert.DoesNotContain(boss.BossInstance!.AllBelow<Renderer>(), IsSeen);
        boss.Owner.DestroyNow();

        static bool IsSeen(Renderer part) => part.IsOn;
    }

    private static Collider? FirstOnTheWay(Vec3 eyes, Collider zone) =>
        Physics.Ray(new(eyes, zone.Bounds.Centre - eyes), out var hit) ? hit.Collider : null;

    private void Pose(TheMonster boss, string state)
    {
        var animator = boss.BossInstance!.Require<StateAnimator>();
        for (var layer = 0; layer < animator.LayerCount; layer++) animator.Play(state, layer, 0);
        Host.Run(2);
    }
}
