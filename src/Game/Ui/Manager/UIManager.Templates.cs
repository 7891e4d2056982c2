namespace Game.Ui;

public sealed partial class UIManager
{
    /// <summary>A new object at the parent's own place, in its own size; none when the bundle lacks the template.</summary>
    public static SceneObject? Allocate(string name, string url, Transform? rootTrans)
    {
        var made = SceneObjectAllocator.Allocate(ResourceLoader.Load(name, url), rootTrans);
        if (made) InitializeTransform(made.Transform);
        return made;
    }

    public static void InitializeTransform(Transform tm) =>
        (tm.LocalPosition, tm.LocalRotation, tm.LocalScale) = (Vec3.Zero, Quat.None, Vec3.One);
}
