using Thrift.Processor;

namespace Game.Net;

/// <summary>A server inside the program: it finds the service that a message names and lets it answer.</summary>
public sealed class TFreeLoadingServer
{
    private readonly TMultiplexedProcessor processor = new();

    /// <summary>A server with one handler for several services.</summary>
    public static TFreeLoadingServer Of(IEnumerable<CallService> services, object handler)
    {
        var server = new TFreeLoadingServer();
        foreach (var service in services) server.RegisterProcessor(service.Name, service.NewProcessor(handler));
        return server;
    }

    public void RegisterProcessor(string service, ServiceProcessor handler) => processor.RegisterProcessor(service, handler);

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
