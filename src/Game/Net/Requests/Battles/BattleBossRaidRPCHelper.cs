namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>The ways into a boss raid: matched with strangers, or in a room that a code opens.</summary>
public static class BattleBossRaidRPCHelper
{
    private static BattleBossRaidRPC.Client Client => Rpc.I.BattleRaidRpc;

    public static void BattleBossRaidEnter(Action<vEnterBossRaidEx?, Exception?>? callback = null) =>
        Plain.PopupInstead().Repeatable(RAID_ENTER).Send(end => Client.BattleBossRaidEnterEx(end), callback, raids =>
        {
            raids.Monsters ??= Cache.Me.EnterBossRaid?.Monsters ?? [];
            (Cache.Me.EnterBossRaid, Cache.Me.EnterBossRaidTime) = (raids, Clock.Local);
        });

    public static void BattleBossRaidMatchRequest(int raidID, List<int> useList, Action<Exception?>? callback = null) =>
        Plain.Repeatable(RAID_REQUEST).Send(end => Client.BattleBossRaidMatchRequest(raidID, useList, end), callback);

    public static void BattleBossRaidMatchRequestCancel(Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.BattleBossRaidMatchRequestCancel(end), callback);

    /// <summary>The player's own code.</summary>
    public static void QueryPrivateOwner(Action<vPrivateBossRaid?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidQueryPrivateCode(true, "", end), callback);

    public static void QueryPrivateCode(string code, Action<vPrivateBossRaid?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidQueryPrivateCode(false, code, end), callback);

    public static void CreatePrivateKey(int raidId, Action<vPrivateBossRaid?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidCreatePrivateKey(raidId, end), callback);

    public static void EnterPrivateRequest(string code, List<int> consumableItems,
        Action<vPrivateRaidRoom?, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidEnterPrivateRequest(code, consumableItems, end), callback);

    public static void StartPrivateRequest(string code, long roomkey, Action<long, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidPrivateStart(code, roomkey, end), callback);

    public static void CancelPrivateRequest(string code, long roomKey, Action<bool, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidCancelPrivateRequest(code, roomKey, end), callback);

    /// <summary>For a private room that the server has opened to all.</summary>
    public static void CancelPublicRequest(long roomKey, Action<bool, Exception?>? callback = null) =>
        WithView.Send(end => Client.BattleBossRaidWaitExpire(roomKey, end), callback);
}
