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

    /// <summary>Reads a screen's template, so that it opens quickly later.</summary>
    public static void AllocatePrePool(EFormType eType) => ResourceLoader.Load(eType.ToString(), BaseFormScene.GetFormResourceUrl(eType));

    public static void AllocateAddPool(string name, string url) => ResourceLoader.LoadPool(name, url);

    public static void InitializeTransform(Transform tm) =>
        (tm.LocalPosition, tm.LocalRotation, tm.LocalScale) = (Vec3.Zero, Quat.None, Vec3.One);
}
