namespace Engine;

/// <summary>
/// A pool of lists for a moment's work. They come back, so that what fights switch on and off all the time leaves no garbage.
/// </summary>
internal sealed class LentLists<T>
{
    private readonly Stack<List<T>> free = [];

    public List<T> Take() => free.TryPop(out var list) ? list : [];

    public void Return(List<T> list)
    {
        list.Clear();
        free.Push(list);
    }
}
