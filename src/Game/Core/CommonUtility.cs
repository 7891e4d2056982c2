using System.Globalization;

namespace Game.Core;

public static class CommonUtility
{
    private static readonly string[] Units = ["KB", "MB", "GB"];

    /// <summary>A file of the saved data; at its first use it is copied there from those that came with the program.</summary>
    public static byte[] ReadFile(string fileName) => File.ReadAllBytes(SavedCopy(fileName, false));

    /// <param name="bForce">Copy it again, over the one that is there.</param>
    public static string ReadFileString(string fileName, bool bForce) => File.ReadAllText(SavedCopy(fileName, bForce));

    public static string[] ReadFileLines(string fileName) => File.ReadAllLines(SavedCopy(fileName, false));

    /// <summary>Whole or not at all; without a source nothing happens.</summary>
    public static void CopySave(string path, string sourcePath)
    {
        if (File.Exists(sourcePath)) Files.WriteWhole(path, File.ReadAllBytes(sourcePath));
    }

    /// <summary>Puts a whole tree on a layer. Parts that take the enemy's joystick stay on their own.</summary>
    public static void ChangeLayersRecursively(Transform trans, int layerNo)
    {
        trans.Owner.Layer = layerNo;
        foreach (var child in trans.Children)
            ChangeLayersRecursively(child, child.Owner.Name == "JoystickCollider" ? Layers.EnemyJoystick : layerNo);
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

    private static string SavedCopy(string fileName, bool isRenewed)
    {
        var path = Files.Inside(Files.Data, fileName);
        if (isRenewed || !File.Exists(path)) CopySave(path, Files.Inside(Path.Combine(Files.Package, "assets"), fileName));
        return path;
    }

    private static Transform? Find(Transform target, Predicate<string> test) =>
        Array.Find(target.AllBelow<Transform>(), t => test(t.Owner.Name));
}
