namespace Engine.Tests;

/// <summary>An interface of 1280 × 720 units with its camera, one pixel a unit.</summary>
public abstract class KitTest : EngineTest
{
    protected KitTest()
    {
        Root = Make("Root");
        Root.Add<InterfaceRoot>();
        var camera = Make("Camera", Root);
        camera.Add<Camera>().Orthographic = true;
        camera.Add<EventCamera>();
    }

    protected SceneObject Root { get; }
}
