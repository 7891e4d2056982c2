/*
 * Shows the cached proposals when there are some, else asks the server; a search puts its own
 * result in their place. These lists pass through Refresh, which keeps the list, draws it sorted
 * and then turns to the waiting guild messages. Joining at once restarts the guild screen, while a
 * mere request strikes the guild from the list.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The guilds that the server proposes, or those found by a name.</summary>
public sealed class GuildRecommendTab : BaseTab
{
    public UIDraggablePanel2 scrollContent;
    public TextInput GuildNameInput;

    /// <summary>The cached list itself, unless a search has replaced it: a guild that was asked is not proposed again.</summary>
    private List<vt_Guild> GuildList = [];

    public override void Show()
    {
        base.Show();
        GuildNameInput.Placeholder = Text(UI_MESSAGE.GuildSerchDefault);
        if (Cache.Me.RecommendGuildList is { } known) Refresh(known);
        else
            GuildRpcHelper.GetGuildList((guilds, _) =>
            {
                // Without a list in the answer the tab shows an empty one.
                if (this) Refresh(guilds ?? []);
            });
    }

    public void FindGuild()
    {
        if (GuildNameInput.Value == "") return;
        GuildRpcHelper.FindGuildList(GuildNameInput.Value, this.Then<List<vt_Guild>>(found =>
        {
            GuildNameInput.Value = "";
            Refresh(found);
        }, () => GuildNameInput.Value = ""));
    }

    private void OnSubmitGuildMember(vt_Guild guild) => GuildRpcHelper.SubmitGuildMember(guild.GuildId, this.Then<bool>(hasJoined =>
    {
        var name = ForeignText.Line(guild.Name);
        if (hasJoined)
        {
            Say(Text(UI_MESSAGE.GuildPopupSuccessJoin, name), GuildForm.Reenter);
            return;
        }
        Say(Text(UI_MESSAGE.GuildPopupRequestJoin, name));
        GuildList.RemoveAll(listed => listed.GuildId == guild.GuildId);
        Refresh(GuildList);
    }));

    private void Refresh(List<vt_Guild> guilds)
    {
        GuildList = guilds;
        // A sorted copy: the kept list holds its order, and the rows still index the list they
        // were drawn from. Types 2, 0, 1 become 0, 1, 2, so CantJoin comes first.
        var shown = guilds.OrderBy(guild => guild.JoinType).ToList();
        scrollContent.Fill<GuildListItem_BeforeJoin>(shown.Count, (row, i) => row.OnSetItemDataForJoin(shown[i], OnSubmitGuildMember));
        // During a tutorial the messages stay in their queue for a later refresh.
        if (TutorialManager.I.IsPlaying) TutorialManager.I.Tell(LessonSignal.ShowForm);
        else GuildForm.CheckPopupMsgs();
    }
}
