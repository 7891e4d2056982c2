namespace Game.Tests.Net;

/// <summary>Serves any service, and answers everything with nothing.</summary>
public static class SilentHandler
{
    public static object For(CallService service) => AnyHandler.For(service, static call =>
        call.Method.ReturnType is { IsValueType: true } type && type != typeof(void) ? Activator.CreateInstance(type) : null);
}
