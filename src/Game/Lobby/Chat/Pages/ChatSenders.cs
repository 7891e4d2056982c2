/*
 * Turns the three kinds of chat line into one vt_Profile, so that ChatNormalItem can draw them and
 * open the player card in the same way. Each call builds a new profile; what is not set here, such
 * as IsOnline, stays as a new one has it.
 */
namespace Game.Lobby;

/// <summary>Who has said a line, as far as the line tells.</summary>
public static class ChatSenders
{
    /// <summary>
    /// The PlayerId decides on which side the line stands, and a zero in it or in AccountId keeps
    /// the card shut.
    /// </summary>
    public static vt_Profile Sender(this ChatMessage said) => new()
    {
        AccountId = said.AccountId, PlayerId = said.SenderNumber, PlayerName = said.SenderName, Level = said.Level, MyRank = said.MyRank,
        ArenaRank = said.ArenaLevel, ProfileImage = said.ProfileImage, ProfileFrame = said.ProfileFrame, GuildId = said.GuildId,
        GuildName = said.GuildName,
    };

    public static vt_Profile Sender(this GuildMessage said) => new()
    {
        AccountId = said.AccountId, PlayerId = said.PlayerId, PlayerName = said.PlayerName, Level = said.Level, MyRank = said.MyRank,
        ArenaRank = said.ArenaLevel, ProfileImage = said.ProfileImage, ProfileFrame = said.ProfileFrame, GuildId = said.GuildId,
        GuildName = said.GuildName,
    };

    public static vt_Profile Sender(this TeamInviteMessage said) => new()
    {
        AccountId = said.AccountId, PlayerId = said.PlayerId, PlayerName = said.PlayerName, Level = said.Level, MyRank = said.MyRank,
        ArenaRank = said.ArenaLevel, ProfileImage = said.ProfileImage, ProfileFrame = said.ProfileFrame, GuildId = said.GuildId,
        GuildName = said.GuildName,
    };
}
