namespace Engine;

public interface IPress { void OnPress(bool down); }
public interface IClick { void OnClick(); }
public interface IDoubleClick { void OnDoubleClick(); }
/// <summary>Movements are in pixels; <see cref="InterfaceRoot.UnitsPerPixel"/> converts them.</summary>
public interface IDrag { void OnDragStart(); void OnDrag(Vec2 movement); void OnDragEnd(); }
public interface IHover { void OnHover(bool over); }

/// <summary>Event dispatch: brings an event to every component of an object that hears it, the listener with free handlers last.</summary>
internal static class TouchTelling
{
    public static void Tell<T>(SceneObject o, Action<T> call) where T : class
    {
        var parts = o.Components;
        foreach (var part in parts)
            if (part is not TouchListener) Tell(part, call);
        foreach (var part in parts)
            if (part is TouchListener) Tell(part, call);
    }

    public static bool Hears<T>(SceneObject o) where T : class =>
        Array.Exists(o.Components, p => p is T && p.IsEnabled && p is not TouchListener { HearsDrags: false });

    private static void Tell<T>(Component part, Action<T> call) where T : class
    {
        if (part is T hears && part.IsEnabled && !part.IsDead) part.Call(_ => call(hears));
    }
}
