/*
 * Asks the server for the player's requests at each showing, and draws a row for each with a
 * button to cancel it.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The guilds that have yet to answer the player.</summary>
public sealed class GuildRequestTab : BaseTab
{
    public UIDraggablePanel2 scrollContent;

    private List<vt_Guild> GuildList = [];

    public override void Show()
    {
        base.Show();
        GuildRpcHelper.SubmitGuildList(this.Then<List<vt_Guild>>(Refresh));
    }

    /// <summary>
    /// The row goes only after the player has confirmed and the server has agreed; the shortened
    /// list is made here, without asking again.
    /// </summary>
    private void OnCancelGuildMember(vt_Guild guild) => Ask(Text(UI_MESSAGE.GuildPopupRequestCancel, ForeignText.Line(guild.Name)), () =>
        GuildRpcHelper.CancelGuildMember(guild.GuildId, this.Then(() => Refresh(GuildList.FindAll(one => one.GuildId != guild.GuildId)))));

    private void Refresh(List<vt_Guild> guilds)
    {
        GuildList = guilds;
        scrollContent.Fill<GuildListItem_BeforeJoin>(guilds.Count, (row, i) => row.OnSetItemDataForRequest(guilds[i], OnCancelGuildMember));
    }
}
