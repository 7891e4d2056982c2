namespace Engine;

/// <summary>
/// A scene as content: its objects stand below one root, which is copied as a whole, so that they can refer to each other.
/// </summary>
internal sealed class SceneFile(SceneTemplate scene) : Asset, ISceneSource.IReading
{
    public SceneTemplate Result => scene;
}
