namespace Game.Tests;

public static class Parts
{
    /// <summary>Builds one below another, as tests and pictures do by hand.</summary>
    public static SceneObject Put(this SceneObject parent, string name, float x = 0, float y = 0)
    {
        var part = new SceneObject(name);
        part.Transform.MoveUnder(parent.Transform, false);
        part.Transform.LocalPosition = new(x, y);
        return part;
    }
}
