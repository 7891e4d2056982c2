namespace Game.Ui;

/// <summary>
/// The one screen or dialog of its class that is open, for code that must reach it from elsewhere. It names itself with <see cref="Set"/>;
/// once destroyed it is gone from here too, so nothing has to be cleared.
/// </summary>
public static class Live<T> where T : Component
{
    /// <summary>Weak, so that a closed screen is not kept with all its pictures.</summary>
    private static readonly WeakReference<T?> last = new(null);

    public static T? Instance => last.TryGetTarget(out var screen) ? screen.OrNull() : null;
    public static bool IsAlive => Instance != null;

    /// <param name="screen">None: it has closed, though its object may stay for a while.</param>
    public static void Set(T? screen) => last.SetTarget(screen);

    /// <summary>For panels of which several may be shown: the first one stays named until it lets go.</summary>
    public static void Claim(T panel)
    {
        if (!IsAlive) Set(panel);
    }

    /// <inheritdoc cref="Claim"/>
    public static void Release(T panel)
    {
        if (Instance == panel) Set(null);
    }
}
