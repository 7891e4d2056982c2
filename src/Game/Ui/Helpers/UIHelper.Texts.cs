namespace Game.Ui;

public static partial class UIHelper
{
    private static readonly (UI_MESSAGE Name, UI_MESSAGE Colour)[] RankTexts =
    [
        (UI_MESSAGE.ItemGradeTextColor_00, UI_MESSAGE.ItemGrade0String),
        (UI_MESSAGE.ItemGradeTextColor_01, UI_MESSAGE.ItemGrade1String),
        (UI_MESSAGE.ItemGradeTextColor_02, UI_MESSAGE.ItemGrade2String),
        (UI_MESSAGE.ItemGradeTextColor_03, UI_MESSAGE.ItemGrade3String),
        (UI_MESSAGE.ItemGradeTextColor_04, UI_MESSAGE.ItemGrade4String),
        (UI_MESSAGE.ItemGradeTextColor_05, UI_MESSAGE.ItemGrade5String),
    ];

    /// <summary>A text with its values filled in.</summary>
    public static string GetLocalSwitchUI(UI_MESSAGE id, params object[] args) =>
        args.Length == 0 ? LocalSwitch.GetLocalUIString(id) : LocalSwitch.GetLocalUIString(id).SafeFormat(args);

    /// <summary>As it stands beside a rider's name.</summary>
    public static string GetLevelText(int level) =>
        LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LEVEL_FORM).Replace("@VALUE@", $"{level}");

    public static string TextCommaFormat(object value) => $"{value:#,0}";

    public static string TextFormat(object value, string format) => format.SafeFormat(value);

    /// <summary>A text without the separator gives none, not one piece.</summary>
    public static string[]? StringSplit(string text, char separator) => text.Contains(separator) ? text.Trim().Split(separator) : null;

    /// <summary>An item's id and a count; none when that is not what the text holds.</summary>
    public static PassBuyLevelItem? GetPassBuyLevelItem(string text, char separator) => RewardText.Entry(text, separator);

    /// <summary>The name of an item's rank, in its colour.</summary>
    public static string GetGradeText(int rank) => GetLocalSwitchUI(RankTexts[IsRank(rank) ? rank : 1].Name);

    public static string GetRankColorStr(string text, int rank)
    {
        if (IsRank(rank)) return GetLocalSwitchUI(RankTexts[rank].Colour, text);
        EngineLog.Write(LogKind.Warning, $"Rank is ( {rank} )! This is Default Value! Check it!");
        return text;
    }

    public static string GetGradeColorForChat(ItemRank rank, string text) => rank switch
    {
        ItemRank.Rare => $"[5FA110]{text}[-]",
        ItemRank.Hero => $"[258CE5]{text}[-]",
        ItemRank.Legend => $"[B552FE]{text}[-]",
        _ => $"[A28E79]{text}[-]",
    };

    /// <summary>Red when it is less than the other, else green.</summary>
    public static string GetChangeColorTextCompareValue(int value, int other) =>
        $"{ItemInfoParser.GetPositiveAndNegativeColor(value >= other)}{value}[-]";

    /// <summary>Fills in when a special option acts.</summary>
    public static string GetLocalSpecialCondition(string text, l_SpecialOptionCondition? condition) => condition is null ? text : text
        .Replace("<CONDITIONVALUE>", $"{condition.ConditionfunctionValue}")
        .Replace("<PROBABILITY>", $"{condition.Percent}")
        .Replace("<MAXCOUNT>", $"{condition.MaxCount}")
        .Replace("<CONTINUOSCOUNT>", $"{condition.ContinuosCount}");

    /// <summary>Fills in what a special option does; the marks of an effect that is missing stay.</summary>
    public static string GetLocalSpecialEffect(
        string text, l_SpecialOptionEffect? first, l_SpecialOptionEffect? second, l_SpecialOptionEffect? third) =>
        WithEffect(WithEffect(WithEffect(text, first, 1), second, 2), third, 3);

    public static string GetSpecialOptionTitle(l_SpecialOption option) =>
        $"{LocalSwitch.GetSpecialOptionMessage(option.Category).NAME} {GetLocalSwitchUI(UI_MESSAGE.LevelNum, option.Level)}";

    /// <summary>What a special option does at its level, with all figures filled in.</summary>
    public static string GetSpecialOptionDescription(l_SpecialOption option) => GetLocalSpecialEffect(
        GetLocalSpecialCondition(
            LocalSwitch.GetSpecialOptionMessage(option.Category).DESC, l_SpecialOptionCondition.Find(option.ConditionID)),
        l_SpecialOptionEffect.Find(option.EffectID1),
        l_SpecialOptionEffect.Find(option.EffectID2),
        l_SpecialOptionEffect.Find(option.EffectID3));

    /// <summary>A stat's stored value as a player reads it, with its unit.</summary>
    public static string GetStatValueText(StatOption stat, int value) =>
        LocalSwitch.GetLocalStatOptionMessage((int)stat).Data.SafeFormat(PresetDataHelper.GetOptionValue(stat, value));

    private static bool IsRank(int rank) => rank >= 0 && rank < RankTexts.Length;

    private static string WithEffect(string text, l_SpecialOptionEffect? effect, int number) => effect is null ? text : text
        .Replace($"<TIME{number}>", $"{effect.TimeMS / 1000}")
        .Replace($"<CYCLE{number}>", $"{effect.CycleMS / 1000}")
        .Replace($"<SPECIALVALUE{number}>", $"{effect.SpecialValue}")
        .Replace($"<OVERLAP{number}>", $"{effect.MaxOverlap}");
}
