using System.Text;

namespace Game.Tests.Balance;

/// <summary>What each special option is worth to who wears nothing else of the kind; artifacts/options.txt has the figures.</summary>
public sealed class OptionWorthTests
{
    /// <summary>They measure, and promise nothing: WORTH=1 ./test OptionWorth.</summary>
    private static bool IsAsked => Environment.GetEnvironmentVariable("WORTH") is not null;

    [Fact]
    public void Measure()
    {
        if (!IsAsked) return;
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var only = Environment.GetEnvironmentVariable("OPTIONS")?.Split(' ').Select(int.Parse).ToList();
        var duels = int.Parse(Environment.GetEnvironmentVariable("DUELS") ?? "1000");
        var hunts = int.Parse(Environment.GetEnvironmentVariable("HUNTS") ?? "100");
        var level = int.Parse(Environment.GetEnvironmentVariable("LEVEL") ?? "1");
        var report = new StringBuilder();
        var outfit = new OfflineContent.Outfit
        {
            Worn = content.Beginner.Worn, Skills = new() { [StatOption.SkillUseCountFire] = 4, [StatOption.SkillUseCountIce] = 4 },
        };
        var riders = content.Opponents.FindAll(rider => rider.Arena == 6);
        int[] stages = [.. (Environment.GetEnvironmentVariable("STAGES") ?? "45 49 50 79").Split(' ').Select(int.Parse)];
        foreach (var weapon in (Environment.GetEnvironmentVariable("WEAPONS") ?? "21022").Split(' ').Select(int.Parse))
        {
            var archer = new Archer(BodyType.Normal, outfit);
            foreach (var stage in l_Stage.List.Where(stage => stage is { ChapterId: > 0, Id: < 45 })) archer.Earn(stage, false);
            archer.Grow(0, (4, 124));
            archer.Wear(l_Item.Find(weapon)!, 124);
            var late = new Archer(BodyType.Normal, outfit);
            foreach (var stage in l_Stage.List.Where(stage => stage is { ChapterId: > 0, Id: < 79 })) late.Earn(stage, false);
            late.Grow(0, (5, 148));
            report.AppendLine($"weapon {weapon}, level {archer.Level}, {late.Level}");
            foreach (var provision in new[] { 0, 20007, 20008, 20009, 20010 })
            {
                archer.Provision = late.Provision = provision;
                archer.Provisions = late.Provisions = 3;
                var options = l_SpecialOption.List.FindAll(row =>
                    row.Level == level && (only is null || only.Contains(row.Category)) && NeedOf(row) == provision);
                if (options.Count == 0) continue;
                var plain = Worth(0, duels, hunts);
                report.AppendLine($"provision {provision}, without: duel {plain[0]}; {string.Join("; ", plain.Skip(1))}");
                foreach (var option in options)
                {
                    var with = Worth(option.Id, duels, hunts);
                    var gains = string.Join(" | ", with.Zip(plain, (one, other) => one.Over(other)));
                    report.AppendLine($"{option.Category,3} {option.Name,-17} {gains}");
                    File.WriteAllText(Path.Combine(ContentTables.Artifacts, "options.txt"), $"{report}");
                }
            }

            List<Rates> Worth(int option, int duels, int hunts)
            {
                archer.Carry(option);
                late.Carry(option);
                return
                [
                    Rates.Of(seed => new Duel(host, archer, riders[(int)seed % riders.Count], seed) { SeeksWeakPoint = true }, duels),
                    .. stages.Select(id => Rates.Of(seed => new StageFight(host, id > 60 ? late : archer, l_Stage.Find(id)!, seed), hunts)),
                ];
            }
        }
    }

    [Fact]
    public void Outfits()
    {
        if (!IsAsked) return;
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var duels = int.Parse(Environment.GetEnvironmentVariable("DUELS") ?? "1000");
        var hunts = int.Parse(Environment.GetEnvironmentVariable("HUNTS") ?? "100");
        var gear = int.Parse(Environment.GetEnvironmentVariable("GEAR") ?? "124");
        var riders = content.Opponents.FindAll(rider => rider.Arena == 7)[5..10];
        var outfit = new OfflineContent.Outfit
        {
            Worn = content.Beginner.Worn, Skills = new() { [StatOption.SkillUseCountFire] = 4, [StatOption.SkillUseCountIce] = 4 },
        };
        var report = new StringBuilder();
        foreach (var provision in (Environment.GetEnvironmentVariable("FOOD") ?? "0 20007 20008 20009 20010").Split(' ').Select(int.Parse))
        {
            report.AppendLine($"provision {provision}");
            foreach (var set in l_SetItem.List)
            {
                var archer = new Archer(BodyType.Normal, outfit) { Provision = provision, Provisions = 9, IsHungry = true };
                foreach (var stage in l_Stage.List.Where(stage => stage is { ChapterId: > 0, Id: < 70 })) archer.Earn(stage, false);
                archer.Grow(0, (5, gear));
                foreach (var row in l_Item.List.Where(row => row.SetItemId == set.Id && row.Rank == 5)) archer.WearFound(row, gear);
                archer.WearFound(l_Item.Find(21023)!, gear);
                List<Rates> rates =
                [
                    Rates.Of(seed => new Duel(host, archer, riders[(int)seed % riders.Count], seed) { SeeksWeakPoint = true }, duels),
                    .. new[] { 75, 79, 80 }.Select(id =>
                        Rates.Of(seed => new StageFight(host, archer, l_Stage.Find(id)!, seed), hunts)),
                ];
                report.AppendLine($"{set.Id} {string.Join(" | ", rates)}");
                File.WriteAllText(Path.Combine(ContentTables.Artifacts, "outfits.txt"), $"{report}");
            }
        }
    }

    private static int NeedOf(l_SpecialOption option) =>
        l_SpecialOptionEffect.Find(option.EffectID1)!.Function is "ManduBonus" ? 20007 :
        l_SpecialOptionCondition.Find(option.ConditionID)!.Conditionfunction switch
        {
            "ManduUse" => 20007, "BabUse" => 20008, "SpurUse" => 20009, "ShadowUse" or "ShadowBehit" => 20010, _ => 0,
        };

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
