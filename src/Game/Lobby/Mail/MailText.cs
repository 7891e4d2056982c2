namespace Game.Lobby;

/// <summary>
/// What letters and gifts say. The game's own may be written in code, a text's number and its arguments with commas between, so that
/// everyone reads them in his language. What a player has sent is never taken for code.
/// </summary>
public static class MailText
{
    /// <summary>The title of a letter whose writer gave it none.</summary>
    public const string Untitled = "767";

    private const string Invitation = nameof(UI_MESSAGE.GuildInviteTitle), RaidReward = "1622";
    private const int EndlessDays = 20_000;
    private static readonly string[] Thefts = ["1757", "1758", "1765"];

    public static bool IsFromTheGame(vt_Mail mail) => mail.SenderAccountId == 0;

    public static bool IsInvitation(vt_Mail mail) => IsFromTheGame(mail) && mail.Title == Invitation;

    public static string Sender(vt_Mail mail) => IsFromTheGame(mail) && string.IsNullOrEmpty(mail.SenderName)
        ? Text(UI_MESSAGE.MailFromTheGame)
        : ForeignText.Line(mail.SenderName);

    public static string Title(vt_Mail mail) => (mail.Title ?? "") switch
    {
        Untitled => Text(UI_MESSAGE.NoTitleMail),
        var title when !IsFromTheGame(mail) => Written(title),
        Invitation => Text(UI_MESSAGE.GuildInviteTitle),
        RaidReward => Text(UI_MESSAGE.RaidRewardMailTitle),
        var title => IsTheft(title) ? TitleMaker(title) : title,
    };

    public static string Body(vt_Mail mail)
    {
        var contents = mail.Contents ?? "";
        if (!IsFromTheGame(mail)) return Written(contents);
        if (IsInvitation(mail)) return Text(UI_MESSAGE.GuildInviteMessage, Sender(mail));
        if (mail.Title != RaidReward) return IsTheft(mail.Title ?? "") ? TitleMaker(contents) : contents;
        var ids = Array.ConvertAll(contents.Split(','), part => int.TryParse(part, out var id) ? id : 0);
        return Text(UI_MESSAGE.RaidRewardMailContents, LocalSwitch.GetLocalRaidMessage(ids[0]).Name,
            LocalSwitch.GetLocalItemMessage(ids.ElementAtOrDefault(1)).Name);
    }

    public static string Title(vt_Gift gift) => gift.SenderAccountId == 0 ? TitleMaker(gift.Title ?? "") : Written(gift.Title ?? "");

    /// <summary>Reads a coded text; one that cannot be read stays as it is.</summary>
    public static string TitleMaker(string coded)
    {
        var parts = coded.Split(',');
        if (!int.TryParse(parts[0], out var code) && !parts[0].Contains('{')) return coded;
        var format = code == 0 ? parts[0] : LocalSwitch.GetLocalUIString(code);
        if (parts.Length == 1) return format;
        // Older accounts have letters about quests that are no more.
        if (code == (int)UI_MESSAGE.MailTitle_Quest && int.TryParse(parts[1], out var questId) && l_Quest.Find(questId) is null)
            return Text(UI_MESSAGE.MailTitle_Achievement);
        try
        {
            return string.Format(format, [.. parts.Skip(1).Select((part, place) => Argument((UI_MESSAGE)code, place, part.Trim()))]);
        }
        catch (FormatException)
        {
            return coded;
        }
    }

    /// <summary>Never less than a minute: what the server still lists can still be had.</summary>
    public static string TimeLeft(DateTime expiry)
    {
        var left = expiry - ServerClock.Now;
        if (left.TotalDays > EndlessDays) return Text(UI_MESSAGE.PostBoxPeriodMsg);
        var text = left switch
        {
            { TotalDays: >= 1 } => UI_MESSAGE.DDHHMM_Remain,
            { TotalHours: >= 1 } => UI_MESSAGE.AttendancePopup_connect_02,
            { TotalMinutes: >= 1 } => UI_MESSAGE.AttendancePopup_connect_10,
            _ => UI_MESSAGE.AttendancePopup_connect_11,
        };
        var minutes = left.TotalMinutes < 1 ? "1" : $"{left.Minutes:00}";
        return StringUtilEx.Replace(LocalSwitch.GetLocalUIString(text), new { DD = left.Days, HH = $"{left.Hours:00}", MM = minutes });
    }

    private static bool IsTheft(string title) => Array.Exists(Thefts, title.StartsWith);

    private static string Written(string byPlayer) => Markup.Neutral(ChattingManager.I.ConvertBadWord(byPlayer));

    /// <summary>What is no id of the tables may be a player's name.</summary>
    private static object Argument(UI_MESSAGE code, int place, string part) => (code, int.TryParse(part, out var id)) switch
    {
        (UI_MESSAGE.StealResultMessageSub1, true) when place == 0 && l_Item.Find(id) is not null => ItemMessage.GetItemMessage(id).Name,
        (UI_MESSAGE.MailTitle_Package, true) when l_Item.Find(id) is not null => ItemMessage.GetItemMessage(id).Name,
        (UI_MESSAGE.MailTitle_Package2, true) when l_Product.Find(id) is not null => LocalSwitch.GetLocalShopMessage(id).ProductName,
        (UI_MESSAGE.MailTitle_Quest, true) when l_Quest.Find(id) is not null => LocalSwitch.GetQuestMessage(id).QuestName,
        _ => Written(part),
    };

    private static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);
}
