using System.Diagnostics;

namespace Game.Tests.Battle;

/// <summary>What one shot between two riders in full gear costs, cast included.</summary>
public static class ShotBench
{
    private const int Battles = 50;
    private const int ShotsInABattle = 200;

    public static (double Microseconds, double Bytes) Measure()
    {
        for (var i = 0; i < Battles; i++) Fight();
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (var i = 0; i < Battles; i++)
        {
            var (spent, made) = Fight();
            time += spent;
            bytes += made;
        }
        const double Shots = Battles * ShotsInABattle;
        return (time.TotalMicroseconds / Shots, bytes / Shots);
    }

    private static (TimeSpan, long) Fight()
    {
        var fight = new GearedFight();
        var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < ShotsInABattle; i++)
        {
            var (source, target) = i % 2 == 0 ? (1, 2) : (2, 1);
            var time = Duel.Start.AddSeconds(i);
            // The dead have no options and get no buffs: a shot at them is cheap.
            var status = fight.Room.GetPlayer(target)!.Status!;
            (status.health, status.shield, status.isDead) = (3000, 300, false);
            fight.Rules.CastSkill(SkillIds.Fire, source, target, time);
            fight.Rules.FireSkill(SkillIds.Fire, source, target, time.AddMilliseconds(900), 0, HitPoint.Head, out _, out _);
        }
        return (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
