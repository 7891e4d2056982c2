namespace Game.Tutorial;

using static QuestCode;

/// <summary>Where the goal of a quest is pursued.</summary>
public enum QuestPlace { Elsewhere, Arena, Stage, Raid, Campaign, Bag }

/// <summary>What the name of a quest's code tells about it.</summary>
public static class QuestGoal
{
    private static readonly Dictionary<int, QuestCode> Victories =
        Enum.GetValues<QuestCode>().Where(IsVictory).ToDictionary(code => code.Stage().StageId);

    public static QuestPlace Place(this QuestCode code) => code switch
    {
        IceHeadShot2 or Steal3 or Emoticon3 or NationalRankPoint10 or ShortHeadShot3 => QuestPlace.Arena,
        EnchantAnyGear or LimitBreak or AllPartRareEquip or GoldEnchant or SetItem5 or CostumeAllS or SellGuide => QuestPlace.Bag,
        _ when Says(code, "Arena") => QuestPlace.Arena,
        _ when Says(code, "by") => QuestPlace.Stage,
        _ when Says(code, "Raid") => QuestPlace.Raid,
        _ when Says(code, "Campaign") => QuestPlace.Campaign,
        _ => QuestPlace.Elsewhere,
    };

    /// <summary>Of a code like Clear3by4: chapter 3, and the fourth stage in it.</summary>
    public static ChapterAndStage Stage(this QuestCode code)
    {
        var halves = $"{code}".Split("by");
        return new(int.Parse([.. halves[0].Where(char.IsAsciiDigit)]), int.Parse(halves[1]));
    }

    /// <summary>Winning its stage is all that it asks for.</summary>
    public static bool IsVictory(this QuestCode code) =>
        code.Place() == QuestPlace.Stage && $"{code}".StartsWith("Clear", StringComparison.Ordinal);

    /// <summary>That it must be; none where any will do.</summary>
    public static int? Raid(this QuestCode code) => code switch
    {
        Clear6Rank1Raid => 6,
        ClearHeroRaid1 => l_Raid.FirstHeroic,
        _ => null,
    };

    /// <summary>The quest that a victory in this stage fulfils.</summary>
    public static QuestCode? Victory(int stageId) =>
        Victories.TryGetValue(stageId, out var code) ? code : null;

    private static bool Says(QuestCode code, string word) => $"{code}".IndexOf(word, StringComparison.Ordinal) > 0;
}

public readonly record struct ChapterAndStage(int Chapter, int Stage)
{
    public int StageId => (Chapter - 1) * PVEDataHelper.StagesOfChapter + Stage;
}
