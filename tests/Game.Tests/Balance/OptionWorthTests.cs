using System.Text;
using Game.Tests.Balance.Year;

namespace Game.Tests.Balance;

/// <summary>
/// What a special option, an outfit and a skill arrow are worth to an average player; options.txt, outfits.txt and arrows.txt in artifacts
/// have the figures. They measure, and promise nothing: WORTH=1 ./test OptionWorth.
/// </summary>
public sealed class OptionWorthTests : GameTest, IClassFixture<ContentTables>
{
    private static readonly int[] provisions = [SkillIds.Dumpling, SkillIds.RiceBall, SkillIds.Spur, SkillIds.Clone];
    private static readonly int[][] bags =
    [
        [], [SkillIds.Dumpling], [SkillIds.RiceBall], [SkillIds.Spur], [SkillIds.Clone], [SkillIds.Dumpling, SkillIds.RiceBall],
        [SkillIds.Spur, SkillIds.Clone],
    ];
    private static readonly StatOption[] arrows =
    [
        StatOption.SkillUseCountFire, StatOption.SkillUseCountIce, StatOption.SkillUseCountLightning, StatOption.SkillUseCountPoison,
        StatOption.FireArrow, StatOption.TakeDamageVal,
    ];

    private readonly OfflineContent content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
    private readonly StringBuilder report = new();
    private List<OfflineCharacter>? come;

    private static bool IsAsked => Environment.GetEnvironmentVariable("WORTH") is not null;
    private static int Duels => Asked("DUELS", 1000)[0];
    private static int Hunts => Asked("HUNTS", 100)[0];

    /// <summary>To who wears nothing else of the kind: wins, then how much faster he wins and how much slower he falls.</summary>
    [Fact]
    public void Options()
    {
        if (!IsAsked) return;
        var (only, level, stages) = (Asked("OPTIONS"), Asked("LEVEL", 1)[0], Asked("STAGES", 45, 49, 50, 79));
        foreach (var weapon in Asked("WEAPONS", 21022))
        {
            var (archer, late) = (Rider(45, (4, 124)), Rider(79, (5, 148)));
            archer.Wear(l_Item.Find(weapon)!, 124);
            foreach (var bag in bags)
            {
                (archer.Bag, archer.Each, late.Bag, late.Each) = (bag, 3, bag, 3);
                var options = l_SpecialOption.List.FindAll(row =>
                    row.Level == level && (only.Length == 0 || only.Contains(row.Category)) && NeedOf(row).SequenceEqual(bag));
                if (options.Count == 0) continue;
                var plain = Worth(0);
                Write("options.txt", $"weapon {weapon}, with {string.Join('+', bag)}; without an option: {string.Join(" | ", plain)}");
                foreach (var option in options)
                    Write("options.txt", $"{option.Category,3} {option.Name,-17} "
                        + string.Join(" | ", Worth(option.Id).Zip(plain, (one, other) => one.Over(other))));
            }

            List<Rates> Worth(int option)
            {
                archer.Carry(option);
                late.Carry(option);
                return [Fought(archer, 6), .. stages.Select(id => Hunted(id > 60 ? late : archer, id))];
            }
        }
    }

    /// <summary>Whole, Legendary and with all their options; the last cell of a line is a giant.</summary>
    [Fact]
    public void Outfits()
    {
        if (!IsAsked) return;
        var food = Asked("FOOD", [.. bags.SelectMany(bag => bag)]);
        foreach (var bag in bags.Where(bag => bag.All(food.Contains)))
        {
            Write("outfits.txt", $"with {string.Join('+', bag)}");
            foreach (var set in l_SetItem.List)
            {
                var archer = Rider(70, (5, 124));
                (archer.Bag, archer.Each, archer.IsHungry) = (bag, 9, true);
                foreach (var row in l_Item.List.Where(row => row.SetItemId == set.Id && row.Rank == 5)) archer.WearFound(row, 124);
                archer.WearFound(l_Item.Find(21023)!, 124);
                var hunts = new[] { 75, 79, 80 }.Select(id => Hunted(archer, id));
                Write("outfits.txt", $"{set.Id} {Fought(archer, 7, 15)} | {string.Join(" | ", hunts)}");
            }
        }
    }

