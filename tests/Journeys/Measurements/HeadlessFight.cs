using System.Diagnostics;
using Game.Tests.Balance;
using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>A minute of fighting without a window, so with all of a frame's work but its picture.</summary>
public abstract class HeadlessFight(string name, string unit, double limit, int raid = 0) : Measurement(name, unit, limit)
{
    private const int Frames = 60 * 30;

    public override double Take()
    {
        using var tables = new ContentTables();
        var whole = Stopwatch.StartNew();
        using var fight = new LongFight();
        var frames = fight.Run(raid);
        return Reading(whole.Elapsed, frames);
    }

    /// <param name="whole">With the loading.</param>
    protected abstract double Reading(TimeSpan whole, List<TimeSpan> frames);

    private sealed class LongFight : FightTest
    {
        public List<TimeSpan> Run(int raid)
        {
            if (raid == 0) PressStart(2);
            else RaidStart.Begin(raid);
            AwaitFight();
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

public sealed class FightMinute() : HeadlessFight("battle of 60 game seconds, headless", "s", 3)
{
    protected override double Reading(TimeSpan whole, List<TimeSpan> frames) => whole.TotalSeconds;
}

public sealed class FightOwnShare() : OwnShare("fight");

public sealed class RaidOwnShare() : OwnShare("raid", raid: 1);

public abstract class OwnShare(string battle, int raid = 0)
    : HeadlessFight($"the game's own share of a {battle}'s frame (95 of 100)", "ms", 4, raid)
{
    protected override double Reading(TimeSpan whole, List<TimeSpan> frames) =>
        frames.Order().ElementAt(frames.Count * 95 / 100).TotalMilliseconds;
}
