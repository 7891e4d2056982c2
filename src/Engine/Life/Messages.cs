using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Calls by method name: messages to objects, clip events, bindings of controls.</summary>
internal static class Messages
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Known = new();

    /// <summary>Calls the method on each of the object's components that has it. True if there was one.</summary>
    public static bool Tell(SceneObject o, string method, object? argument = null)
    {
        var heard = false;
        foreach (var part in o.Components)
            if (!part.IsDead && Find(part.GetType(), method) is { } found)
            {
                heard = true;
                Call(part, found, argument);
            }
        return heard;
    }

    /// <summary>The public method of that name with at most one parameter.</summary>
    public static MethodInfo? Find(Type type, string method) => Known.GetOrAdd((type, method), static key =>
        key.Item1.GetMethods(BindingFlags.Instance | BindingFlags.Public).Where(m => m.Name == key.Item2 && m.GetParameters().Length <= 1)
            .MaxBy(m => m.GetParameters().Length));

    /// <summary>A method without a parameter ignores the argument; numbers, texts and enumerations are turned into what it wants.</summary>
    public static void Call(object target, MethodInfo method, object? argument)
    {
        var wanted = method.GetParameters().FirstOrDefault()?.ParameterType;
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, wanted == null ? null : [Fit(argument, wanted)], null);
    }

    private static object? Fit(object? value, Type wanted) => value == null || wanted.IsInstanceOfType(value) ? value
        : wanted.IsEnum ? value is string name ? Enum.Parse(wanted, name) : Enum.ToObject(wanted, Convert.ToInt64(value, CultureInfo.InvariantCulture))
        : Convert.ChangeType(value, wanted, CultureInfo.InvariantCulture);
}
