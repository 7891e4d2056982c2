namespace Game.Tests.Net;

/// <summary>Hears every notice of a service.</summary>
public static class Listener
{
    public static List<(string Name, object?[] Values)> To(CallService service, Action<CallService, ServiceProcessor> register)
    {
        List<(string, object?[])> heard = [];
        register(service, service.NewProcessor(AnyHandler.For(service, notice =>
        {
            heard.Add((notice.Name, notice.Values));
            return null;
        })));
        return heard;
    }
}
