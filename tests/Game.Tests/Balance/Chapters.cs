using System.Text;

namespace Game.Tests.Balance;

/// <summary>
/// The chapters as an average player meets them, by the rows of content/tables. Writes what it finds to artifacts/balance.txt:
/// tune the rows by that.
/// </summary>
public sealed class Chapters : IDisposable
{
    private const string Columns = "{0,5} {1,-16} {2,5}  | {3,5}  {4,6} {5,7} {6,7} | {7,5}  {8,6} {9,7} {10,7}  {11}\n";

    /// <summary>For each weapon; with half as many a star's share is often 8 of 100 off.</summary>
    private const int StarFights = 40;

    private static readonly ItemSubCategory[] Arms =
    [
        ItemSubCategory.ShortBow, ItemSubCategory.CompositeBow, ItemSubCategory.LongBow, ItemSubCategory.Crossbow,
        ItemSubCategory.RepeatCrossbow, ItemSubCategory.HandCrossbow,
    ];

    private readonly ContentTables tables = new();
    private readonly StringBuilder report = new();

    public Chapters()
    {
        var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
        {
            report.AppendLine(body == BodyType.Normal ? "A man" : "\nA woman")
                .AppendFormat(Columns, "", "", "", "with", "the", "first", "gear", "with", "what", "was", "found", "")
                .AppendFormat(Columns,
                    "stage", "opponent", "level", "wins", "time", "to win", "to lose", "wins", "time", "to win", "to lose", "stars");
            var (bare, geared, armed) =
                (new Archer(body, content.Beginner), new Archer(body, content.Beginner), new Archer(body, content.Beginner));
            foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0))
            {
                // Scripts draw their luck from the world: with what is left of it, one changed blow would move all later stages.
                host.Dispose();
                host = new(seed: stage.Id);
                geared.Strengthen(stage.ChapterId);
                var isBoss = stage.StageMonsterType > 0;
                var (level, without, with) = (bare.Level,
                    new Tally(seed => new StageFight(host, bare, stage, seed)),
                    new Tally(seed => new StageFight(host, geared, stage, seed), isBoss ? 200 : 40));
                var stars = StarsOf(armed, stage);
                report.AppendFormat(Columns,
                    [
                        stage.Id, l_Monster.Find(stage.MonsterId)!.Name, level, .. without.Cells, .. with.Cells,
                        string.Join(' ', stars.Select(share => share is null ? "   -" : $"{share,3:0}%")),
                    ]);
                if (isBoss)
                    Bosses.Add(new(stage, with, new(seed => new StageFight(host, geared, stage, seed) { IsIdle = true })));
                bare.Earn(stage, false);
                armed.Earn(stage);
                Stages.Add(new(body, stage, level, without, with, stars, geared.Earn(stage)));
            }
        }

        // Some stars hang on the weapon: whoever lacks them takes another one. So all kinds of his rank count, on horses and on wolves.
        double?[] StarsOf(Archer archer, l_Stage stage)
        {
            var tallies = Arms.Select((kind, i) =>
            {
                archer.Exchange(EquipSlotType.Weapon, kind);
                archer.Exchange(EquipSlotType.Vehicle, i % 2 == 0 ? ItemSubCategory.Horse : ItemSubCategory.Wolf);
                archer.Strengthen(stage.ChapterId);
                // Fights of one seed go alike with all weapons and in all stages: with seeds in common, one lucky hand would move all stars.
                var from = (uint)((Stages.Count * Arms.Length + i) * StarFights);
                return new Tally(seed => new StageFight(host, archer, stage, from + seed), StarFights);
            }).ToList();
            return [.. stage.Goals().Select(goal => tallies.Average(tally => (double?)tally.Share(goal)))];
        }

        // Luck of their own, too: the last stage's blows would move them.
        host.Dispose();
        host = new();
        report.AppendLine("\nThe weapons of the first rank against stage 5");
        foreach (var weapon in l_Weapon.List.Where(weapon => weapon.Rank == 1))
        {
            var archer = new Archer(BodyType.Normal, content.Beginner);
            archer.Wear(l_Item.Find(weapon.Id)!);
            var tally = Weapons[weapon.SubCategory] = new(seed => new StageFight(host, archer, l_Stage.Find(5)!, seed));
            report.AppendFormat(Columns, ["", weapon.SubCategory, "", .. tally.Cells, "", "", "", "", ""]);
        }
        host.Dispose();
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance.txt"), report.ToString());
    }

    internal List<Met> Stages { get; } = [];

    internal List<Boss> Bosses { get; } = [];

    /// <summary>The first weapon of each kind against one stage.</summary>
    internal Dictionary<ItemSubCategory, Tally> Weapons { get; } = [];

    public void Dispose() => tables.Dispose();

    /// <summary>A stage met with the starting set, and with the rewards of the stages before it.</summary>
    /// <param name="Stars">In how many of 100 fights each is won, where the rows decide it.</param>
    internal sealed record Met(
        BodyType Body, l_Stage Stage, int Level, Tally Bare, Tally Geared, double?[] Stars, bool GivesBetterGear);

    /// <summary>A boss met with the rewards of the stages before it, by a rider who fights and by one who hits nothing.</summary>
    internal sealed record Boss(l_Stage Stage, Tally Fought, Tally Idle);

    /// <summary>Many fights of one kind, on average.</summary>
    internal sealed class Tally
    {
        private readonly List<Fight> won;

        public Tally(Func<uint, Fight> begin, int count = 40)
        {
            var fights = All = Enumerable.Range(1, count).Select(seed => begin((uint)seed)).ToList();
            won = fights.FindAll(fight => fight.Play());
            Wins = won.Count * 100 / count;
            Seconds = fights.Average(fight => fight.Seconds);
            HitsToWin = won.Select(fight => (double)fight.Hits).DefaultIfEmpty().Average();
            HitsToLose = fights[0].FullStrength
                / ((double)fights.Sum(fight => fight.DamageTaken) / Math.Max(1, fights.Sum(fight => fight.Blows)));
        }

        public List<Fight> All { get; }
        public int Wins { get; }
        public double Seconds { get; }
        public double HitsToWin { get; }
        public double HitsToLose { get; }

        /// <summary>In how many of 100 fights a star is won, where the rows decide it.</summary>
        public int? Share(StarGoal goal) =>
            won.Exists(fight => fight.Meets(goal) is null)
                ? null
                : won.Count(fight => fight.Meets(goal) == true) * 100 / All.Count;

        /// <summary>For the report: wins, time, arrows that strike before the monster falls, blows before the archer would.</summary>
        public object[] Cells => [$"{Wins}%", $"{Seconds:0} s", $"{HitsToWin:0}", $"{HitsToLose:0}"];
    }
}
