using System.Reflection;

namespace Game.Tests;

/// <summary>Hears what an opponent's script orders, in place of a battle server.</summary>
public class Orders : DispatchProxy
{
    private Action<string, object?[]> heard = null!;

    public static IAINotifyHandler To(Action<string, object?[]> heard)
    {
        var orders = Create<IAINotifyHandler, Orders>();
        ((Orders)(object)orders).heard = heard;
        return orders;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        heard(targetMethod!.Name, args!);
        return null;
    }
}
