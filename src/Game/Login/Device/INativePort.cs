namespace Game.Login;

/// <summary>
/// Code outside the game whose methods are called by name: a phone's own services, or a store's kit. A call may throw anything.
/// </summary>
public interface INativePort
{
    /// <summary>None from a method without a result.</summary>
    object? Call(string method, params object[] arguments);
}
