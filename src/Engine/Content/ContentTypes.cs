using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The classes that templates may name: components, settings and enumerations of the engine and of the assemblies that were registered.</summary>
public static class ContentTypes
{
    private static readonly List<(Assembly Assembly, string Namespace)> sources = [(typeof(ContentTypes).Assembly, "Engine.")];
    private static readonly ConcurrentDictionary<string, Type?> known = [];

    /// <param name="space">Where its classes stand; the game's have no namespace.</param>
    public static void Register(Assembly assembly, string space = "")
    {
        var source = (assembly, space == "" ? "" : space + ".");
        if (sources.Contains(source)) return;
        // What came last is asked first: the game's own class hides an engine class of the same name, as it does in code.
        sources.Insert(0, source);
        known.Clear();
    }

    /// <summary>"Outer.Inner" for a class inside another one.</summary>
    internal static Type? Find(string name) =>
        known.GetOrAdd(name, n => sources.Select(s => s.Assembly.GetType(s.Namespace + n.Replace('.', '+'))).FirstOrDefault(t => t is not null));
}
