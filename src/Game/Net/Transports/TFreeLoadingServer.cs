using Thrift.Processor;

namespace Game.Net;

/// <summary>A server inside the program: it finds the service that a message names and lets it answer.</summary>
public sealed class TFreeLoadingServer
{
    private readonly Dictionary<string, ServiceProcessor> handlers = [];
    private TMultiplexedProcessor processor = new();
    /// <summary>Those that no message is passing through: a handler may call this server again.</summary>
    private readonly Stack<CallProtocol> idle = [];

    /// <summary>A server with one handler for several services.</summary>
    public static TFreeLoadingServer Of(IEnumerable<CallService> services, object handler)
    {
        var server = new TFreeLoadingServer();
        foreach (var service in services) server.RegisterProcessor(service.Name, service.NewProcessor(handler));
        return server;
    }

    /// <summary>A service has one handler: a later one takes the place of the earlier.</summary>
    public void RegisterProcessor(string service, ServiceProcessor handler)
    {
        handlers[service] = handler;
        processor = new();
        foreach (var (name, known) in handlers) processor.RegisterProcessor(name, known);
    }

    /// <summary>The answer, from its start on; empty after a message that wants none.</summary>
    public MemoryStream OnReceived(MemoryStream message)
    {
        if (!idle.TryPop(out var protocol)) protocol = new(new TInstanceStreamTransport());
        var ends = (TInstanceStreamTransport)protocol.Transport;
        ends.Begin(message);
        processor.Process(protocol, protocol);
        var answer = ends.Answer!;
        answer.Position = 0;
        idle.Push(protocol);
        return answer;
    }
}
