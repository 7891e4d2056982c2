namespace Game.Battle;

/// <summary>Records a duel, or lets a <see cref="ReplayPlayer"/> lead one. Whatever fails in recording costs only the recording.</summary>
public sealed class ReplayManager : Singleton<ReplayManager>, IPacketRecorder
{
    private static readonly Type[] m_excludeResponsePacket =
    [
        typeof(BattleRoomRpc.LoadingKeepAlive_result), typeof(BattleRoomRpc.Ping_result),
        typeof(BattleEmoticonRPC.BattleEmoticonBroadcast_result),
    ];

    private ReplayWriter? writer;
    private Phase phase;
    private bool m_recordFlagOnceAllow, m_recordFlagPrevented;
    private double fightBegan, frameBegan;

    /// <summary>What a player does with his controls, as recordings and devices tell it.</summary>
    public enum EUiKind : byte
    {
        BowPull, BowRelease, CrossBow, Sound_Press, Sound_Click, Sound_Pick, Sound_Hover, ItemSlot = 128, Arrow, ShieldUp, ShieldDown,
    }

    private enum Phase { None, BeforeFight, Fight, Recorded }

    /// <summary>From the choice of a recording until the main screen is back.</summary>
    public ReplayPlayer? Player { get; private set; }

    /// <summary>In a replay: the player as he was that day.</summary>
    public BattleUserInfo? MeThen => IsReplayMode ? Cache.Practice.Record?.MyInfo : null;

    public bool IsReplayMode => Player is not null;
    public bool bOnRecording => phase is Phase.BeforeFight or Phase.Fight;

    /// <summary>Holds until the next recording has ended.</summary>
    public void SetRecordFlagForThisBattle(bool onceAllow, bool forcelyStop) =>
        (m_recordFlagOnceAllow, m_recordFlagPrevented) = (onceAllow, forcelyStop);

    /// <summary>A match has been made; its notice is the first record.</summary>
    public void RecordInit()
    {
        if (Cache.Me.MatchingStyle == EMatchingStyle.PvpReplay) return;
        Reset();
        if (OptionInfo.I.AutoRecordOff && !m_recordFlagOnceAllow || m_recordFlagPrevented) return;
        if (GameConst.isFakeMatch(Cache.Me.MatchingStyle) || Cache.ControlTower is { BlockRecord: true }) return;
        (phase, Rpc.I.Recorder) = (Phase.BeforeFight, this);
        writer ??= new();
        Write(0, static (to, _) => to.InitRecord());
    }

    /// <summary>False for a file that cannot be played: nothing has changed then.</summary>
    public bool ReplayInit(string path)
    {
        if (ReplayPlayer.Open(path) is not { } player) return false;
        Reset();
        Rpc.I.Replayer = Player = player;
        Cache.Me.MatchingStyle = EMatchingStyle.PvpReplay;
        NetOrin2.NevlinController.Battle.isEmulMode = true;
        return true;
    }

    /// <summary>The fight begins.</summary>
    public void InputActivate()
    {
        Player?.BeginFight();
        if (phase != Phase.BeforeFight) return;
        (phase, fightBegan, frameBegan) = (Phase.Fight, Clock.Now, Clock.Now);
        Write(ERecordTag.Ready, static (to, tag) => to.writeTag(tag));
    }

    /// <summary>The result is shown. A match that ends before its fight leaves nothing to watch.</summary>
    public void InputDeactivate()
    {
        Player?.EndFight();
        if (phase == Phase.BeforeFight) phase = Phase.None;
        CloseFrame();
        Write(ERecordTag.End, static (to, tag) => to.writeTag(tag));
        if (phase == Phase.Fight) phase = Phase.Recorded;
    }

    /// <summary>At the beginning of every frame, before the network is heard.</summary>
    public void Update()
    {
        Player?.Update();
        CloseFrame();
    }

    public void RecordTouch(EUiKind ui, int argument = 0)
    {
        if (phase == Phase.Fight) Write((ui, argument), static (to, touch) => to.writeTouch(touch.ui, touch.argument));
    }

    public void OnRecvOnewayHooked(ICallRecord arguments) =>
        Write(arguments, static (to, notice) => to.writeNotiPacket(WithoutSessionKey(notice)));

    public void OnRecvResponseHooked(Type resultType, ICallRecord? result, bool isVoid, Exception? exception)
    {
        if (m_excludeResponsePacket.Contains(resultType)) return;
        Write((resultType, result, isVoid, exception),
            static (to, call) => to.writeResponsePacket(call.resultType, call.result, call.isVoid, call.exception));
    }

    /// <summary>Puts the finished recording into a folder, and answers its name; empty when there is none.</summary>
    public string EndExit(string folder, string fileName)
    {
        var file = Path.Join(folder, fileName);
        var isKept = phase == Phase.Recorded && Try(file, static (to, path) => to.FinalizeRecord(path));
        if (isKept && DeveloperBuild.IsOn) ReplayExport.Write(file);
        (phase, m_recordFlagOnceAllow, m_recordFlagPrevented) = (Phase.None, false, false);
        return isKept ? fileName : "";
    }

    /// <summary>
    /// The battle is left: a recording that was not kept is lost. A replay gives the rider his own look back, and leads to the list that it
    /// was chosen from.
    /// </summary>
    public void BreakOff()
    {
        phase = Phase.None;
        if (Player is null) return;
        Player.Stop();
        AchievementUtil.ClearBattleStackCount();
        ModelManager.I.PopFromReplay();
        Cache.Practice.ClearMatchInfo();
        Cache.Me.LOBBY_RESULT = UserCache.ToDuels;
    }

    public void Reset()
    {
        if (IsReplayMode) NetOrin2.NevlinController.Battle.isEmulMode = false;
        phase = Phase.None;
        Player = null;
        Rpc.I.Recorder = null;
        Rpc.I.Replayer = null;
    }

    /// <summary>Recordings are kept for days and uploaded, and a replay connects to nobody.</summary>
    private static ICallRecord WithoutSessionKey(ICallRecord notice)
    {
        if (notice is not PvPMatchNotiRpc.PvPMatchStartNoti_args { ConnectionInfo: { } room }) return notice;
        return new PvPMatchNotiRpc.PvPMatchStartNoti_args
        {
            ConnectionInfo = new() { Ip = room.Ip, Port = room.Port, RoomNo = room.RoomNo },
        };
    }

    private void CloseFrame()
    {
        if (phase != Phase.Fight) return;
        // A field that is cleared in the middle of its fight ends the recording.
        if (!BattleField.ExistInstance() || !MainCamera.ExistInstance()) phase = Phase.None;
        Write((float)(frameBegan - fightBegan), static (to, time) => to.writeFrame(time, RidePose.Capture()));
        frameBegan = Clock.Now;
    }

    private void Write<T>(T value, Action<ReplayWriter, T> write)
    {
        if (bOnRecording) Try(value, write);
    }

    private bool Try<T>(T value, Action<ReplayWriter, T> write)
    {
        try
        {
            write(writer!, value);
            return true;
        }
        catch (Exception failure)
        {
            phase = Phase.None;
            EngineLog.Write(LogKind.Message, $"The duel is not recorded: {failure.Message}");
            return false;
        }
    }
}
