using Thrift.Processor;

namespace Game.Net;

/// <summary>A server inside the program: it finds the service that a message names and lets it answer.</summary>
public sealed class TFreeLoadingServer
{
    private readonly Dictionary<string, ServiceProcessor> handlers = [];
    private TMultiplexedProcessor processor = new();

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

    /// <summary>The answer, from its start on; empty after a message that wants none. A handler may call this server again.</summary>
    public MemoryStream OnReceived(MemoryStream message)
    {
        var ends = new TInstanceStreamTransport(message, new MemoryStream());
        var protocol = new CallProtocol(ends);
        processor.Process(protocol, protocol);
        ends.Answer.Position = 0;
        return ends.Answer;
    }
}
