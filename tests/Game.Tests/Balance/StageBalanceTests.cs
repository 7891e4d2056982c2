namespace Game.Tests.Balance;

/// <summary>What the rows of the chapters promise to players.</summary>
public sealed class StageBalanceTests(Chapters chapters) : IClassFixture<Chapters>
{
    /// <summary>Giants who change with time, or with what is done to them, so that a quick fight does not show all that they can do.</summary>
    private static readonly string[] Patient = ["Mon00004", "Mon00009", "Mon00014", "Mon00024", "Mon00029", "Mon00039"];

    [Fact]
    public void A_new_rider_wins_the_first_three_stages() =>
        Assert.All(chapters.Stages.Where(met => met.Stage.Id <= 3), met => Assert.InRange(met.Bare.Wins, 95, 100));

    [Fact]
    public void The_beasts_of_the_second_chapter_ask_for_better_gear() =>
        Assert.All(chapters.Stages.Where(met => met.Stage is { ChapterId: 2, StageMonsterType: > 0 }), met =>
        {
            Assert.InRange(met.Bare.Wins, 0, 40);
            Assert.InRange(met.Geared.Wins, 75, 100);
        });

    /// <summary>With what he has found; riders are no danger to him.</summary>
    [Fact]
    public void A_good_player_still_loses_now_and_then_to_the_beasts_of_the_first_chapter() =>
        Assert.All(chapters.Bosses.Where(boss => boss.Stage.ChapterId == 1), boss => Assert.InRange(boss.Fought.Wins, 80, 99));

    [Fact]
    public void A_boss_falls_to_the_gear_of_its_stage_and_fells_an_idle_rider() => Assert.All(chapters.Bosses, boss =>
    {
        Assert.InRange(boss.Fought.Wins, 65, 100);
        Assert.All(boss.Idle.All.Cast<StageFight>(), fight => Assert.True(fight.HasFallen));
    });

    [Fact]
    public void Most_fights_show_all_skills_of_a_boss_and_a_giant_in_several_phases() => Assert.All(chapters.Bosses, boss =>
    {
        var (monster, fights) = (l_Monster.Find(boss.Stage.MonsterId)!, boss.Fought.All.Cast<StageFight>().ToList());
        Assert.InRange(fights.SelectMany(fight => fight.Skills).Distinct().Count(), 3, 4);
        if (Patient.Contains(monster.AIScriptName)) return;
        var phases = monster.SizeType == (int)CharacterSizeType.Dtype ? 2 : 0;
        var whole = fights.Count(fight => fight.Skills.Count == 4 && fight.Phases.Count >= phases);
        Assert.True(whole > fights.Count / 2, $"{whole} fights of stage {boss.Stage.Id}");
    });

    [Fact]
    public void No_kind_of_weapon_is_useless_or_overwhelming()
    {
        var usual = chapters.Weapons.Values.Average(tally => tally.Seconds);
        Assert.Equal(6, chapters.Weapons.Count);
        Assert.All(chapters.Weapons, kind => Assert.InRange(kind.Value.Seconds, usual * 0.85, usual * 1.15));
    }

    [Fact]
    public void Every_star_is_within_reach() =>
        Assert.All(chapters.Stages, met =>
            Assert.All(met.Stage.Goals().Zip(met.Stars), star =>
                Assert.False(star.Second < 20, $"{star.First.Code} of stage {met.Stage.Id}: {star.Second}")));

    /// <summary>Each stage changes the rider: something better to wear, or a level at the latest after the one that follows.</summary>
    [Fact]
    public void There_is_always_a_next_goal() =>
        Assert.All(chapters.Stages.Zip(chapters.Stages.Skip(2)).Where(pair => pair.First.Body == pair.Second.Body),
            pair => Assert.True(pair.First.GivesBetterGear || pair.Second.Level > pair.First.Level, $"after stage {pair.First.Stage.Id}"));
}
