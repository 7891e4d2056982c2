namespace Rules;

/// <summary>The tabs of the mailbox.</summary>
public enum EMailTab
{
    Gift = 0, Receive = 1, Send = 2, GM = 3,
}

public enum GiftType
{
    AccountGift = 1, PlayerGift = 2,
}

/// <summary>Who speaks in a line of the channel chat.</summary>
public enum ChatType
{
    System = 1, Channel = 2, User = 3, BroadCast = 4, GMTool = 5, Team = 6,
}

public enum GuildChat
{
    GuildChat = 1, GuildLog = 2,
}

public enum TeamChat
{
    TeamChat = 1, TeamRecruit = 2,
}

/// <summary>What a broadcast announces: an item got or evolved.</summary>
public enum BroadCastType
{
    Get = 1, Evolution = 2,
}

public enum GuildAttendanceRewardState
{
    NotExist = 1, Ready = 2, Done = 3,
}

public enum RivalRankingState
{
    None = 0, Start = 1, End = 2, Result = 3, Join = 4, NoMeaning = 5,
}
