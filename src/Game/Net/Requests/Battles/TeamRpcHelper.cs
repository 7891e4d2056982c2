using Thrift;

namespace Game.Net;

using static LobbyRequest;

/// <summary>Teams for a raid. What the others do in them is heard by <see cref="BattleBossRaidNotiRpcProcessor"/>.</summary>
public static class TeamRpcHelper
{
    private static BattleBossRaidRPC.Client Client => Rpc.I.BattleRaidRpc;

    public static void GetRaidRoomListRequest(int roomType, Action<List<vNewPrivateRaidRoom>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRaidRoomListRequest(roomType, end), callback);

    public static void ApplyEnterRoomRequest(long teamId, int raidId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.ApplyEnterRoomRequest(teamId, raidId, end), callback);

    public static void CreateRaidRoomRequest(int raidId, Action<vNewPrivateRaidRoom?, Exception?>? callback = null) =>
        Plain.Send(end => Client.CreateRaidRoomRequest(raidId, end), callback);

    public static void KickPlayerOutRaidRoomRequest(long teamId, long playerId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.KickPlayerOutRaidRoomRequest(teamId, playerId, end), callback);

    public static void ChangeRaidRoomMasterRequest(long teamId, long playerId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.ChangeRaidRoomMasterRequest(teamId, playerId, end), callback);

    public static void SetRaidRoomConfigRequest(bool isAutoApprove, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.SetRaidRoomConfigRequest(isAutoApprove, end), callback);

    public static void GetApplyEnterRoomPlayerList(Action<List<vPrivateRaidUser>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetApplyEnterRoomPlayerList(end), callback);

    /// <param name="operation">0 agrees, 1 refuses.</param>
    public static void ApprovePlayerEnterRoom(long playerId, int operation, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.ApprovePlayerEnterRoom(playerId, operation, end), callback);

    public static void ClearApplyPlayerList(Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.ClearApplyPlayerList(end), callback);

    public static void PlayerLeaveRaidRoom(Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.PlayerLeaveRaidRoom(end), callback);

    /// <param name="operation">0 agrees, 1 refuses.</param>
    public static void FriendReplyInviteJoinTeam(long teamId, int operation, Action<vNewPrivateRaidRoom?, Exception?>? callback = null) =>
        Plain.Send(end => Client.FriendReplyInviteJoinTeam(teamId, operation, end), callback);

    public static void InviteFriendJoinMyTeam(long teamId, long playerId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.InviteFriendJoinMyTeam(teamId, playerId, end), callback);

    /// <summary>A player without a team gets an empty one. Servers say so in this way, by refusing, or by leaving the answer out.</summary>
    public static void GetMyTeamInfoRequest(Action<vNewPrivateRaidRoom?, Exception?>? callback = null) =>
        Plain.Send<vNewPrivateRaidRoom>(end => Client.GetMyTeamInfoRequest((team, failure) =>
        {
            var isTeamless = failure is Orin2Exception { ErrorCode: ContentsErrorCode.TeamNotExist }
                or TApplicationException { Type: TApplicationException.ExceptionType.MissingResult };
            end(isTeamless ? new() : team, isTeamless ? null : failure);
        }), callback);

    public static void RaidMatchTeamStartRequest(int playerNum, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.RaidMatchTeamStartRequest(playerNum, end), callback);

    public static void RaidMatchChangePlayerState(int readyFlag, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.RaidMatchChangePlayerState(readyFlag, end), callback);

    public static void GetPlayerTeamId(Action<long, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetPlayerTeamId(end), callback);

    public static void PlayerLeaveTeamByTeamId(long teamid, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.PlayerLeaveTeamByTeamId(teamid, end), callback);
}
