namespace Game.Core;

/// <summary>Lists of rows, mostly such as are replaced by what the server sends.</summary>
public static partial class DotNetExtensions
{
    /// <summary>Each list keeps the order of the source.</summary>
    public static Dictionary<TKey, List<T>> ToListDictionary<T, TKey>(this IEnumerable<T> source, Func<T, TKey> keySelector)
        where TKey : notnull =>
        source.GroupBy(keySelector).ToDictionary(group => group.Key, group => group.ToList());

    public static IEnumerable<T> OrEmptyIfNull<T>(this IEnumerable<T>? source) => source ?? [];

    /// <summary>Despite its name, none when nothing fits.</summary>
    public static T? FindSurely<T>(this List<T> source, Predicate<T> predicate) => source.Find(predicate);

    /// <summary>Answers what was removed; none when nothing fits.</summary>
    public static T? RemoveFirst<T>(this List<T> source, Predicate<T> predicate)
    {
        var place = source.FindIndex(predicate);
        if (place < 0) return default;
        var found = source[place];
        source.RemoveAt(place);
        return found;
    }

    /// <summary>Replaces the first that fits; fails when none does.</summary>
    public static void UpdateSurely<T>(this List<T> source, T newElement, Predicate<T> predicate)
    {
        var place = source.FindIndex(predicate);
        if (place < 0) throw new InvalidOperationException("Failed Find an element.");
        source[place] = newElement;
    }

    /// <summary>Replaces the first that fits, or adds it; none changes nothing.</summary>
    public static void Upsert<T>(this List<T> source, T? newElement, Predicate<T> predicate)
    {
        if (newElement is null) return;
        if (source.FindIndex(predicate) is var place and >= 0) source[place] = newElement;
        else source.Add(newElement);
    }

    /// <summary>The new ones take the place of all that fit.</summary>
    public static void Upsert<T>(this List<T> source, IEnumerable<T> newElements, Predicate<T> predicate)
    {
        source.RemoveAll(predicate);
        source.AddRange(newElements);
    }
}
