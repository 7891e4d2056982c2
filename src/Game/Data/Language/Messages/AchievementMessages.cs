/*
 * Builds the titles and texts of achievements, event achievements and seven-day events from a
 * number. Each lookup tries the message row first and falls back to GetDefaultMessage. Only
 * achievements may borrow words from related rows, through Words.
 */
namespace Game.Data;

using static MissingText;

// Where a text is missing, its number stands. What an achievement counts is described in the Korean table only.

public readonly record struct AchievementMessage(string CodeDesc, string TitleText, string Text)
{
    /// <summary>
    /// Title and text are searched separately, so each may come from a different row, but Data is
    /// always that of id itself. If either is not found, both are dropped for the default.
    /// </summary>
    public static AchievementMessage GetAchievementMessage(int id) =>
        (Words(id, static row => row.TitleText), Words(id, static row => row.Text)) is ({ } title, { } text)
            ? new(l_AchievementMessageKo.Find(id)?.CodeDesc ?? "", title, text.SafeFormat(l_Achievement.Find(id)?.Data ?? 0))
            : GetDefaultMessage(id);

    /// <summary>What has no words of its own shares those of the one before it, or of the lasting ones of its code, where {0} is how often.</summary>
    private static string? Words(int id, Func<IAchievementMessage, string> part)
    {
        // An empty text counts as missing here, so the search goes on.
        if (Own(id) is { } own) return own;
        if (l_Achievement.Find(id) is not { } row) return null;
        // The number must get smaller at each step, which ends the recursion even if rows point at
        // each other.
        if (row.BeforetId > 0 && row.BeforetId < id) return Words(row.BeforetId, part);
        // Takes the last match in table order that has words; it asks Own, not Words, so the
        // search goes no deeper.
        return l_Achievement.List.FindAll(other => other.Type == AchievementType.Accrue && other.Code == row.Code)
            .Select(other => Own(other.Id)).LastOrDefault(words => words is not null);

        string? Own(int of) => IAchievementMessage.Get(of) is { } texts && part(texts) is { Length: > 0 } words ? words : null;
    }

    public static AchievementMessage GetDefaultMessage(int id) =>
        l_Achievement.List is not null && l_Achievement.Find(id) is null
            ? new("", NewThing, NewThingHint)
            : new(Lacking(id), Lacking(id), Lacking(id));
}

public readonly record struct EventAchievementMessage(string CodeDesc, string TitleText, string Text)
{
    /// <summary>
    /// A row without a Korean counterpart keeps its title and text; only CodeDesc becomes the
    /// number.
    /// </summary>
    public static EventAchievementMessage GetAchievementMessage(int id) => IAchievementEventMessage.Get(id) is { } row
        ? new(l_AchievementEventMessageKo.Find(id)?.CodeDesc ?? Lacking(id), row.TitleText, row.Text)
        : GetDefaultMessage(id);

    public static EventAchievementMessage GetDefaultMessage(int id) => new(Lacking(id), Lacking(id), Lacking(id));
}

public readonly record struct SevenDayEventMessage(string CodeDesc, string TitleText, string Text)
{
    public static SevenDayEventMessage GetSevenDayEventMessage(int id) => ISevenDayEventMessage.Get(id) is { } row
        ? new(l_SevenDayEventMessageKo.Find(id)?.CodeDesc ?? Lacking(id), row.TitleText, row.Text)
        : GetDefaultMessage(id);

    /// <summary>
    /// While the table is not loaded, no id can be called new, so the number stands.
    /// </summary>
    public static SevenDayEventMessage GetDefaultMessage(int id) =>
        l_SevenDayEvent.List is not null && l_SevenDayEvent.Find(id) is null
            ? new("", NewThing, NewThingHint)
            : new(Lacking(id), Lacking(id), Lacking(id));
}
