/*
 * Shows the visitor's or the member's panel, the day's attendance and a row for each member it is
 * given.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The members, and for one of them who has checked in today.</summary>
public sealed class GuildInfoTab : BaseTab
{
    public UIDraggablePanel2 scrollContent;
    public SceneObject VisitorInfoObj, MemeberInfoObj;
    public Label AttendanceCount;

    public void SetGuildMembers(vt_Guild guild, List<vt_GuildMember> members, bool isVisitor)
    {
        (VisitorInfoObj.IsActive, MemeberInfoObj.IsActive) = (isVisitor, !isVisitor);
        var here = members.Count(member => member.IsAttendance);
        // Those present are counted in the list, but the total is the guild's own number, which
        // includes members the list leaves out.
        AttendanceCount.Text = Text(UI_MESSAGE.GuildMainAttendanceCountNumber, here, guild.MemberCount);
        scrollContent.Renew<GuildListItem_MemberList>(members.Count, (row, i) => row.OnSetItemDataForInfoTab(members[i], isVisitor));
    }
}
