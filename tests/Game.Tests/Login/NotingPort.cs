namespace Game.Tests.Login;

/// <summary>A device or a store's kit that writes down what it is asked.</summary>
internal sealed class NotingPort : INativePort
{
    public readonly List<string> Calls = [];
    /// <summary>An exception is thrown.</summary>
    public readonly Dictionary<string, object> Answers = [];

    public object? Call(string method, params object[] arguments)
    {
        Calls.Add(string.Join(' ', [method, .. arguments]));
        return Answers.GetValueOrDefault(method) is var answer && answer is Exception failure ? throw failure : answer;
    }
}
