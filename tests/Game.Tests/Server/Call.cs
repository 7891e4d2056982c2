using System.Reflection;

namespace Game.Tests.Server;

/// <summary>A call or notice as it was heard.</summary>
public sealed record Call(CallService Service, MethodInfo Method, object?[] Values)
{
    public string Name => Method.Name;

    /// <summary>Whose line it came on, where a <see cref="ScriptedServer"/> heard it.</summary>
    public Member? From { get; init; }

    /// <param name="name">"SendGift", or "MailRpc.SendGift" where two services have it.</param>
    public bool Is(string name) => name == Name || name == $"{Service.Name}.{Name}";

    public override string ToString() => $"{Name}({string.Join(", ", Values)})";
}
