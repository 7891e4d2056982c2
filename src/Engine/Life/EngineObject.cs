namespace Engine;

/// <summary>
/// Whatever the engine can destroy. A dead object equals null, but keeps its identity and hash, so that it may stay a dictionary key.
/// </summary>
public abstract class EngineObject
{
    private static int lastId;

    /// <summary>Unique in this run and never changed.</summary>
    public int ObjectId { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Marked for removal, or gone: equals null.</summary>
    internal bool IsDead { get; set; }
    /// <summary>The last hooks have run; only plain fields may still be read.</summary>
    internal bool IsRemoved { get; set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null || a.IsDead) && (b is null || b.IsDead);
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);
    public static implicit operator bool([NotNullWhen(true)] EngineObject? o) => o is not null && !o.IsDead;

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => ObjectId;
}

public static class EngineObjectExtensions
{
    /// <summary>True for what exists and was not destroyed; works through interfaces too.</summary>
    public static bool Alive([NotNullWhen(true)] this object? o) => o is EngineObject e ? !e.IsDead : o is not null;

    /// <summary>Turns a destroyed object into a real null, so that <c>?.</c> and <c>??</c> may follow.</summary>
    public static T? OrNull<T>(this T? o) where T : class => o.Alive() ? o : null;
}
