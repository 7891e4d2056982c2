/*
 * Holds up to Team.Places riders for one raid, reached by a code made from the room's key. Making
 * a room lists it in the maker's world but seats nobody, so the maker too enters through Admit.
 */
namespace Game.Tests.Server;

/// <summary>A raid's room for those who know its code.</summary>
public sealed class PrivateRoom
{
    private readonly DateTime expiry = Clock.Utc.AddMinutes(10);

    public PrivateRoom(Member maker, int raidId)
    {
        (Maker, RaidId, Key) = (maker, raidId, maker.World.NextId());
        maker.World.PrivateRooms.Add(this);
    }

    public Member Maker { get; }
    public int RaidId { get; }
    public long Key { get; }
    public List<Member> Members { get; } = [];

    public string Code => $"{471_100 + Key}";
    public vPrivateBossRaid Invitation => new() { Code = Code, RaidId = RaidId, UtcExpire = expiry.ToBinary() };

    public vPrivateRaidRoom Admit(Member member)
    {
        Refusal.Require(Members.Count < Team.Places && !Members.Contains(member));
        // Told before the newcomer is added, so only the others hear of him; he learns who is
        // there from the answer, which includes himself.
        Tell(notices => notices.BattleBossRaidJoinUser(true, [Team.Picture(member)]));
        Members.Add(member);
        return new() { Key = Key, Code = Code, RaidId = RaidId, UtcExpire = expiry.ToBinary(), Users = Members.ConvertAll(Team.Picture) };
    }

    public bool Remove(Member member)
    {
        // Removed first, so the leaver gets no notice; a stranger changes nothing.
        if (Members.Remove(member)) Tell(notices => notices.BattleBossRaidJoinUser(false, [Team.Picture(member)]));
        return true;
    }

    public void Tell(Action<BattleBossRaidNotiRPC.Client> notice) =>
        Members.ForEach(member => notice(member.Notify<BattleBossRaidNotiRPC.Client>()));
}
