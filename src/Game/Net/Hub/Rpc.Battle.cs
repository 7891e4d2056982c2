namespace Game.Net;

public sealed partial class Rpc
{
    private TFreeLoadingServer gameNotificationServer = new();

    /// <summary>Plays the server of battles that no server leads; one of the two at most.</summary>
    public BattleLocal? BattleLocal { get; private set; }
    public BattleOfflineProxy? BattleOfflineProxy { get; private set; }

    public bool IsLocalBattleRule => BattleServer is not null;
    public IAINotifyHandler? GetAiNotifyHandler => BattleServer?.GetAINotifyHandler();
    public IBattleOfflineProxyTool? BattleOfflineProxyTool => BattleServer;

    public InprocessBattleServer? BattleServer => BattleOfflineProxy ?? (InprocessBattleServer?)BattleLocal;

    /// <summary>Builds everything that speaks to the server of one battle.</summary>
    /// <param name="offlineProxy">The program itself takes the place of the match server.</param>
    public void CreateBattleRpcs(BattleMode mode, bool offlineProxy)
    {
        var isTutorial = BattleTutorial.I.TutorialStart;
        var isRaid = Cache.Room.MyMatchType == MatchType.PvERaidBoss;
        var services = RpcServices.Battle(mode, isRaid);
        var remote = mode == BattleMode.PvP && Replayer is not null && !isTutorial ? RpcRemoteType.Replay
            : offlineProxy ? RpcRemoteType.OfflineProxy
            : RpcRemoteType.Remote;
        var isLocal = mode == BattleMode.PvP
            ? isTutorial
            : !offlineProxy && mode != BattleMode.Survival && !(mode == BattleMode.DType && isRaid);
        var rules = isLocal ? RpcRemoteType.Local : remote;

        InitGameTransports(remote == RpcRemoteType.Replay);
        CreateBattleProcessor(rules);
        foreach (var service in services) Create(service, RpcServerType.Game, rules);

        // Without servers, the one that leads the battle also refuses what it has no room for.
        var room = isLocal && (offlineProxy || NetworkNevlinController.IsOffline) ? rules : remote;
        Create(RpcServices.Room, RpcServerType.Game, room);
        Create(RpcServices.Missions, RpcServerType.Game, room);
        if (rules != RpcRemoteType.Replay) Create(RpcServices.Cheats, RpcServerType.Game, rules);
        NetOrin2.NevlinController.Battle.SendPingDelegate = BattleRoomRpc.Ping;
    }

    public void RegisterGameNotificationHandler(CallService service, ServiceProcessor handler) =>
        gameNotificationServer.RegisterProcessor(service.Name, handler);

    private void InitGameTransports(bool isReplay)
    {
        var battle = NetOrin2.NevlinController.Battle;
        battle.AbandonCalls();
        battle.Transport = isReplay ? new((_, _) => false, _ => { }) : new(battle.SendRequestPacket, battle.SendOnewayPacket);
        battle.Processor = gameNotificationServer = new();
        transports[(RpcServerType.Game, RpcRemoteType.Remote)] = transports[(RpcServerType.Game, RpcRemoteType.Replay)] = battle.Transport;
        transports[(RpcServerType.Game, RpcRemoteType.Notification)] = new Orin2Transport(gameNotificationServer.OnReceived);
    }

    /// <summary>The server takes the notice clients when it is made, so they come first.</summary>
    private void CreateBattleProcessor(RpcRemoteType rules)
    {
        (BattleOfflineProxy, BattleLocal) = (null, null);
        if (rules is not (RpcRemoteType.OfflineProxy or RpcRemoteType.Local)) return;
        foreach (var service in RpcServices.BattleNotices) Create(service, RpcServerType.Game, RpcRemoteType.Notification);
        if (rules == RpcRemoteType.OfflineProxy) BattleOfflineProxy = new(this, Cache.Room);
        else BattleLocal = new(this, Cache.Room);
        transports[(RpcServerType.Game, rules)] =
            new Orin2Transport(TFreeLoadingServer.Of(RpcServices.AllOfBattle, BattleServer!).OnReceived);
    }
}
