using System.Reflection;

namespace Game.Tests.Net;

/// <summary>Serves any service, and answers everything with nothing.</summary>
public class SilentHandler : DispatchProxy
{
    public static object For(CallService service) => Create(service.Type.GetNestedType("Iface")!, typeof(SilentHandler));

    protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
        method!.ReturnType is { IsValueType: true } type && type != typeof(void) ? Activator.CreateInstance(type) : null;
}
