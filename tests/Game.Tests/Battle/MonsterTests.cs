using System.Text.RegularExpressions;

namespace Game.Tests.Battle;

/// <summary>The monsters as big as a rider, as their tables and templates make them.</summary>
public sealed partial class MonsterTests : WholeContent
{
    private static TheMonster Make(string name, int chapter = 1)
    {
        var monster = SceneObjectAllocator.AllocatePool(name, SystemResourcePath.GetChapterAssetBundle(chapter), null)!
            .Require<TheMonster>();
        monster.Initialize(chapter);
        return monster;
    }

    [GeneratedRegex("^Collider_MOB_Bip001 Spine1$")]
    private static partial Regex Spine();

    /// <summary>The shot must leave after the wind-up, or the player cannot answer it.</summary>
    [Fact]
    public void EachAimsThenShoots()
    {
        var rows = l_Monster.List.Where(row => row.SizeType == (int)CharacterSizeType.Btype).ToArray();
        Assert.True(rows.Length > 8);
        foreach (var row in rows)
        {
            var monster = Make(row.AssetName, row.AssetGroup);
            Assert.Equal(CharacterSizeType.Btype, monster.SizeType);
            Assert.True(monster.ViewPointTransform);
            Assert.Contains(monster.AllBelow<Transform>(), part => Spine().IsMatch(part.Owner.Name));
            Assert.NotNull(monster.ContainCollider(HitPoint.Head));
            Host.Run();
            if (l_Skill.Find(row.Skill1) is { } skill) Shoot(monster, skill.AnimationGroupName);
            monster.Owner.Destroy();
        }
    }

    /// <summary>Before the player's eyes an animal leaves the marks of claws, and an archer those of an arrow.</summary>
    [Fact]
    public void A_blow_looks_like_what_struck()
    {
        var blows = from row in l_Monster.List
            where row.SizeType == (int)CharacterSizeType.Btype && l_Skill.Find(row.Skill1) != null
            select (row.Name, l_Skill.Find(row.Skill1)!.RangeType, l_Effect.Find(row.Skill1)!.Hudhit);
        Assert.DoesNotContain(blows, blow => blow.Hudhit == (blow.RangeType == RangeType.Close ? "FX_HUD_Hit_Arrow" : "FX_HUD_Hit_Claw"));
    }

    /// <summary>In raids, and at home from 101 on, a giant has blows of its own, but no other claws and stones.</summary>
    [Fact]
    public void A_giants_blows_look_the_same_wherever_it_is_met()
    {
        Assert.All(l_Monster.List.Where(row => row.Id is > 90 and < 110),
            row => Assert.Equal(Marks(l_Monster.Find(row.Id % 10 * 10)!), Marks(row)));

        static IEnumerable<string> Marks(l_Monster giant) =>
            new[] { giant.Skill1, giant.Skill2, giant.Skill3, giant.Skill4 }.Select(skill => l_Effect.Find(skill)!.Hudhit);
    }

    private void Shoot(TheMonster monster, string skill)
    {
        List<string> told = [];
        ProjectileEffectData? thrown = null;
        monster.TriggerSkill(skill, projectile => { told.Add("fire"); thrown = projectile; }, () => told.Add("aim"));
        Host.Run(60);
        Assert.Equal(["aim"], told);
        monster.TriggerFire(false);
        Host.Until(() => told.Count > 1, $"{monster.Owner.Name} shoots", 1);
        Host.Run(75);
        Assert.Equal(["aim", "fire"], told);
        Assert.True(thrown);
    }

    [Fact]
    public void ZonesCountFromOneAndTheRidersComeFirst()
    {
        var raider = Make("Mob_Raider");
        raider.Initialize(1);
        var points = Enumerable.Range(1, 4).Select(i => raider.ContainCollider(raider.FindColliderOnlyIndex(i)!)!.partType);
        Assert.Equal([HitPoint.Head, HitPoint.Body, HitPoint.HorseHead, HitPoint.HorseBody], points);
        Assert.Null(raider.FindColliderOnlyIndex(5));
        Assert.Null(raider.FindColliderByIndex(1, HitPoint.Body));
        Assert.All(raider.AllBelow<CustomColliderComp>(), zone => Assert.Same(raider, zone.TheCreatureRef));
    }

    [Fact]
    public void ABlowColoursOnlyWhatItHitAndOnlyForAMoment()
    {
        var (raider, other) = (Make("Mob_Raider"), Make("Mob_Raider"));
        Host.Run();
        raider.ShowHitShaderEffect(new() { R_0To1 = 1, A_0To1 = 1 }, HitPoint.HorseBody);
        Assert.Equal(["Skin"], Tinted(raider));
        raider.ShowHitShaderEffect(new() { R_0To1 = 1, A_0To1 = 1 }, HitPoint.Body);
        Assert.Equal(["Skin"], Tinted(raider));
        Assert.Empty(Tinted(other));
        Host.Run(4);
        Assert.Empty(Tinted(raider));
        raider.ShowHitShaderEffect(new() { R_0To1 = 1, A_0To1 = 1 }, HitPoint.Body);
        Assert.Equal(["Coat", "Arms", "Boots", "Head", "Weapon", "Skin"], Tinted(raider).OrderBy(name => name == "Skin"));
        raider.Owner.IsActive = false;
        Assert.Empty(Tinted(raider));
    }

    private static IEnumerable<string> Tinted(TheMonster monster) =>
        monster.ModelRenders.Where(renderer => renderer.SharedMaterial!.Number(ShaderPropertyIDs._AddTint) > 0)
            .Select(renderer => renderer.Owner.Name);

    /// <summary>Wherever he rides, his chest turns; his seat does not.</summary>
    [Fact]
    public void ARiderTurnsToWhomHeFaces()
    {
        var raider = Make("Mob_Raider");
        var target = new SceneObject("Target").Transform;
        raider.EnableTargetSpineAngle(true);
        raider.SetFacingTarget(target);
        var seat = raider.GetRiderInstance()!;
        var rider = seat.Child("Bip001 Pelvis/Bip001 Spine")!;
        target.Position = new(0, 2, 30);
        Host.Run(2);
        var ahead = rider.Forward;
        target.Position = new(30, 2, 0);
        Host.Run(2);
        Assert.Equal(90, Quat.Look(new(rider.Forward.X, 0, rider.Forward.Z)).Euler.Y - Quat.Look(new(ahead.X, 0, ahead.Z)).Euler.Y, 5f);
        Assert.True(seat.Forward.Z > 0.99f);
    }
}
