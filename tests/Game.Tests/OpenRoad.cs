namespace Game.Tests;

/// <summary>Chapters that no player reaches yet are ridden and looked at like the others.</summary>
public static class OpenRoad
{
    public static void ToItsEnd()
    {
        l_SystemVariable.Find((int)SystemVariable.ChapterOpenLimit)!.Data = $"{l_Chapter.List.Count}";
        l_SystemVariable.TryCache(true);
    }
}
