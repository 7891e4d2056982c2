using System.Text.RegularExpressions;

namespace Game.Developer;

/// <summary>All that can be typed, by name, and how a line leads to one of them.</summary>
public sealed partial class CommandList(IEnumerable<Command> commands)
{
    public IReadOnlyList<Command> All { get; private set; } = InOrder(commands);

    /// <summary>While the program runs, as a tool of the moment does.</summary>
    /// <exception cref="ArgumentException">The name is taken.</exception>
    public Command AddCommand(string name, Action action) => AddParamCommand(name, action);

    /// <inheritdoc cref="AddCommand"/>
    /// <param name="action">Its parameters are the arguments.</param>
    public Command AddParamCommand(string name, Delegate action)
    {
        if (All.Any(known => known.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            throw new ArgumentException($"There is a command '{name}' already");
        var added = new Command(name, "", action);
        All = InOrder([.. All, added]);
        return added;
    }

    /// <summary>Words stand between spaces, or between quotation marks.</summary>
    /// <exception cref="ArgumentException">There is no such command, or it cannot be run so.</exception>
    public void Run(string line, Action<Command, Exception?> ended)
    {
        var words = WordsOf(line);
        var command = Find(line) ?? throw new ArgumentException($"There is no command '{line.Trim()}': 'help' shows those that there are");
        command.Run(words[command.Name.Split(' ').Length..], failure => ended(command, failure));
    }

    /// <summary>The one with whose whole name the line begins.</summary>
    public Command? Find(string line)
    {
        var words = WordsOf(line);
        return All.Where(one => Begins(words, one)).MaxBy(one => one.Name.Length);
    }

    /// <summary>Those whose name begins so; with a whole name before its arguments, only that one.</summary>
    public IEnumerable<Command> Fitting(string line)
    {
        line = line.TrimStart();
        return All.Where(command => command.Name.StartsWith(line, StringComparison.OrdinalIgnoreCase)
            || line.StartsWith(command.Name + " ", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Adds what all names that begin so have in common, and a space behind the only one.</summary>
    public string Complete(string line)
    {
        var names = Fitting(line).Select(command => command.Name).Where(name => name.Length >= line.TrimStart().Length).ToList();
        if (names.Count == 0) return line;
        var shared = names.Aggregate(static (one, other) => one[..one.Zip(other).TakeWhile(pair => pair.First == pair.Second).Count()]);
        return names.Count == 1 ? shared + " " : shared;
    }

    private static Command[] InOrder(IEnumerable<Command> commands) =>
        [.. commands.OrderBy(command => command.Name, StringComparer.Ordinal)];

    private static List<string> WordsOf(string line) => [.. Words().Matches(line).Select(found => found.Value.Replace("\"", ""))];

    private static bool Begins(List<string> words, Command command) =>
        command.Name.Split(' ') is var name && name.SequenceEqual(words.Take(name.Length), StringComparer.OrdinalIgnoreCase);

    [GeneratedRegex("""[^\s"]*"[^"]*"|\S+""")]
    private static partial Regex Words();
}
