using System.Diagnostics;
using Game.Tests.Balance;
using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>A minute of fighting without a window, so with all of a frame's work but its picture.</summary>
public abstract class HeadlessFight(string name, string unit, double limit) : Measurement
{
    private const int Frames = 60 * 30;

    public override string Name => name;
    public override string Unit => unit;
    public override double Limit => limit;

    public override double Take()
    {
        using var tables = new ContentTables();
        var whole = Stopwatch.StartNew();
        using var fight = new LongFight();
        var frames = fight.Run();
        return Reading(whole.Elapsed, frames);
    }

    /// <param name="whole">With the loading.</param>
    protected abstract double Reading(TimeSpan whole, List<TimeSpan> frames);

    private sealed class LongFight : FightTest
    {
        public List<TimeSpan> Run()
        {
            SetOut(2);
            var full = Room.BattlePlayerStatusList!.ToDictionary(fighter => fighter.playerId, fighter => fighter.health);
            var frames = new List<TimeSpan>();
            while (frames.Count < Frames)
            {
                foreach (var fighter in Room.BattlePlayerStatusList!) fighter.health = full[fighter.playerId];
                Hand.Move();
                var start = Stopwatch.GetTimestamp();
                Host.Run();
                frames.Add(Stopwatch.GetElapsedTime(start));
            }
            Assert.True(ClientBattleController.CheckIsBattleState(), "the fight was over too soon");
            return frames;
        }
    }
}

public sealed class FightMinute() : HeadlessFight("battle of 60 game seconds, headless", "s", 6)
{
    protected override double Reading(TimeSpan whole, List<TimeSpan> frames) => whole.TotalSeconds;
}

public sealed class FightOwnShare() : HeadlessFight("the game's own share of a fight's frame (95 of 100)", "ms", 4)
{
    protected override double Reading(TimeSpan whole, List<TimeSpan> frames) => frames.Order().ElementAt(frames.Count * 95 / 100).TotalMilliseconds;
}
