/*
 * Sorts the services into fixed lists by who answers or sends them, and picks those that a battle
 * of a given mode needs. The lists only name services: a client exists once Rpc.Create has built
 * it. Rpc.Create also looks a service up in Recorded to decide whether the recorder or the
 * replayer is attached to its client. Battle returns neither rooms nor missions, and throws for a
 * mode that has no arm of its own.
 */
namespace Game.Net;

/// <summary>Which server offers which services.</summary>
internal static class RpcServices
{
    /// <summary>
    /// Requests that the client makes and the lobby answers; what the lobby sends unasked stands in
    /// LobbyNotices.
    /// </summary>
    public static readonly CallService[] Lobby =
    [
        AuthRPC.Service, CharacterRpc.Service, FriendRpc.Service, InventoryRpc.Service, MailRpc.Service, SkillStatRpc.Service,
        ShopRpc.Service, GuildRpc.Service, PvERoomRpc.Service, PvPMatchRpc.Service, ChatRpc.Service, AchievementRpc.Service,
        EventAchievementRpc.Service, ItemRpc.Service, BattlePVESingleRPC.Service, BattleBossRaidRPC.Service, QuestRpc.Service,
        AttendanceRpc.Service, ArenaRPC.Service, SocialRpc.Service, IapRpc.Service, GmRpc.Service, CheatRpc.Service,
        FriendlyMatchRpc.Service, ThiefRpc.Service, SurvivalLobbyRpc.Service, PassBattleRpc.Service, PatrolHuntRpc.Service,
        RechargeActivityRpc.Service, BroadcastRpc.Service,
    ];

    /// <summary>What the lobby tells by itself; in the program only its own server has clients of these.</summary>
    public static readonly CallService[] LobbyNotices =
    [
        SurvivalNotiRPC.Service, PvERoomNotiRpc.Service, PvPMatchNotiRpc.Service, ChatNotiRpc.Service, BattleBossRaidNotiRPC.Service,
        FriendlyMatchNotiRpc.Service, EventAchievementNoti.Service, PassBattleNotiRpc.Service, PatrolHuntNotiRpc.Service,
        RechargeActivityNotiRpc.Service, AuthNotiRPC.Service,
    ];

    /// <summary>
    /// Sent by a battle unasked. Rpc.CreateNotificationHandler makes no handlers for these, only
    /// for notices of the lobby.
    /// </summary>
    public static readonly CallService[] BattleNotices =
    [
        AINotiRpc.Service, BattleRoomNotiRpc.Service, BattleNotiRpc.Service, BattleRevivalNotiRpc.Service, InGameMissionNotiRpc.Service,
        BattleEmoticonNotiRPC.Service, BattleSurvivalNotiRPC.Service, BattleSurvivalRoomNotiRpc.Service,
    ];

    /// <summary>
    /// These must stay above AllOfBattle and Recorded: static fields are initialised in the order
    /// of the text, and arrays built earlier would hold null in their places.
    /// </summary>
    public static readonly CallService Room = BattleRoomRpc.Service, Missions = InGameMissionRpc.Service, Cheats = CheatBattleRpc.Service;

    /// <summary>What a battle's server inside the program answers.</summary>
    public static readonly CallService[] AllOfBattle =
        [BattleRpc.Service, Room, Missions, BattleEmoticonRPC.Service, BattleRevivalRpc.Service, SurvivalBattleRoomRPC.Service, Cheats];

    /// <summary>Their answers belong to a recording of the battle.</summary>
    public static readonly CallService[] Recorded = [BattleEmoticonRPC.Service, Room, Missions];

    /// <summary>The services that one kind of battle has besides its rooms and missions.</summary>
    public static CallService[] Battle(BattleMode mode, bool isRaid) => mode switch
    {
        BattleMode.PvP => [BattleRpc.Service, BattleEmoticonRPC.Service],
        BattleMode.Survival => [BattleRpc.Service, BattleEmoticonRPC.Service, SurvivalBattleRoomRPC.Service],
        BattleMode.DType when isRaid => [BattleRpc.Service, BattleRevivalRpc.Service, BattleEmoticonRPC.Service],
        BattleMode.AType or BattleMode.BType or BattleMode.CType or BattleMode.DType => [BattleRpc.Service],
        _ => throw new ArgumentException($"Invalid Battle Mode : {mode}"),
    };
}
