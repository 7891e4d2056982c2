namespace Game.Lobby;

/// <summary>What has been said in one place, newest first. The oldest lines give way, however long the talk goes on.</summary>
public sealed class ChatLines<T> : IReadOnlyList<T>
{
    public const int Most = 200;

    private readonly List<T> lines = [];

    public int Count => lines.Count;
    public T this[int index] => lines[index];

    public void Push(T line)
    {
        if (lines.Count == Most) lines.RemoveAt(Most - 1);
        lines.Insert(0, line);
    }

    public void Clear() => lines.Clear();
    public void RemoveAll(Predicate<T> isUnwanted) => lines.RemoveAll(isUnwanted);

    public IEnumerator<T> GetEnumerator() => lines.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
