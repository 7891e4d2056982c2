namespace Rules;

/// <summary>The tabs of the mailbox.</summary>
public enum EMailTab
{
    Gift, Receive, Send, GM,
}

public enum GiftType
{
    AccountGift = 1, PlayerGift,
}

/// <summary>Who speaks in a line of the channel chat.</summary>
public enum ChatType
{
    System = 1, Channel, User, BroadCast, GMTool, Team,
}

public enum GuildChat
{
    GuildChat = 1, GuildLog,
}

public enum TeamChat
{
    TeamChat = 1, TeamRecruit,
}

/// <summary>What a broadcast announces: an item got or evolved.</summary>
public enum BroadCastType
{
    Get = 1, Evolution,
}

public enum GuildAttendanceRewardState
{
    NotExist = 1, Ready, Done,
}

public enum RivalRankingState
{
    None, Start, End, Result, Join, NoMeaning,
}
