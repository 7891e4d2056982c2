namespace Engine;

/// <summary>Pulls an object to a local place, share 1 - e^(-strength·t) of the way, and ends exactly there.</summary>
public class Spring : Component
{
    public static Spring Begin(SceneObject o, Vec3 localTarget, float strength, Action? done = null) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
