namespace Rules;

public sealed partial class l_Achievement
{
    /// <summary>The achievements that are shown to the platform as well, by what they count.</summary>
    public static Dictionary<AchievementCode, List<l_Achievement>>? DicSocialTable { get; set; }

    public static void LoadDictionary()
    {
        if (List.Count > 0)
            DicSocialTable = List.Where(row => row.GameCenterDefine == 1).GroupBy(row => row.Code)
                .ToDictionary(rows => rows.Key, rows => rows.ToList());
    }

    /// <summary>
    /// A set of daily tasks: one of each category, the task to clear them all, and more of any category while the set is
    /// smaller than the setting asks.
    /// </summary>
    public static List<l_Achievement> GetRandomDailyAchievement()
    {
        var wanted = l_SystemVariable.GetData<int>(SystemVariable.DailyAchievementCount);
        var drawn = SelectRandomDailyAchievementFromEachCategory(wanted);
        var others = List.Where(row => row.Type == AchievementType.Daily && drawn.All(taken => taken.Id != row.Id)).ToList();
        var random = new BRRandom();
        while (drawn.Count < wanted && others.Count > 0) Take(GetRandom(others, random));
        return drawn;

        void Take(l_Achievement row)
        {
            drawn.Add(row);
            others.Remove(row);
        }
    }

    public static List<l_Achievement> SelectRandomDailyAchievementFromEachCategory(int targetCount)
    {
        var daily = List.Where(row => row.Type == AchievementType.Daily).ToLookup(row => row.Code == AchievementCode.ClearDailyMission);
        var random = new BRRandom();
        var drawn = from row in daily[false]
                    where row.Category >= 1 && row.Category <= targetCount
                    group row by row.Category into category
                    orderby category.Key
                    select GetRandom([.. category], random);
        return [.. drawn, daily[true].Single()];
    }

    public static l_Achievement GetRandom(List<l_Achievement> rows, BRRandom random) => rows[random.Next(rows.Count)];
}
