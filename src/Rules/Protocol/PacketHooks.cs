namespace Rules;

/// <summary>Hears what clients and processors receive; the replay recorder stands behind it.</summary>
public interface IPacketRecorder
{
    /// <summary>After a call has ended and before its caller hears of it. There is no result after a failure.</summary>
    void OnRecvResponseHooked(Type resultType, ICallRecord? result, bool isVoid, Exception? exception);

    /// <summary>Before the handler of a received message runs.</summary>
    void OnRecvOnewayHooked(ICallRecord arguments);
}

/// <summary>Answers calls from a recording.</summary>
public interface IPacketReplayServer
{
    /// <summary>Before the call is sent. The callback takes the result and an exception, or the exception alone.</summary>
    void RegisterReplayHandler(Delegate resultCallback, Type resultType);
}

/// <summary>Gives the replay player the success value of any result record.</summary>
public interface IPacketResponseGetter
{
    /// <summary>What a callback gets without an answer. The integer 0 for a call without a result.</summary>
    object? GetSuccessTypeDefault();

    object? GetSuccess();
}
