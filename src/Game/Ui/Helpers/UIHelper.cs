namespace Game.Ui;

/// <summary>The small jobs that all screens share. Here: finding what a template holds; a miss gives none and a warning.</summary>
public static partial class UIHelper
{
    public static Transform? FindChild(SceneObject? parent, string path)
    {
        if (parent == null) return Missing<Transform>("Obj is NULL!");
        return parent.Child(path) is var child && child ? child : Missing<Transform>("The object is missing in this route : " + path);
    }

    /// <summary>An empty path means the parent itself.</summary>
    public static T? GetComponent<T>(Transform? parent, string path) where T : class =>
        _GetComponent<T>(parent == null || path == "" ? parent : FindChild(parent.Owner, path));

    public static T? GetComponent<T>(SceneObject? parent, string path) where T : class =>
        _GetComponent<T>(parent == null || path == "" ? null : FindChild(parent, path));

    public static T? _GetComponent<T>(Transform? place) where T : class =>
        place == null ? Missing<T>("Trans is NULL!") : place.Get<T>() ?? Missing<T>("The component is missing in this route");

    /// <summary>0 for a setting that the table lacks.</summary>
    public static int GetSystemVariable(SystemVariable type) => StringUtilEx.ToInt32(l_SystemVariable.Find((int)type)?.Data);

    private static T? Missing<T>(string warning) where T : class
    {
        EngineLog.Write(LogKind.Warning, warning);
        return null;
    }
}
