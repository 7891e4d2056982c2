using System.Reflection;

namespace Game.Support;

/// <summary>Copies of records with everything that they hold.</summary>
public static class ObjectCopier
{
    private static readonly MethodInfo Memberwise =
        typeof(object).GetMethod("MemberwiseClone", BindingFlags.NonPublic | BindingFlags.Instance)!;

    /// <summary>What the source reaches twice is copied once and shared in the copy too.</summary>
    /// <param name="postProcessor">Gets the copy before the caller does.</param>
    public static T Clone<T>(T source, Action<T>? postProcessor = null)
    {
        var copy = (T)Copy(source, new(ReferenceEqualityComparer.Instance))!;
        if (copy is not null) postProcessor?.Invoke(copy);
        return copy;
    }

    public static List<T> CloneList<T>(IEnumerable<T> source, Action<T>? postProcessor = null) =>
        [.. source.Select(one => Clone(one, postProcessor))];

    private static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source is null or string or Type or Delegate or EngineObject || source.GetType().IsPrimitive || source.GetType().IsEnum)
            return source;
        if (copies.TryGetValue(source, out var known)) return known;
        var copy = copies[source] = Memberwise.Invoke(source, null)!;
        if (copy is Array array)
        {
            for (var i = 0; i < array.Length; i++) array.SetValue(Copy(array.GetValue(i), copies), i);
            return copy;
        }
        for (var type = source.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(copy, Copy(field.GetValue(source), copies));
        return copy;
    }
}
