using System.Reflection;

namespace Game.Tests.Net;

/// <summary>Hears every notice of a service.</summary>
public class Listener : DispatchProxy
{
    private List<(string Name, object?[] Values)> heard = null!;

    public static List<(string Name, object?[] Values)> To(CallService service, Action<CallService, ServiceProcessor> register)
    {
        var face = service.Type.GetNestedType("Iface")!;
        var listener = (Listener)typeof(DispatchProxy).GetMethod(nameof(Create), 2, [])!.MakeGenericMethod(face, typeof(Listener)).Invoke(null, null)!;
        listener.heard = [];
        register(service, service.NewProcessor(listener));
        return listener.heard;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        heard.Add((targetMethod!.Name, args!));
        return null;
    }
}
