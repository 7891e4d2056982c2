using Game.Tests.Balance;

namespace Game.Tests;

/// <summary>Chapters that no player reaches yet are ridden and looked at like the others.</summary>
public static class OpenRoad
{
    /// <summary>Those that have stages. Each has a raid of its number.</summary>
    public static IEnumerable<int> Chapters => Enumerable.Range(1, Directory.GetFiles(
        Path.Combine(ContentTables.Content, "tables"), "l_Stage.Chapter*.csv", SearchOption.AllDirectories).Length);

    public static void ToItsEnd() => To(l_Chapter.List.Count);

    public static void To(int chapter)
    {
        l_SystemVariable.Find((int)SystemVariable.ChapterOpenLimit)!.Data = $"{chapter}";
        l_SystemVariable.TryCache(true);
    }
}
