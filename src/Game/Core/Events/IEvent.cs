namespace Events;

/// <summary>Something that <see cref="EventManager"/> tells to whoever listens for its type.</summary>
public interface IEvent;

/// <param name="index">The environment.</param>
/// <param name="type">The kind of change.</param>
/// <param name="isRecover">Back to the environment that was kept.</param>
public sealed class EnvChangeEvent(int index, int type, bool isRecover = false) : IEvent
{
    public int index = index;
    public int type = type;
    public bool isRecover = isRecover;
}

public sealed class EnvResetEvent : IEvent;

public sealed class WeatherEffectEvent(bool active, SceneObject? template = null) : IEvent
{
    public bool isActive = active;
    public SceneObject? fxPrefab = template;
}

/// <summary>The dust and sparks under running mounts.</summary>
public sealed class RunEffectEvent(bool active, bool change = false, SceneObject? template = null) : IEvent
{
    public bool isActive = active;
    public bool isChange = change;
    public SceneObject? runFxPrefab = template;
}
