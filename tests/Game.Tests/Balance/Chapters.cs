using System.Text;

namespace Game.Tests.Balance;

/// <summary>
/// The chapters as an average player meets them, by the rows of content/tables. Writes what it finds to artifacts/balance.txt:
/// tune the rows by that.
/// </summary>
public sealed class Chapters : IDisposable
{
    private const string Columns = "{0,5} {1,-16} {2,5}  | {3,5}  {4,6} {5,7} {6,7} | {7,5}  {8,6} {9,7} {10,7}  {11}\n";

    private readonly ContentTables tables = new();
    private readonly StringBuilder report = new();

    public Chapters()
    {
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
        {
            report.AppendLine(body == BodyType.Normal ? "A man" : "\nA woman")
                .AppendFormat(Columns, "", "", "", "with", "the", "first", "gear", "with", "what", "was", "found", "")
                .AppendFormat(Columns,
                    "stage", "opponent", "level", "wins", "time", "to win", "to lose", "wins", "time", "to win", "to lose", "stars");
            var (bare, geared) = (new Archer(body, content.Beginner), new Archer(body, content.Beginner));
            foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0))
            {
                geared.Strengthen(stage.ChapterId);
                var isBoss = stage.StageMonsterType > 0;
                // Some stars of bosses come with one fight in four: only many fights tell that from one in eight.
                var (level, without, with) = (bare.Level,
                    new Tally(seed => new StageFight(host, bare, stage, seed)),
                    new Tally(seed => new StageFight(host, geared, stage, seed), isBoss ? 200 : 40));
                var stars = string.Join(' ', stage.Goals().Select(goal => with.Share(goal) is { } share ? $"{share,3}%" : "   -"));
                report.AppendFormat(Columns,
                    [stage.Id, l_Monster.Find(stage.MonsterId)!.Name, level, .. without.Cells, .. with.Cells, stars]);
                if (isBoss)
                    Bosses.Add(new(stage, with, new(seed => new StageFight(host, geared, stage, seed) { IsIdle = true })));
                bare.Earn(stage, false);
                Stages.Add(new(body, stage, level, without, with, geared.Earn(stage)));
            }
        }

        report.AppendLine("\nThe weapons of the first rank against stage 5");
        foreach (var weapon in l_Weapon.List.Where(weapon => weapon.Rank == 1))
        {
            var archer = new Archer(BodyType.Normal, content.Beginner);
            archer.Wear(l_Item.Find(weapon.Id)!);
            var tally = Weapons[weapon.SubCategory] = new(seed => new StageFight(host, archer, l_Stage.Find(5)!, seed));
            report.AppendFormat(Columns, ["", weapon.SubCategory, "", .. tally.Cells, "", "", "", "", ""]);
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance.txt"), report.ToString());
    }

    internal List<Met> Stages { get; } = [];

    internal List<Boss> Bosses { get; } = [];

    /// <summary>The first weapon of each kind against one stage.</summary>
    internal Dictionary<ItemSubCategory, Tally> Weapons { get; } = [];

    public void Dispose() => tables.Dispose();

    /// <summary>A stage met with the starting set, and with the rewards of the stages before it.</summary>
    internal sealed record Met(BodyType Body, l_Stage Stage, int Level, Tally Bare, Tally Geared, bool GivesBetterGear);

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
