namespace Engine;

/// <summary>How tests find what a player would press.</summary>
internal static class Reach
{
    /// <summary>"A/B": the first active object A anywhere, then its child B.</summary>
    /// <exception cref="EngineException">There is none.</exception>
    public static SceneObject Find(string path)
    {
        var end = path.IndexOf('/');
        var start = Scenes.Find(end < 0 ? path : path[..end]);
        return (end < 0 ? start : start?.Child(path[(end + 1)..])?.Owner)
            ?? throw new EngineException($"There is no active object '{path}'");
    }

    /// <summary>Where a touch reaches the control.</summary>
    /// <exception cref="EngineException">With what stands in the way.</exception>
    public static Vec2 PointOf(string path)
    {
        var control = Find(path);
        var work = World.Current.Interface;
        var point = work.PointOf(control) ?? throw new EngineException($"'{path}' cannot be pressed: no camera shows a collider of it");
        var taker = work.TakerAt(point);
        return taker == control ? point
            : throw new EngineException(taker == null ? $"'{path}' takes no touch at {point}" : $"'{path}' is covered by '{taker.Path}'");
    }
}
