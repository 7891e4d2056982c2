/*
 * Builds the objects that receive what the lobby sends unasked, and keeps each in a property where
 * others can subscribe to its events. CreateNotificationHandler makes the whole set in one go: for
 * each service, Hear creates the handler, wraps it in the service's processor and registers that
 * for the lobby. A notice then runs from the processor into a method of the handler, which raises
 * an event, changes the cache or acts on its own.
 */
namespace Game.Net;

/// <summary>Those who hear what the lobby tells by itself. They come and go with the lobby's services, listeners and all.</summary>
public sealed partial class Rpc
{
    /// <summary>
    /// Null until CreateNotificationHandler has run, as are the other handlers here.
    /// </summary>
    public SurvivalNotiRpcProcessor survivalNotiRpcProcessor { get; private set; }
    public PvPMatchNotiRpcProcessor pvPMatchNotiRpcProcessor { get; private set; }
    public PvERoomNotiRpcProcessor pvERoomNotiRpcProcessor { get; private set; }
    public ChatNotiRpcProcessor chatNotiRpcProcessor { get; private set; }
    public BattleBossRaidNotiRpcProcessor battleBossRaidNotiRpcProcessor { get; private set; }
    public AuthNotiRpcProcessor authNotiRpcProcessor { get; private set; }
    public FriendlyMatchNotiRpcProcessor friendlyMatchNotiRpcProcessor { get; private set; }
    public ThiefNotiRpcProcessor thiefNotiRpcProcessor { get; private set; }
    public BroadcastNotiRpcProcessor broadcastNotiRpcProcessor { get; private set; }
    public EventAchievementNotiRpcProcessor eventAchievementNotiRpcProcessor { get; private set; }
    public PassBattleNotiRpcProcessor passBattleNotiRpcProcessor { get; private set; }
    public PatrolHuntNotiRpcProcessor patrolHuntNotiRpcProcessor { get; private set; }
    public RechargeActivityNotiRpcProcessor rechargeActivityNotiRpcProcessor { get; private set; }

    /// <summary>
    /// Running this again puts a fresh handler in each property. Subscriptions stay with the old
    /// objects, so whoever listened before has to subscribe anew.
    /// </summary>
    private void CreateNotificationHandler()
    {
        survivalNotiRpcProcessor = Hear<SurvivalNotiRpcProcessor>(SurvivalNotiRPC.Service);
        pvPMatchNotiRpcProcessor = Hear<PvPMatchNotiRpcProcessor>(Rules.PvPMatchNotiRpc.Service);
        pvERoomNotiRpcProcessor = Hear<PvERoomNotiRpcProcessor>(Rules.PvERoomNotiRpc.Service);
        chatNotiRpcProcessor = Hear<ChatNotiRpcProcessor>(Rules.ChatNotiRpc.Service);
        battleBossRaidNotiRpcProcessor = Hear<BattleBossRaidNotiRpcProcessor>(BattleBossRaidNotiRPC.Service);
        authNotiRpcProcessor = Hear<AuthNotiRpcProcessor>(AuthNotiRPC.Service);
        friendlyMatchNotiRpcProcessor = Hear<FriendlyMatchNotiRpcProcessor>(Rules.FriendlyMatchNotiRpc.Service);
        thiefNotiRpcProcessor = Hear<ThiefNotiRpcProcessor>(ThiefNotiRpc.Service);
        broadcastNotiRpcProcessor = Hear<BroadcastNotiRpcProcessor>(BroadcastNotiRpc.Service);
        eventAchievementNotiRpcProcessor = Hear<EventAchievementNotiRpcProcessor>(EventAchievementNoti.Service);
        passBattleNotiRpcProcessor = Hear<PassBattleNotiRpcProcessor>(Rules.PassBattleNotiRpc.Service);
        patrolHuntNotiRpcProcessor = Hear<PatrolHuntNotiRpcProcessor>(Rules.PatrolHuntNotiRpc.Service);
        rechargeActivityNotiRpcProcessor = Hear<RechargeActivityNotiRpcProcessor>(Rules.RechargeActivityNotiRpc.Service);
    }

    /// <summary>A handler that is a recorder as well sees each notice as a record first.</summary>
    private T Hear<T>(CallService service) where T : class, new()
    {
        var handler = new T();
        // The cast yields null for a handler that is no recorder. Of those created here only
        // PvPMatchNotiRpcProcessor is one: it seeds the random numbers from the record before its
        // own method takes up the match.
        RegisterLobbyNotificationHandler(service, service.NewProcessor(handler, handler as IPacketRecorder));
        return handler;
    }
}
