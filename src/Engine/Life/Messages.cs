using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Calls by method name, through reflection: messages to objects and clip events.</summary>
internal static class Messages
{
    private static readonly ConcurrentDictionary<(Type Type, string Name, int Arguments), MethodInfo?> Known = new();

    /// <summary>Calls the method on each of the object's components that has it.</summary>
    public static void Tell(SceneObject o, string method, object? argument = null)
    {
        foreach (var part in o.Components)
            if (!part.IsDead && Find(part.GetType(), method, argument == null ? 0 : 1) is { } found)
                Call(part, found, argument);
    }

    /// <summary>The public method of that name with at most one parameter; of two the one that fits the call.</summary>
    private static MethodInfo? Find(Type type, string method, int arguments) => Known.GetOrAdd((type, method, arguments), static key =>
        key.Type.GetMember(key.Name, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public).Cast<MethodInfo>()
            .Where(m => m.Name == key.Name && m.GetParameters().Length <= 1)
            .MinBy(m => Math.Abs(m.GetParameters().Length - key.Arguments)));

    /// <summary>A method without a parameter ignores the argument; numbers, texts and enumerations are turned into what it wants.</summary>
    private static void Call(object target, MethodInfo method, object? argument)
    {
        var wanted = method.GetParameters().FirstOrDefault()?.ParameterType;
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, wanted == null ? null : [Fit(argument, wanted)], null);
    }

    private static object? Fit(object? value, Type wanted) => value == null || wanted.IsInstanceOfType(value) ? value
        : wanted.IsEnum && value is string name ? Enum.Parse(wanted, name)
        : wanted.IsEnum ? Enum.ToObject(wanted, Convert.ToInt64(value, CultureInfo.InvariantCulture))
        : Convert.ChangeType(value, wanted, CultureInfo.InvariantCulture);
}
