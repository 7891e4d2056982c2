namespace Game.Lobby;

/// <summary>Where a line was said.</summary>
public enum ChatKind
{
    None, Chat, Guild, TeamRecruit, TeamChat, BroadCast,
}
