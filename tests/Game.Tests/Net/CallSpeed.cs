using System.Diagnostics;
using Thrift.Processor;

namespace Game.Tests.Net;

/// <summary>What <c>./test bench</c> measures of the calls.</summary>
public static class CallSpeed
{
    private sealed class Mailbox : MailRpc.Iface
    {
        public vt_Player CheckUser(string nickName) => new() { PlayerName = nickName };
    }

    /// <summary>Microseconds to write, route, answer and read a call whose answer is a character.</summary>
    public static double Call()
    {
        var server = new TMultiplexedProcessor();
        server.RegisterProcessor("MailRpc", new MailRpc.Processor(new Mailbox()));
        var client = new MailRpc.Client(TestLine.To(server).For("MailRpc"));
        return Best(() => client.CheckUser("Robin", (_, _) => { }));
    }

    /// <summary>Microseconds to write and route a shot, the largest message that a battle sends often.</summary>
    public static double Shot()
    {
        var server = new TMultiplexedProcessor();
        server.RegisterProcessor("BattleNotiRpc",
            new BattleNotiRpc.Processor((BattleNotiRpc.Iface)SilentHandler.For(BattleNotiRpc.Service)));
        var client = new BattleNotiRpc.Client(TestLine.To(server).For("BattleNotiRpc"));
        var (status, fired, skill) = (new c_BattlePlayerStatus(), new c_BattleFiredSkill(), new c_BattlePlayerSkill());
        return Best(() =>
            client.OnFireSkillNonParts(1, 2, 3, DateTime.UnixEpoch, 0, HitPoint.Head, 4, HitType.Hit, status, fired, false, skill, false));
    }

    internal static double Best(Action action)
    {
        const int times = 2_000;
        var best = double.MaxValue;
        for (var round = 0; round < 20; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < times; i++) action();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / times);
        }

        return best;
    }
}
