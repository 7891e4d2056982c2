namespace Engine;

/// <summary>A prefab: the root of an object that stands outside every scene and is there to be copied.</summary>
public sealed class Template(string name) : SceneObject(name, (SceneObject?)null)
{
    /// <inheritdoc cref="Asset.Siblings"/>
    internal List<EngineObject>? Siblings;
}
