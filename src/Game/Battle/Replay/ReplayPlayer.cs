namespace Game.Battle;

/// <summary>
/// Takes the place of both server and player in a duel. The fight follows the recorded time, not the count of frames, so that it runs
/// alike on every display; the player's shots are not resolved again but taken from their notices.
/// </summary>
public sealed partial class ReplayPlayer : IPacketReplayServer
{
    private readonly List<cRecordEntity> records;
    private readonly List<(Type Result, Delegate Callback)> m_replayResponseWaitings = [];
    private readonly List<ServiceProcessor> listeners = [];
    private int next;
    private bool isReadyAsked, areAllReady, hasEnded;

    private ReplayPlayer(List<cRecordEntity> records)
    {
        this.records = records;
        var notices = records.OfType<cRecordNotiPacket>().Select(static notice => notice.Packet).ToList();
        Match = notices.OfType<PvPMatchNotiRpc.PvPMatchCompleteNoti_args>().First();
        Room = notices.OfType<PvPMatchNotiRpc.PvPMatchStartNoti_args>().First().ConnectionInfo;
    }

    public PvPMatchNotiRpc.PvPMatchCompleteNoti_args Match { get; }
    public GameRoomConnectionInfo Room { get; }

    /// <summary>All has been told.</summary>
    public bool IsAtEnd => next == records.Count;

    /// <summary>None for a file that is missing, damaged or of another version.</summary>
    public static ReplayPlayer? Open(string path)
    {
        try
        {
            return new(ReplayReader.Read(path));
        }
        catch (Exception failure)
        {
            EngineLog.Write(LogKind.Message, $"A recording cannot be played: {failure.Message}");
            return null;
        }
    }

    public void RegisterReplayNotiRpc(ServiceProcessor processor) => listeners.Add(processor);

    public void RegisterReplayHandler(Delegate resultCallback, Type resultType)
    {
        m_replayResponseWaitings.Add((resultType, resultCallback));
        isReadyAsked |= resultType == typeof(BattleRoomRpc.Ready_result);
    }

    public void Update()
    {
        // The calls have been answered from here: closing the line must not fail them as well.
        if (NetOrin2.NevlinController.Battle.Transport is { WaitingCalls: > 0 } line) line.SetAside();
        if (hasEnded) return;
        if (isFighting) PlayFight();
        else
            while (!IsAtEnd && (isReadyAsked ? !areAllReady : IndexOfWaiting(typeof(BattleRoomRpc.Join_result)) >= 0))
                Tell(records[next++]);
    }

    /// <summary>Nothing more is told or shown.</summary>
    public void Stop() => (hasEnded, isFighting) = (true, false);

    private int IndexOfWaiting(Type result) => m_replayResponseWaitings.FindIndex(waiting => waiting.Result == result);

    /// <summary>Notices that nobody hears and answers that nobody awaits are dropped.</summary>
    private void Tell(cRecordEntity record)
    {
        if (record is cRecordResponsePacket answer) Answer(answer);
        if (record is not cRecordNotiPacket { Packet: var notice }) return;
        areAllReady |= notice is BattleRoomNotiRpc.OnAllReady_args;
        foreach (var listener in listeners) listener.InvokeBack(notice);
    }

    private void Answer(cRecordResponsePacket answer)
    {
        if (IndexOfWaiting(answer.Packet.GetType()) is var index && index < 0) return;
        var (callback, result) = (m_replayResponseWaitings[index].Callback, (IPacketResponseGetter)answer.Packet);
        m_replayResponseWaitings.RemoveAt(index);
        object?[] values = answer.IsVoid
            ? [answer.Failure]
            : [answer.Failure is null ? result.GetSuccess() : result.GetSuccessTypeDefault(), answer.Failure];
        ServiceClient.Guard("a recorded answer", () => callback.DynamicInvoke(values));
    }
}
