namespace Game.Lobby;

/// <summary>For a player without a guild: those that he may join, those that he has asked, and one of his own.</summary>
public sealed class GuildForm_BeforeJoin : BaseTabForm
{
    public void ShowGuildHelp() => HelpPopup.GoToHelpPopup(GuideCode.Guild);
}
