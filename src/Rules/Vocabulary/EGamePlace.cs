namespace Rules;

/// <summary>The screen from which a request is made.</summary>
public enum EGamePlace : byte
{
    Lobby = 0, RecentHistory = 1, FriendList = 2, PostBox = 3, CharInfo = 4, Inven = 5, Guild = 30, BattleBase = 100, MatchArena = 101,
    MatchRaid = 102, MatchSingle = 103, InArena = 104, InRaid = 105, InSingle = 106, ArenaResult = 107, SingleResult = 108,
    RaidResult = 109, Unknown = 255,
}
