namespace Game.Tests.Server;

/// <summary>The arena's queue: any two who wait are matched. It sells no items.</summary>
public sealed class MatchService(Member caller) : WorldService(caller), PvPMatchRpc.Iface
{
    private Seat? Seat => World.Rooms.Where(room => !room.HasEnded).SelectMany(room => room.Seats)
        .FirstOrDefault(seat => seat.Member == Caller && !seat.HasLeft);

    /// <summary>Who asks again has given up the match that he had.</summary>
    public void PvPMatchRequest(List<int> consumableItems, string controlId)
    {
        Seat?.Leave();
        World.Seekers.RemoveAll(seeker => seeker.Member == Caller || seeker.Member.Line is { IsOpen: false });
        World.Seekers.Add(new(Caller, consumableItems ?? []));
        if (World.Seekers is not [var first, var second]) return;
        World.Seekers.Clear();
        DuelRoom.Announce(first, second);
    }

    /// <summary>The rider of a kept duel, as he is today, comes at once.</summary>
    public void PvPMatchPracticeRequest(long a_txid, int a_version, MatchUserInfo enemy)
    {
        Require(enemy?.player is not null);
        Seat?.Leave();
        var room = DuelRoom.Announce(new(Caller, []), new(World[enemy.player.PlayerId].Double(), []), EMatchingStyle.Practice);
        room.Seats[1].Ready();
        room.Playing = Server.Seat.Calmly;
    }

    /// <summary>Too late once an opponent is found.</summary>
    public bool PvPMatchRequestCancel()
    {
        World.Seekers.RemoveAll(seeker => seeker.Member == Caller);
        return Seat is null;
    }
}
