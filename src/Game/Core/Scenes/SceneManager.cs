namespace Game.Core;

/// <summary>
/// Runs a scene. Each scene has an object "SceneManager" that carries one; the application object finds it, calls it once a frame and
/// destroys it with the next switch.
/// </summary>
public abstract class SceneManager : Component
{
    /// <summary>The flow of the scene; none for one without states.</summary>
    public virtual AbstractStateController? StateControl => null;

    /// <summary>Once a frame, for scenes that have something to do in each.</summary>
    public virtual void Run(float frameTime) { }

    /// <summary>Something failed and was logged.</summary>
    public virtual void OnUnhandledException(string log, string stackTrace) { }

    public virtual void NetProcessInit() { }
    public virtual void NetProcessClose() { }
}
