namespace Engine.Tests;

/// <summary>A test over an empty world.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly HeadlessHost Host = new();

    public virtual void Dispose() => Host.Dispose();

    protected static SceneObject Make(string name, SceneObject? parent = null, bool active = true)
    {
        var o = new SceneObject(name) { IsActive = active };
        o.Transform.MoveUnder(parent?.Transform, false);
        return o;
    }
}
