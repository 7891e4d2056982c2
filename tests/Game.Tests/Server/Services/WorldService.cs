using System.Reflection;

namespace Game.Tests.Server;

/// <summary>
/// One rider's side of a service that needs the world. It has no more rules than screens need, and a call that it leaves out goes to the
/// rider's own lobby. A refusal takes back only what happened to his account, so an answer checks before it changes anything else.
/// </summary>
public abstract class WorldService(Member caller) : LobbyAnswers(caller.Lobby)
{
    protected Member Caller => caller;
    protected TestWorld World => caller.World;

    internal bool Answers(MethodInfo call)
    {
        if (!call.DeclaringType!.IsInstanceOfType(this)) return false;
        var map = GetType().GetInterfaceMap(call.DeclaringType);
        return !map.TargetMethods[Array.IndexOf(map.InterfaceMethods, call)].DeclaringType!.IsInterface;
    }

    protected static List<T> Page<T>(IEnumerable<T> all, int offset, int count) => [.. all.Skip(offset).Take(count)];
}
