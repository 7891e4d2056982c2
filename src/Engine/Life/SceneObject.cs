namespace Engine;

/// <summary>A named node of the scene tree that carries components.</summary>
public partial class SceneObject : EngineObject
{
    public SceneObject(string name) => throw new NotImplementedException();

    /// <summary>A part of a template: it stands outside every scene, and no hook runs on it.</summary>
    internal SceneObject(string name, SceneObject templateParent) => throw new NotImplementedException();

    public string Name { get; set; } = "";
    public string Tag { get; set; } = "";
    /// <summary>0 to 31; belongs to this object alone, children do not inherit it.</summary>
    public int Layer { get; set; }
    public Transform Transform { get; private set; } = null!;

    /// <summary>The object's own flag.</summary>
    public bool IsActive { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>On together with all its parents, in a loaded scene.</summary>
    public bool InScene => throw new NotImplementedException();
    /// <summary>Stays when scenes change; counts for the root of a tree.</summary>
    public bool Survives { get; set; }

    /// <summary>In the order of adding, without garbage for the caller.</summary>
    internal ReadOnlySpan<Component> Components => throw new NotImplementedException();

    public T Add<T>() where T : Component => (T)Add(typeof(T));
    public Component Add(Type type) => throw new NotImplementedException();
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => throw new NotImplementedException();
    public void Destroy() => throw new NotImplementedException();
    public void DestroyNow() => throw new NotImplementedException();
    /// <summary>Calls the public method of that name on the object's components; without a receiver nothing happens.</summary>
    public void Tell(string method, object? argument = null) => throw new NotImplementedException();
}

/// <summary>The root of an object that stands outside every scene and is there to be copied.</summary>
public sealed class Template(string name) : SceneObject(name);
