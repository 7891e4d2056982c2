namespace Journeys;

/// <summary>Everything of one kind that this program has, by the name of its class.</summary>
internal static class Registered<T> where T : class
{
    public static readonly SortedDictionary<string, Type> All = new(
        typeof(T).Assembly.GetTypes().Where(t => t.IsPublic && !t.IsAbstract && t.IsAssignableTo(typeof(T))).ToDictionary(NameOf),
        StringComparer.OrdinalIgnoreCase);

    public static T? Make(string name) => All.TryGetValue(name, out var type) ? (T)Activator.CreateInstance(type)! : null;

    private static string NameOf(Type type) => type.Name.EndsWith(typeof(T).Name) ? type.Name[..^typeof(T).Name.Length] : type.Name;
}
