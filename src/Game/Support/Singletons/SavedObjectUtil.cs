namespace Game.Support;

/// <summary>The objects that stay when scenes change; a restart of the game ends them.</summary>
public static class SavedObjectUtil
{
    /// <summary>Names of objects that live through a restart too.</summary>
    private static readonly string[] whiteList =
        ["AssetBundleManager", "PatchManager", "SocialManager", "(peltra_callback)", "BluetoothLEReceiver", "DragonBone4RampartOfDusk"];

    private static readonly List<SceneObject> savedObjects = [];

    public static void CallDontDestoryOnLoad(Component component) => CallDontDestoryOnLoad(component.Owner);

    public static void CallDontDestoryOnLoad(SceneObject saved)
    {
        savedObjects.RemoveAll(static gone => !gone);
        savedObjects.Add(saved);
        saved.Survives = true;
    }

    public static void DestoryAll()
    {
        foreach (var saved in savedObjects)
            if (saved && !whiteList.Contains(saved.Name)) saved.Destroy();
        savedObjects.Clear();
    }
}
