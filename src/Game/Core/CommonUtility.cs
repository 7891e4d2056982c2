using System.Globalization;

public static class CommonUtility
{
    private const int EnemyJoystick = 29;

    private static readonly string[] Units = ["KB", "MB", "GB"];

    /// <summary>Puts a whole tree on a layer. Parts that take the enemy's joystick stay on their own.</summary>
    public static void ChangeLayersRecursively(Transform trans, int layerNo)
    {
        trans.Owner.Layer = layerNo;
        foreach (var child in trans.Children) ChangeLayersRecursively(child, child.Owner.Name == "JoystickCollider" ? EnemyJoystick : layerNo);
    }

    /// <summary>The first active one, itself included, with exactly this name.</summary>
    public static Transform? FindChildObjectByName(Transform target, string objname) => Find(target, name => name == objname);

    /// <summary>The first active one, itself included, whose name contains the text.</summary>
    public static Transform? FindChildObjectByKey(Transform target, string findName) => Find(target, name => name.Contains(findName));

    /// <summary>"1.50 MB".</summary>
    /// <param name="size">Kilobytes.</param>
    public static string formatBytes(int size)
    {
        var (shown, unit) = ((double)size, 0);
        for (; size > 1023 && unit < Units.Length - 1; size /= 1024, unit++) shown = size / 1024.0;
        return string.Create(CultureInfo.InvariantCulture, $"{shown:0.00} {Units[unit]}");
    }

    private static Transform? Find(Transform target, Predicate<string> test) => Array.Find(target.AllBelow<Transform>(), t => test(t.Owner.Name));
}
