namespace Engine;

/// <summary>
/// The real loop without window, sound or drawing, in a temporary data folder, as fast as it can: each frame is 1/30 s in all clocks.
/// Every logged error fails the test unless it was announced with <see cref="Expect"/>.
/// </summary>
public sealed partial class HeadlessHost : IDisposable
{
    public HeadlessHost(string? content = null, string? scene = null, int seed = 1, DateTime? localTime = null) => throw new NotImplementedException();

    public void Run(int frames = 1) => throw new NotImplementedException();
    /// <summary>Runs until the test holds; fails with what it last saw.</summary>
    public void Until(Func<bool> test, string what, float seconds = 10) => throw new NotImplementedException();
    public SceneObject Find(string path) => throw new NotImplementedException();
    /// <summary>Goes through the real touch order and fails when something covers the control, and says what.</summary>
    public void Press(string path) => throw new NotImplementedException();
    public void Drag(string path, Vec2 by) => throw new NotImplementedException();
    public void Type(string path, string text) => throw new NotImplementedException();
    public void Key(Key key) => throw new NotImplementedException();
    public void Expect(string text) => throw new NotImplementedException();
    public LifeCount Census() => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
}

/// <summary>A second visit to a screen must leave the same counts as the first.</summary>
public readonly record struct LifeCount(int Objects, int Components, int Routines, int Parked);
