namespace Game.Net;

/// <summary>
/// The lobby server inside the program. It keeps one account and answers from it and from the tables. Calls that no file of this class writes
/// are refused at once, or answered with nothing where their definition says so.
/// </summary>
public sealed partial class LobbyOfflineProxy(PvPMatchNotiRpc.Iface matches, PvERoomNotiRpc.Iface rooms) :
    AuthRPC.Iface, CharacterRpc.Iface, FriendRpc.Iface, InventoryRpc.Iface, MailRpc.Iface, SkillStatRpc.Iface, ShopRpc.Iface, GuildRpc.Iface,
    PvERoomRpc.Iface, PvPMatchRpc.Iface, ChatRpc.Iface, AchievementRpc.Iface, EventAchievementRpc.Iface, ItemRpc.Iface, BattlePVESingleRPC.Iface,
    BattleBossRaidRPC.Iface, QuestRpc.Iface, AttendanceRpc.Iface, ArenaRPC.Iface, SocialRpc.Iface, IapRpc.Iface, GmRpc.Iface, CheatRpc.Iface,
    FriendlyMatchRpc.Iface, ThiefRpc.Iface, SurvivalLobbyRpc.Iface, PassBattleRpc.Iface, PatrolHuntRpc.Iface, RechargeActivityRpc.Iface,
    BroadcastRpc.Iface
{
    private readonly OfflineContent content = OfflineContent.Load(Path.Combine(Files.Package, "server"));

    public OfflineAccount Me { get; } = OfflineAccount.Load();

    private static Orin2Exception Refuse(ContentsErrorCode code) => new() { ErrorCode = code };
}
