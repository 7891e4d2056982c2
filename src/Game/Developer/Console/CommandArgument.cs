using System.Globalization;
using System.Reflection;

namespace Game.Developer;

/// <summary>One value behind the name of a <see cref="Command"/>.</summary>
public sealed record CommandArgument(string Name, Type Type, bool HasDefault, object? Default)
{
    private static readonly string[] yes = ["true", "on", "yes", "1", "온"], no = ["false", "off", "no", "0", "오프"];

    /// <summary>It is filled with who hears of the end, and never typed.</summary>
    public bool IsEnd => Type == typeof(Action<Exception?>);

    /// <summary>What it can be.</summary>
    public string Kinds => Type.IsEnum ? string.Join(", ", Enum.GetNames(Type)) : Type == typeof(bool) ? "on or off" : "a number";

    /// <summary>Reflection gives the number of an enumeration's member.</summary>
    public static CommandArgument Of(ParameterInfo parameter)
    {
        var (type, usual) = (parameter.ParameterType, parameter.HasDefaultValue ? parameter.DefaultValue : null);
        return new(parameter.Name!, type, parameter.HasDefaultValue, type.IsEnum && usual is not null ? Enum.ToObject(type, usual) : usual);
    }

    public bool IsNamed(string name) => !IsEnd && name.Equals(Name, StringComparison.OrdinalIgnoreCase);

    /// <summary>None when the text is no value of it. A switch may also be turned on by its name.</summary>
    public object? Read(string text) =>
        Type == typeof(string) ? text
        : Type == typeof(int) ? int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null
        : Type == typeof(long) ? long.TryParse(text, CultureInfo.InvariantCulture, out var large) ? large : null
        : Type == typeof(float) ? float.TryParse(text, CultureInfo.InvariantCulture, out var share) && float.IsFinite(share) ? share : null
        : Type == typeof(bool) ? Has(yes, text) || IsNamed(text) ? true : Has(no, text) ? false : null
        : Enum.GetNames(Type).Contains(text, StringComparer.OrdinalIgnoreCase) ? Enum.Parse(Type, text, true)
        : null;

    public override string ToString()
    {
        var text = Type.IsEnum ? $"{Name}={string.Join('|', Enum.GetNames(Type))}" : Name;
        return HasDefault ? $"[{text}]" : text;
    }

    private static bool Has(string[] words, string text) => words.Contains(text, StringComparer.OrdinalIgnoreCase);
}