    /// <summary>Learned once, to the end, and with all that strengthens them: in the last four arenas, and on the road.</summary>
    [Fact]
    public void Arrows()
    {
        if (!IsAsked) return;
        foreach (var (level, isWhole) in new[] { (1, false), (5, false), (5, true) })
            foreach (var arrow in arrows.Prepend(StatOption.None))
            {
                var skill = l_StatOptionGroup.List.Find(node => node.StatType == (int)arrow)?.SkillId;
                var learned = l_StatOptionGroup.List.Where(node => node.StatType == (int)arrow || (isWhole && node.SkillId == skill))
                    .ToDictionary(node => (StatOption)node.StatType, _ => level);
                var duels = Enumerable.Range(4, 4).Select(arena => Fought(Newcomer(arena, learned), arena));
                var hunts = new[] { 25, 45, 50, 65 }.Select(id => Hunted(Rider(id, (id / 20 + 2, 124), learned), id));
                Write("arrows.txt", $"{level}{(isWhole ? "+" : " ")} {arrow,-22} {string.Join(" | ", duels.Concat(hunts))}");
            }
    }

    private static int[] Asked(string name, params int[] usual) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } asked ? [.. asked.Split(' ').Select(int.Parse)] : usual;

    /// <summary>What he has to take along for it.</summary>
    private static IEnumerable<int> NeedOf(l_SpecialOption option) => provisions.Where(option.IsFor).Take(1);

    /// <summary>Who has come as far as this stage.</summary>
    private Archer Rider(int stageId, (int Rank, int Percent) gear, Dictionary<StatOption, int>? learned = null)
    {
        learned ??= new() { [StatOption.SkillUseCountFire] = 4, [StatOption.SkillUseCountIce] = 4 };
        var archer = new Archer(BodyType.Normal, new() { Worn = content.Beginner.Worn, Skills = learned });
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0 && stage.Id < stageId)) archer.Earn(stage, false);
        archer.Grow(0, gear);
        return archer;
    }

    /// <summary>Who has come to this arena as most do, but for the arrows that he has learned.</summary>
    private Archer Newcomer(int arena, Dictionary<StatOption, int> learned)
    {
        come ??= Regular.Climb(Host, BodyType.Normal, 1);
        var rider = come[arena - 1];
        rider.Skills.Clear();
        rider.Skills.AddRange(
            OfflineOutfitter.Make(Archer.Id, Archer.Id, "", BodyType.Normal, content.Beginner with { Skills = learned }, static () => 1).Skills);
        var archer = new Archer(rider);
        archer.Learn();
        return archer;
    }

    private Rates Fought(Archer archer, int arena, int stars = 0)
    {
        var riders = content.Opponents.FindAll(rider => rider.Arena == arena && rider.Stars <= stars)[^MatchAnswers.Turns..];
        return Rates.Of(seed => new Duel(Host, archer, riders[(int)seed % riders.Count], seed) { SeeksWeakPoint = true }, Duels);
    }

    private Rates Hunted(Archer archer, int stageId) =>
        Rates.Of(seed => new StageFight(Host, archer, l_Stage.Find(stageId)!, seed), Hunts);

    /// <summary>It takes long, so each line can be read at once.</summary>
    private void Write(string file, string line) =>
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, file), $"{report.AppendLine(line)}");

    private sealed record Rates(double Wins, double Kill, double Live, double Seconds, double Left)
    {
        public static Rates Of(Func<uint, Fight> begin, int count)
        {
            if (count == 0) return new(0, 1, 1, 1, 1);
            var fights = Enumerable.Range(1, count).Select(seed => begin((uint)seed)).ToList();
            var wins = fights.Count(fight => fight.Play());
            var seconds = fights.Sum(fight => fight.Seconds);
            return new(wins * 100.0 / count, fights.Sum(fight => fight.Dealt) / seconds, fights.Sum(fight => fight.Lost) / seconds,
                seconds / count, fights.Average(fight => fight.HealthLeft));
        }

        public string Over(Rates other) =>
            $"{Wins - other.Wins,5:+0;-0} {100 * (Kill / other.Kill - 1),5:+0.0;-0.0}% {100 * (other.Live / Live - 1),5:+0.0;-0.0}%";

        public override string ToString() => $"{Wins,3:0}% {Seconds,5:0.0} s {Left,3:0}%";
    }
}
