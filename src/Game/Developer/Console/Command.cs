using System.Globalization;
using System.Reflection;

namespace Game.Developer;

/// <summary>Something to type: one or more words, and behind them the parameters of a method, in their order or each as NAME=VALUE.</summary>
public sealed class Command
{
    private static readonly string[] yes = ["true", "on", "yes", "1", "온"], no = ["false", "off", "no", "0", "오프"];

    private readonly Func<object?[], object?> run;

    /// <param name="about">What it does, in a few words.</param>
    /// <param name="action">A parameter for a failure is no argument: the command has ended when that is called.</param>
    public Command(string name, string about, Delegate action)
        : this(name, about, action.Method.GetParameters(), values => action.DynamicInvoke(values))
    {
    }

    private Command(string name, string about, ParameterInfo[] parameters, Func<object?[], object?> run) =>
        (Name, About, Parameters, this.run) = (name, about, parameters, run);

    public string Name { get; }
    public string About { get; }
    /// <summary>Says why it cannot be done now.</summary>
    public Func<string?> Obstacle { get; init; } = static () => null;
    /// <summary>Runs after a success, before that is told.</summary>
    public Action<Action<Exception?>> Afterwards { get; init; } = static ended => ended(null);

    /// <summary>Those that may be left out stand in brackets.</summary>
    public string Usage => string.Join(' ', Arguments.Select(one => one.HasDefaultValue ? $"[{Told(one)}]" : Told(one)));

    public IEnumerable<ParameterInfo> Arguments => Parameters.Where(one => !IsEnd(one));

    private ParameterInfo[] Parameters { get; }

    /// <summary>Its arguments are those with which a T is made.</summary>
    public static Command With<T>(string name, string about, Action<T> action)
    {
        var maker = typeof(T).GetConstructors().Single();
        return new(name, about, maker.GetParameters(), values =>
        {
            action((T)maker.Invoke(values));
            return null;
        });
    }

    /// <param name="ended">Hears of the end of a command that tells it: the failure, or none.</param>
    /// <exception cref="ArgumentException">A word is no value of its argument, or there are too many or too few.</exception>
    public void Run(IReadOnlyList<string> words, Action<Exception?> ended)
    {
        var values = Read(words, failure =>
        {
            if (failure is null) Afterwards(ended);
            else ended(failure);
        });
        if (Obstacle() is { } obstacle) throw new ArgumentException(obstacle);
        try
        {
            run(values);
        }
        catch (TargetInvocationException e) when (e.InnerException is { } failure)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(failure);
        }
    }

    private object?[] Read(IReadOnlyList<string> words, Action<Exception?> ended)
    {
        var given = new string?[Parameters.Length];
        foreach (var word in words)
        {
            var parts = word.Split('=', 2);
            var place = parts.Length == 2 ? Array.FindIndex(Parameters, one => IsNamed(one, parts[0])) : -1;
            var value = place < 0 ? word : parts[1];
            if (place < 0) place = Array.FindIndex(Parameters, one => !IsEnd(one) && given[one.Position] is null);
            if (place < 0) throw Wrong($"has nothing to do with '{word}'");
            given[place] = value;
        }
        return [.. Parameters.Select(one => IsEnd(one) ? ended
            : given[one.Position] is { } text ? Convert(one, text)
            : one.HasDefaultValue ? Default(one) : throw Wrong($"needs '{one.Name}'"))];
    }

    private object Convert(ParameterInfo wanted, string text)
    {
        var type = wanted.ParameterType;
        object? value =
            type == typeof(string) ? text
            : type == typeof(int) && int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
            : type == typeof(long) && long.TryParse(text, CultureInfo.InvariantCulture, out var large) ? large
            : type == typeof(bool) && (Has(yes, text) || IsNamed(wanted, text)) ? true
            : type == typeof(bool) && Has(no, text) ? false
            : type.IsEnum && Array.Find(Enum.GetNames(type), name => name.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } member ? Enum.Parse(type, member)
            : null;
        var known = type.IsEnum ? $", but {string.Join(", ", Enum.GetNames(type))}" : type == typeof(bool) ? ", but on or off" : ", but a number";
        return value ?? throw Wrong($"takes no '{text}' as {wanted.Name}{known}");
    }

    private ArgumentException Wrong(string what) => new($"'{Name}' {what}. It is typed: {Name} {Usage}");

    /// <summary>Reflection gives the number of a member.</summary>
    private static object? Default(ParameterInfo one) =>
        one.ParameterType.IsEnum ? Enum.ToObject(one.ParameterType, one.DefaultValue!) : one.DefaultValue;

    private static string Told(ParameterInfo one) =>
        one.ParameterType.IsEnum ? $"{one.Name}={string.Join('|', Enum.GetNames(one.ParameterType))}" : one.Name!;

    private static bool IsEnd(ParameterInfo one) => one.ParameterType == typeof(Action<Exception?>);
    private static bool IsNamed(ParameterInfo one, string name) => !IsEnd(one) && name.Equals(one.Name, StringComparison.OrdinalIgnoreCase);
    private static bool Has(string[] words, string text) => words.Contains(text, StringComparer.OrdinalIgnoreCase);
}
