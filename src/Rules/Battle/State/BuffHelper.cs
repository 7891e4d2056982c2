namespace Rules;

/// <summary>What a buff does by one function, which may stand in several of its three places.</summary>
public static class BuffHelper
{
    public static int getBuffValue(l_Buff buff, SkillFunction function) =>
        Places(buff).Where(place => place.Function == (int)function).Sum(place => place.Value);

    public static bool getBuffTarget(l_Buff buff, SkillFunction function) => Places(buff).Any(place => place.Function == (int)function);

    private static IEnumerable<(int Function, int Value)> Places(l_Buff buff) =>
        [(buff.SkillFuncion1, buff.Value1), (buff.SkillFuncion2, buff.Value2), (buff.SkillFuncion3, buff.Value3)];
}
