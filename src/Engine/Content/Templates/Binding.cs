/*
 * Turns the text of a template field into calls that a control can make. Parse splits the text and
 * resolves each call by reflection to a component class, a method and its arguments; a call that
 * fails is reported and left out, while the others still count. For then ties a binding to a
 * component at or above one control.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// What a template says a control calls: a public method of a game component, with at most one constant. Shared by all copies.
/// </summary>
internal sealed partial record Binding(Type Component, MethodInfo Method, object?[] Arguments)
{
    /// <summary>"ItemSellPopup.OnSell(true); Other.Method". Texts stand in single quotes.</summary>
    public static List<Binding> Parse(FieldText text)
    {
        var bindings = new List<Binding>();
        // Semicolons inside single quotes do not split: "A.Say('x;y'); B.Go" gives two calls.
        foreach (var call in Calls().Matches(text.Value ?? "").Select(m => m.Value.Trim()).Where(c => c != ""))
            if (One(call, text) is { } binding) bindings.Add(binding);
        return bindings;
    }

    /// <summary>The component is looked for on the control's object, then upwards.</summary>
    public Action? For(Component control)
    {
        // The nearest object wins, and on it the first component that fits, subclasses included.
        // Only a void method without arguments can become an Action directly; others go through
        // Invoke, which drops their result.
        for (var t = control.Transform; t is not null; t = t.Parent)
            foreach (var component in t.Owner.Components)
                if (Component.IsInstanceOfType(component))
                    return Arguments.Length == 0 && Method.ReturnType == typeof(void)
                        ? Method.CreateDelegate<Action>(component)
                        : () => Method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, Arguments, null);
        return null;
    }

    private static Binding? One(string call, FieldText text)
    {
        if (Call().Match(call) is not { Success: true } match)
        {
            text.Place.Fault($"{text.Name}: '{call}' is no call like Component.Method or Component.Method(constant)");
            return null;
        }
        var (type, name, constant) = (ContentTypes.Find(match.Groups["type"].Value),
            match.Groups["method"].Value, match.Groups["constant"]);
        if (type is null || !type.IsSubclassOf(typeof(Component)))
        {
            text.Place.Fault($"{text.Name}: there is no component '{match.Groups["type"].Value}'");
            return null;
        }
        // Methods declared in the engine's assembly are left out even when inherited, but a game
        // class's override of one counts.
        var methods = type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
            .Where(m => m.Name == name && m.DeclaringType!.Assembly != typeof(Component).Assembly).ToArray();
        // Fewest parameters first, so an exact overload beats one whose optional parameters must
        // be filled in.
        foreach (var method in methods.OrderBy(m => m.GetParameters().Length))
            if (ArgumentsFor(method.GetParameters(), constant, text) is { } arguments) return new(type, method, arguments);
        text.Place.Fault(methods.Length == 0
            ? $"{text.Name}: {type.Name} has no public method '{name}' of its own"
            : $"{text.Name}: {type.Name}.{name} does not take {(constant.Success ? constant.Value : "nothing")}");
        return null;
    }

    private static object?[]? ArgumentsFor(ParameterInfo[] parameters, Group constant, FieldText text)
    {
        var given = constant.Success ? 1 : 0;
        // For Show(bool on, int count = 3), "Show(true)" gives [true, 3], while "Show" does not
        // fit because on is required.
        if (parameters.Length < given || parameters.Skip(given).Any(p => !p.IsOptional)) return null;
        var rest = parameters.Skip(given).Select(p => p.DefaultValue);
        if (given == 0) return [.. rest];
        var type = parameters[0].ParameterType == typeof(object) ? typeof(string) : parameters[0].ParameterType;
        var isText = constant.Value.StartsWith('\'');
        // Quotes help to choose the overload: '5' fits only string or object, a bare 5 neither.
        if (!PlainValues.Knows(type) || isText != (type == typeof(string))) return null;
        var value = PlainValues.Read(type, text with { Value = isText ? constant.Value[1..^1] : constant.Value });
        return value is null ? null : [value, .. rest];
    }

    [GeneratedRegex(@"(?:'[^']*'|[^;'])+")]
    private static partial Regex Calls();

    /// <summary>
    /// The type reaches to the last dot: "Outer.Inner.Go" is Go of Outer.Inner.
    /// </summary>
    [GeneratedRegex(@"^(?<type>[\w.]+)\.(?<method>\w+)(?:\(\s*(?<constant>'[^']*'|[^()']+)?\s*\))?$")]
    private static partial Regex Call();
}
