using System.Reflection;

namespace Game.Tests.Server;

/// <summary>A handler of any service that passes every call and notice to one function.</summary>
public class AnyHandler : DispatchProxy
{
    private CallService service;
    private Func<Call, object?> answer;

    public static object For(CallService service, Func<Call, object?> answer)
    {
        var handler = (AnyHandler)Create(service.Type.GetNestedType("Iface")!, typeof(AnyHandler));
        (handler.service, handler.answer) = (service, answer);
        return handler;
    }

    public static TFreeLoadingServer Serving(IEnumerable<CallService> services, Func<Call, object?> answer)
    {
        var server = new TFreeLoadingServer();
        foreach (var service in services) server.RegisterProcessor(service.Name, service.NewProcessor(For(service, answer)));
        return server;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) => answer(new(service, method!, arguments!));
}
