using System.Reflection;

namespace Engine;

/// <summary>
/// The classes that templates may name: components and settings of the engine and of the assemblies that were registered.
/// </summary>
public static class ContentTypes
{
    private static readonly HashSet<(Assembly, string)> sources = [];
    private static Dictionary<string, Type> known = [];

    static ContentTypes() => Register(typeof(ContentTypes).Assembly);

    /// <summary>Templates name a class without its namespace, so that it can move to another room.</summary>
    /// <param name="space">Takes only the classes of this namespace.</param>
    public static void Register(Assembly assembly, string space = "")
    {
        if (!sources.Add((assembly, space))) return;
        // What came last wins: the game's own class hides an engine class of the same name, as it does in code.
        var more = new Dictionary<string, Type>(known);
        foreach (var type in assembly.GetTypes())
            if (space == "" || type.Namespace == space)
                more[NameOf(type)] = type;
        known = more;
    }

    /// <summary>"Outer.Inner" for a class inside another one.</summary>
    internal static Type? Find(string name) => known.GetValueOrDefault(name);

    private static string NameOf(Type type) => type.DeclaringType is { } outer ? $"{NameOf(outer)}.{type.Name}" : type.Name;
}
