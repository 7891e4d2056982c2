namespace Game.Core;

/// <summary>Makes scene objects from templates and removes them again.</summary>
public static class SceneObjectAllocator
{
    /// <summary>What the last <see cref="AsyncAllocateUI"/> made; read it right after its end.</summary>
    public static SceneObject? asyncTempGo { get; private set; }
    public static SceneObject? asyncTempPopupGo { get; private set; }

    /// <summary>Under a parent the template's own place counts from there, and the copy takes the parent's layer.</summary>
    public static SceneObject? Allocate(SceneObject? template, Transform? parent = null)
    {
        if (template == null) return null;
        var made = template.Copy(parent);
        if (parent) made.Layer = parent.Owner.Layer;
        return made;
    }

    public static SceneObject? Allocate(string prefabName, string bundleName) => Allocate(ResourceLoader.Load(prefabName, bundleName));

    /// <summary>Reads the template once for all that are made of it.</summary>
    public static SceneObject? AllocatePool(string prefabName, string bundleName, Transform? parent) =>
        Allocate(ResourceLoader.LoadPool(prefabName, bundleName), parent);

    /// <summary>From the program's own content.</summary>
    public static SceneObject? ResAllocate(string path, Transform? parent = null) =>
        Allocate(ResourceLoader.Load<SceneObject>(path), parent);

    /// <param name="bInit">Put it at the parent's own place, in its own size.</param>
    /// <exception cref="EngineException">The bundle lacks the template.</exception>
    public static SceneObject AllocateUI(string prefabName, string bundleName, Transform? parent, bool bInit) =>
        MakeUI(prefabName, bundleName, parent, bInit).OrNull() ?? throw new EngineException($"{bundleName} has no template '{prefabName}'");

    public static IEnumerator AsyncAllocateUI(string prefabName, string bundleName, Transform? parent, bool bInit) =>
        AsyncAllocate(prefabName, bundleName, made => asyncTempGo = made, parent, bInit);

    public static IEnumerator AsyncAllocateUIPopup(string prefabName, string bundleName, Transform? parent, bool bInit) =>
        AsyncAllocate(prefabName, bundleName, made => asyncTempPopupGo = made, parent, bInit);

    /// <summary>Ends a frame later, when the object has started. Without the template nobody is called.</summary>
    public static IEnumerator AsyncAllocate(string prefabName, string bundleName, Action<SceneObject> callback,
        Transform? parent, bool bInit)
    {
        var made = MakeUI(prefabName, bundleName, parent, bInit);
        if (made == null) yield break;
        callback(made);
        yield return null;
    }

    /// <summary>
    /// Puts a battle model to its place. Human enemies may stand a few steps nearer or farther, except in a recorded battle.
    /// </summary>
    public static void InitializeTransform(Transform trans, bool isPVPEnemyModel)
    {
        var depth = 0;
        if (isPVPEnemyModel && Cache.Me.MatchingStyle != EMatchingStyle.PvpReplay
            && l_SystemVariable.GetData<int>("IsOpenRandomBirth") == 1)
        {
            var reach = l_SystemVariable.GetData<int>("RandomBirthPoint");
            depth = EngineRandom.Range(-reach, reach);
        }
        (trans.LocalPosition, trans.LocalRotation, trans.LocalScale) = (new(0, 0, depth), Quat.None, Vec3.One);
    }

    /// <summary>At the end of the frame.</summary>
    /// <param name="isUI">Else its renderers let go of their materials.</param>
    public static void Destroy(SceneObject? target, bool isUI)
    {
        if (target == null) return;
        if (!isUI)
            foreach (var renderer in target.AllBelow<Renderer>()) renderer.SharedMaterial = null;
        target.Destroy();
    }

    public static void DestroyModel(SceneObject? target) => Destroy(target, false);

    private static SceneObject? MakeUI(string prefabName, string bundleName, Transform? parent, bool bInit)
    {
        var made = Allocate(ResourceLoader.LoadType<SceneObject>(prefabName, bundleName), parent);
        if (made && parent && bInit) (made.Transform.LocalPosition, made.Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        return made;
    }
}
