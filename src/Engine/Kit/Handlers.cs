namespace Engine;

/// <summary>
/// The event type of the interface kit. Runs over a snapshot, skips targets that were destroyed, keeps the same target and method only once.
/// </summary>
public sealed class Handlers
{
    public int Count => throw new NotImplementedException();
    public void Set(Action handler) => throw new NotImplementedException();
    public void Add(Action handler, bool once = false) => throw new NotImplementedException();
    public void Remove(Action handler) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Reverse() => throw new NotImplementedException();
    public void Call() => throw new NotImplementedException();
}
