namespace Rules;

/// <summary>The screen from which a request is made.</summary>
public enum EGamePlace : byte
{
    Lobby, RecentHistory, FriendList, PostBox, CharInfo, Inven, Guild = 30, BattleBase = 100, MatchArena,
    MatchRaid, MatchSingle, InArena, InRaid, InSingle, ArenaResult, SingleResult, RaidResult, Unknown = 255,
}
