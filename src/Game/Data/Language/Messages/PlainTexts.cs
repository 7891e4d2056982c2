namespace Game.Data;

using static MissingText;

// Texts of one part, asked for as they are. Where a text is missing, its number stands.

public static class UiMessage
{
    public static string GetUIString(int id) => IUiMessage.Get(id)?.Text ?? Lacking(id);
}

public static class SystemMessage
{
    public static string GetSystemMassage(int msgId) => ISystemMessage.Get(msgId)?.Text ?? Lacking(msgId);
    public static string GetSystemMassage(SYSTEM_MESSAGE msgId) => GetSystemMassage((int)msgId);
}

public static class QuestDialog
{
    public static string GetQuestDialog(int dialogId) => IQuestDialog.Get(dialogId)?.Text ?? Lacking(dialogId);
}

public static class EventUiMessage
{
    /// <summary>Events number their texts from 1 without gaps: a number above the count of texts is none.</summary>
    public static string GetUIString(int id) =>
        id > 0 && id <= IEventUiMessage.In(LocalSwitch.CurLocal)?.Count && IEventUiMessage.Get(id) is { } row ? row.Text : Lacking(id);
}
