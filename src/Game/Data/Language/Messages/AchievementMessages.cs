namespace Game.Data;

using static MissingText;

// Where a text is missing, its number stands. What an achievement counts is described in the Korean table only.

public readonly record struct AchievementMessage(string CodeDesc, string TitleText, string Text)
{
    public static AchievementMessage GetAchievementMessage(int id) => IAchievementMessage.Get(id) is { } row
        ? new(l_AchievementMessageKo.Find(id)?.CodeDesc ?? Lacking(id), row.TitleText, row.Text)
        : GetDefaultMessage(id);

    public static AchievementMessage GetDefaultMessage(int id) =>
        l_Achievement.List is not null && l_Achievement.Find(id) is null
            ? new("", NewThing, NewThingHint)
            : new(Lacking(id), Lacking(id), Lacking(id));
}

public readonly record struct EventAchievementMessage(string CodeDesc, string TitleText, string Text)
{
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

    public static SevenDayEventMessage GetDefaultMessage(int id) =>
        l_SevenDayEvent.List is not null && l_SevenDayEvent.Find(id) is null
            ? new("", NewThing, NewThingHint)
            : new(Lacking(id), Lacking(id), Lacking(id));
}
