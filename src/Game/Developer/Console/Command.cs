using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Game.Developer;

/// <summary>Something to type: one or more words, and behind them its arguments, in their order or each as NAME=VALUE.</summary>
public sealed class Command
{
    private readonly CommandArgument[] arguments;
    private readonly Action<object?[]> run;

    /// <param name="about">What it does, in a few words.</param>
    /// <param name="action">Its parameters are the arguments. One for a failure is none: the command has ended when that is called.</param>
    public Command(string name, string about, Delegate action)
        : this(name, about, [.. action.Method.GetParameters().Select(CommandArgument.Of)], values => action.DynamicInvoke(values))
    {
    }

    private Command(string name, string about, CommandArgument[] arguments, Action<object?[]> run)
    {
        Name = name;
        About = about;
        this.arguments = arguments;
        this.run = run;
    }

    public string Name { get; }
    public string About { get; }
    /// <summary>Says why it cannot be done now.</summary>
    public Func<string?> Obstacle { get; init; } = static () => null;
    /// <summary>Runs after a success, before that is told.</summary>
    public Action<Action<Exception?>> Afterwards { get; init; } = static ended => ended(null);

    /// <summary>Those that may be left out stand in brackets.</summary>
    public string Usage => string.Join(' ', arguments.Where(one => !one.IsEnd));
    public bool NeedsNumber => arguments.Any(one => one.Type == typeof(int) && !one.HasDefault);

    /// <summary>Its arguments are the fields of a T, none of which must be given.</summary>
    public static Command With<T>(string name, string about, Action<T> action) where T : new()
    {
        var (fields, usual) = (typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public), new T());
        var arguments = fields.Select(field => new CommandArgument(field.Name, field.FieldType, true, field.GetValue(usual)));
        return new(name, about, [.. arguments], values =>
        {
            var settings = new T();
            foreach (var (field, value) in fields.Zip(values)) field.SetValue(settings, value);
            action(settings);
        });
    }

    /// <param name="ended">Hears of the end of a command that tells it: the failure, or none.</param>
    /// <exception cref="ArgumentException">The words do not fit the arguments, or it cannot be done now.</exception>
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
            ExceptionDispatchInfo.Throw(failure);
        }
    }

    private object?[] Read(IReadOnlyList<string> words, Action<Exception?> ended)
    {
        var given = new string?[arguments.Length];
        foreach (var word in words)
        {
            var parts = word.Split('=', 2);
            var named = parts.Length == 2 ? Array.FindIndex(arguments, one => one.IsNamed(parts[0])) : -1;
            var place = named >= 0 ? named : Array.FindIndex(arguments, one => !one.IsEnd && given[Array.IndexOf(arguments, one)] is null);
            if (place < 0) throw Wrong($"has nothing to do with '{word}'");
            given[place] = named >= 0 ? parts[1] : word;
        }
        return [.. arguments.Zip(given, (one, text) => one.IsEnd ? ended
            : text is null ? one.HasDefault ? one.Default : throw Wrong($"needs '{one.Name}'")
            : one.Read(text) ?? throw Wrong($"takes no '{text}' as {one.Name}, but {one.Kinds}"))];
    }

    private ArgumentException Wrong(string what) => new($"'{Name}' {what}. It is typed: {Name} {Usage}");
}
