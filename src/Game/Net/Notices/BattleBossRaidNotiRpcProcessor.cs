/*
 * Turns the lobby's raid notices into events for those who gather a party. Apart from the
 * completed match, a notice goes straight to its event and leaves no trace, so one that comes
 * while nobody listens is lost. The completed match first stores its party in the cache, and adds
 * starting position and environment only if there is a listener and a connection to announce.
 * Missing user lists become empty ones, so listeners need no null check for them.
 */
namespace Game.Net;

using Notices = BattleBossRaidNotiRPC.Iface;

/// <summary>How a raid's party comes together: by matching, in a private room or as a team.</summary>
public sealed class BattleBossRaidNotiRpcProcessor : Notices
{
    public delegate void TeamChanged(long teamId, int raidId, List<vPrivateRaidUser> users, bool isAutoApprove);
    public delegate void Invited(int raidId, long teamId, vt_Player invitePlayer);
    /// <summary>
    /// The player may be missing here, unlike in Invited, so a listener has to check for null.
    /// </summary>
    public delegate void TeamAnswered(int raidId, long teamId, vt_Player? invitePlayer, int operation);

    /// <summary>The party stands in <see cref="c_Status.ListBossRoommUserInfo"/> by then.</summary>
    public event Action<GameRoomConnectionInfo>? OnBattleRaidCompleteNoti;
    /// <summary>Whether someone came or went, and who is in the private room now.</summary>
    public event Action<bool, List<vPrivateRaidUser>>? OnBattleBossRaidJoinUserNoti;
    /// <summary>When the wait for strangers ends.</summary>
    public event Action<long>? OnBattleRaidPrivateToPublicNoti;
    public event Action? NotifySomeoneApplyMyTeam;
    public event TeamChanged? NotifyMyTeamPlayerChange;
    /// <summary>Whether applicants get in without being asked about.</summary>
    public event Action<bool>? NotifyTeamConfigChange;
    public event Invited? NotifyInviteFriendJoinTeam;
    public event TeamAnswered? NotifyFromTeamMessage;
    public event Action<int>? NotifyTeamSendToPlayer;
    /// <summary>A player id and its state.</summary>
    public event Action<long, int>? NotifyTeamPlayerReadyStatus;
    public event Action<int>? NotifyTeamInfoChangeToPlayer;

    public void BattleBossRaidMatchComplete(
        List<MatchUserInfo>? matchUsers, GameRoomConnectionInfo? connectionInfo, int environmentId, int startPoint)
    {
        // Stored even if nobody listens or the connection info is missing. A null list clears the
        // party of an earlier match.
        Cache.Status.ListBossRoommUserInfo = matchUsers ?? [];
        if (OnBattleRaidCompleteNoti is null || connectionInfo is null) return;
        (Cache.Room.BattleStartPositionIndex, Cache.Status.environmentId) = (startPoint, environmentId);
        // Comes last, so that a listener already finds the starting position and environment in
        // the cache.
        OnBattleRaidCompleteNoti(connectionInfo);
    }

    public void BattleBossRaidJoinUser(bool isJoin, List<vPrivateRaidUser>? matchUsers) =>
        OnBattleBossRaidJoinUserNoti?.Invoke(isJoin, matchUsers ?? []);

    public void BattleBossRaidPrivateToPublic(long waitExpire) => OnBattleRaidPrivateToPublicNoti?.Invoke(waitExpire);

    /// <summary>
    /// Implemented for the interface alone, because the event has taken the same name in this
    /// class. It can therefore be called only through Notices, as can the methods below.
    /// </summary>
    void Notices.NotifyMyTeamPlayerChange(long teamId, int raidId, List<vPrivateRaidUser>? users, bool isAutoApprove) =>
        NotifyMyTeamPlayerChange?.Invoke(teamId, raidId, users ?? [], isAutoApprove);

    void Notices.NotifyInviteFriendJoinTeam(int raidId, long teamId, vt_Player? invitePlayer)
    {
        // An invitation without its sender is dropped, because Invited promises its listeners a
        // player.
        if (invitePlayer is not null) NotifyInviteFriendJoinTeam?.Invoke(raidId, teamId, invitePlayer);
    }

    void Notices.NotifyFromTeamMessage(int raidId, long teamId, vt_Player? invitePlayer, int operation) =>
        NotifyFromTeamMessage?.Invoke(raidId, teamId, invitePlayer, operation);

    void Notices.NotifySomeoneApplyMyTeam() => NotifySomeoneApplyMyTeam?.Invoke();
    void Notices.NotifyTeamConfigChange(bool isAutoApprove) => NotifyTeamConfigChange?.Invoke(isAutoApprove);
    void Notices.NotifyTeamSendToPlayer(int operation) => NotifyTeamSendToPlayer?.Invoke(operation);
    void Notices.NotifyTeamPlayerReadyStatus(long playerId, int readyFlag) => NotifyTeamPlayerReadyStatus?.Invoke(playerId, readyFlag);
    void Notices.NotifyTeamInfoChangeToPlayer(int teamInfo) => NotifyTeamInfoChangeToPlayer?.Invoke(teamInfo);
}
