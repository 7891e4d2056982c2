namespace Engine;

/// <summary>An insertion sort, which keeps the order of equals; the lists here are short and nearly sorted.</summary>
internal static class Sorting
{
    public static void By<T>(List<T> list, Comparison<T> compare)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var item = list[i];
            var j = i - 1;
            for (; j >= 0 && compare(list[j], item) > 0; j--) list[j + 1] = list[j];
            list[j + 1] = item;
        }
    }
}
