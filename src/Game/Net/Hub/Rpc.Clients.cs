namespace Game.Net;

/// <summary>
/// The clients. Those of a battle exist once its services were built, those of notices only where a server inside the program sends them.
/// </summary>
public sealed partial class Rpc
{
    public AuthRPC.Client AuthRpc => Client<AuthRPC.Client>();
    public CharacterRpc.Client CharacterRpc => Client<CharacterRpc.Client>();
    public FriendRpc.Client FriendRpc => Client<FriendRpc.Client>();
    public InventoryRpc.Client InventoryRpc => Client<InventoryRpc.Client>();
    public MailRpc.Client MailRpc => Client<MailRpc.Client>();
    public SkillStatRpc.Client SkillStatRpc => Client<SkillStatRpc.Client>();
    public ShopRpc.Client ShopRpc => Client<ShopRpc.Client>();
    public GuildRpc.Client GuildRpc => Client<GuildRpc.Client>();
    public PvERoomRpc.Client PvERoomRpc => Client<PvERoomRpc.Client>();
    public PvPMatchRpc.Client PvPMatchRpc => Client<PvPMatchRpc.Client>();
    public ChatRpc.Client ChatRpc => Client<ChatRpc.Client>();
    public AchievementRpc.Client AchievementRpc => Client<AchievementRpc.Client>();
    public EventAchievementRpc.Client EventAchievementRpc => Client<EventAchievementRpc.Client>();
    public ItemRpc.Client ItemRpc => Client<ItemRpc.Client>();
    public BattlePVESingleRPC.Client BattlePVESingleRPC => Client<BattlePVESingleRPC.Client>();
    public BattleBossRaidRPC.Client BattleRaidRpc => Client<BattleBossRaidRPC.Client>();
    public QuestRpc.Client QuestRpc => Client<QuestRpc.Client>();
    public AttendanceRpc.Client AttendanceRpc => Client<AttendanceRpc.Client>();
    public ArenaRPC.Client ArenaRpc => Client<ArenaRPC.Client>();
    public SocialRpc.Client SocialRpc => Client<SocialRpc.Client>();
    public IapRpc.Client IapRpc => Client<IapRpc.Client>();
    public GmRpc.Client GmRpc => Client<GmRpc.Client>();
    public CheatRpc.Client CheatRpc => Client<CheatRpc.Client>();
    public FriendlyMatchRpc.Client FriendlyMatchRpc => Client<FriendlyMatchRpc.Client>();
    public ThiefRpc.Client ThiefRpc => Client<ThiefRpc.Client>();
    public SurvivalLobbyRpc.Client SurvivalLobbyRpc => Client<SurvivalLobbyRpc.Client>();
    public PassBattleRpc.Client PassBattleRpc => Client<PassBattleRpc.Client>();
    public PatrolHuntRpc.Client PatrolHuntRpc => Client<PatrolHuntRpc.Client>();
    public RechargeActivityRpc.Client RechargeActivityRpc => Client<RechargeActivityRpc.Client>();
    public BroadcastRpc.Client BroadcastRpc => Client<BroadcastRpc.Client>();

    public SurvivalNotiRPC.Client SurvivalNotiRpc => Client<SurvivalNotiRPC.Client>();
    public PvERoomNotiRpc.Client PvERoomNotiRpc => Client<PvERoomNotiRpc.Client>();
    public PvPMatchNotiRpc.Client PvPMatchNotiRpc => Client<PvPMatchNotiRpc.Client>();
    public ChatNotiRpc.Client ChatNotiRpc => Client<ChatNotiRpc.Client>();
    public BattleBossRaidNotiRPC.Client BattleRaidNotiRpc => Client<BattleBossRaidNotiRPC.Client>();
    public FriendlyMatchNotiRpc.Client FriendlyMatchNotiRpc => Client<FriendlyMatchNotiRpc.Client>();
    public EventAchievementNoti.Client EventAchievementNotiRpc => Client<EventAchievementNoti.Client>();
    public PassBattleNotiRpc.Client PassBattleNotiRpc => Client<PassBattleNotiRpc.Client>();
    public PatrolHuntNotiRpc.Client PatrolHuntNotiRpc => Client<PatrolHuntNotiRpc.Client>();
    public RechargeActivityNotiRpc.Client RechargeActivityNotiRpc => Client<RechargeActivityNotiRpc.Client>();

    public BattleRpc.Client BattleRpc => Client<BattleRpc.Client>();
    public BattleRoomRpc.Client BattleRoomRpc => Client<BattleRoomRpc.Client>();
    public InGameMissionRpc.Client InGameMissionRpc => Client<InGameMissionRpc.Client>();
    public BattleEmoticonRPC.Client BattleEmoticonRpc => Client<BattleEmoticonRPC.Client>();
    public BattleRevivalRpc.Client BattleRevivalRpc => Client<BattleRevivalRpc.Client>();
    public SurvivalBattleRoomRPC.Client SurvivalBattleRpc => Client<SurvivalBattleRoomRPC.Client>();
    public CheatBattleRpc.Client CheatBattleRpc => Client<CheatBattleRpc.Client>();

    public AINotiRpc.Client AINotiRpc => Client<AINotiRpc.Client>();
    public BattleRoomNotiRpc.Client BattleRoomNotiRpc => Client<BattleRoomNotiRpc.Client>();
    public BattleNotiRpc.Client BattleNotiRpc => Client<BattleNotiRpc.Client>();
    public BattleRevivalNotiRpc.Client BattleRevivalNotiRpc => Client<BattleRevivalNotiRpc.Client>();
    public InGameMissionNotiRpc.Client InGameMissionNotiRpc => Client<InGameMissionNotiRpc.Client>();
    public BattleEmoticonNotiRPC.Client BattleEmoticonNotiRpc => Client<BattleEmoticonNotiRPC.Client>();
    public BattleSurvivalNotiRPC.Client BattleSurvivalNotiRpc => Client<BattleSurvivalNotiRPC.Client>();
    public BattleSurvivalRoomNotiRpc.Client BattleSurvivalRoomNotiRpc => Client<BattleSurvivalRoomNotiRpc.Client>();
}
