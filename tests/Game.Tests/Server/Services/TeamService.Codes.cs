/*
 * Lets riders meet in a private room by its code and sends them into the raid together. Entering
 * goes by the code, while leaving and starting go by the room's key, and Private refuses when no
 * room fits. The start tells the room when its wait ends, and a full room does not wait that long.
 */
namespace Game.Tests.Server;

/// <summary>Rooms that a code opens. No strangers come: only a full one rides out.</summary>
public sealed partial class TeamService
{
    private const int SecondsForStrangers = 15;

    public vPrivateBossRaid BattleBossRaidCreatePrivateKey(int raidId) => new PrivateRoom(Caller, raidId).Invitation;

    /// <summary>A code that is not known has run out long ago.</summary>
    public vPrivateBossRaid BattleBossRaidQueryPrivateCode(bool isOwner, string code) =>
        World.PrivateRooms.FindLast(room => isOwner ? room.Maker == Caller : room.Code == code)?.Invitation ?? new() { Code = "" };

    public vPrivateRaidRoom BattleBossRaidEnterPrivateRequest(string code, List<int> consumableItems) =>
        Private(room => room.Code == code).Admit(Caller);

    public bool BattleBossRaidCancelPrivateRequest(string code, long roomkey) => BattleBossRaidWaitExpire(roomkey);

    public bool BattleBossRaidWaitExpire(long roomkey) => Private(room => room.Key == roomkey).Remove(Caller);

    public long BattleBossRaidPrivateStart(string code, long roomkey)
    {
        var (room, end) = (Private(room => room.Key == roomkey), Clock.Utc.AddSeconds(SecondsForStrangers).ToBinary());
        room.Tell(notices => notices.BattleBossRaidPrivateToPublic(end));
        // The room is read when the timer fires, 3 seconds on and well before the 15 that were
        // announced. A room with free places gets no timer.
        if (room.Members.Count == Team.Places) Caller.Scheduler.AddSchedule(SecondsWhenFull, () => RideOut(room.RaidId, room.Members));
        return end;
    }

    private PrivateRoom Private(Predicate<PrivateRoom> which) =>
        World.PrivateRooms.Find(which) ?? throw Refuse(ContentsErrorCode.CantFindBattleRoom);
}
