namespace Game.Net;

/// <summary>The connection to a battle's server. It pings while it is open and tells the server when it could not for too long.</summary>
public sealed class BattleConnector : Connector
{
    private const float PingTimeoutSecs = 10, TooLongAtStart = 7.9f;

    private double _pingTimeStamp;

    public delegate void DSendPing(DateTime time, Action<DateTime, Exception?> result);

    /// <summary>Sends one ping.</summary>
    public DSendPing? SendPingDelegate { private get; set; }

    public bool EnablePingChecker { get; set; }
    public float PingIntervalSecs { get; set; } = 3;
    /// <summary>Seconds without a ping after which the server is told of the gap.</summary>
    public float TooLongNoSendPingSecs { get; set; } = TooLongAtStart;

    public long RoomNo { get; set; }

    /// <summary>A recorded battle plays: there is no server to connect to, and nothing runs out of time.</summary>
    public bool isEmulMode { get; set; }

    public override void Connect(string address, int port, OnConnected connected, OnDisconnected disconnected)
    {
        TooLongNoSendPingSecs = TooLongAtStart;
        base.Connect(address, port, connected, disconnected);
    }

    public override void Close(bool useCallback)
    {
        base.Close(useCallback);
        isEmulMode = false;
    }

    public override void Update()
    {
        if (EnablePingChecker) ServiceClient.Guard("battle ping", UpdatePing);
        base.Update();
    }

    /// <summary>What is sent in here waits so many seconds for its answer, in place of the usual time.</summary>
    public void WithTimeout(float seconds, Action send)
    {
        var transport = Transport;
        var usual = transport?.TimeoutSec ?? 0;
        transport?.TimeoutSec = seconds;
        try
        {
            send();
        }
        finally
        {
            transport?.TimeoutSec = usual;
        }
    }

    protected override void invokeOnConnected(string address, int port, OnConnected connected)
    {
        base.invokeOnConnected(address, port, connected);
        _pingTimeStamp = 0;
        EnablePingChecker = true;
    }

    protected override void invokeOnDisconnected(string address, int port, int code, string text)
    {
        EnablePingChecker = false;
        base.invokeOnDisconnected(address, port, code, text);
    }

    private void UpdatePing()
    {
        if (!Connected || SendPingDelegate is not { } send) return;
        var now = Clock.RealNow;
        var gap = now - _pingTimeStamp;
        var isTooLong = _pingTimeStamp > 0 && gap > TooLongNoSendPingSecs;
        if (!isTooLong && _pingTimeStamp > 0 && gap < PingIntervalSecs) return;
        _pingTimeStamp = now;
        if (isTooLong)
        {
            TellGap(send);
            return;
        }

        WithTimeout(PingTimeoutSecs, () => send(Clock.Local, (_, failure) =>
        {
            if (failure is not null) TellGap(send);
        }));
    }

    /// <summary>The server knows the earliest date as the mark of a gap.</summary>
    private static void TellGap(DSendPing send) => send(DateTime.MinValue, (_, _) => { });
}
