namespace Engine;

/// <summary>From where positioned sounds are heard. With several, the one that was switched on last.</summary>
public class SoundListener : Component
{
    internal override void Register() => World.Current.Sound.Listener = this;

    internal override void Unregister()
    {
        if (World.Current.Sound.Listener == this) World.Current.Sound.Listener = null;
    }
}

/// <summary>Where the listener is and which way its right ear points.</summary>
internal readonly record struct Ear(Vec3 Place, Vec3 Right)
{
    /// <summary>Full loudness within this distance; half of it at five times as far.</summary>
    private const float Near = 8;

    public (float Left, float Right) Hear(Vec3 from)
    {
        var way = from - Place;
        float distance = way.Length, loud = distance <= Near ? 1 : 1 / (1 + (distance - Near) / (Near * 4));
        float side = distance < 0.5f ? 0 : Vec3.Dot(way, Right) / distance * 0.7f;
        return (loud * MathF.Sqrt((1 - side) / 2) * MathF.Sqrt(2), loud * MathF.Sqrt((1 + side) / 2) * MathF.Sqrt(2));
    }
}
