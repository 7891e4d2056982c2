/*
 * Draws one guild member in a row that has two alternative parts. Each of the two OnSetItemData
 * methods first calls SetData, which fills what both share and shows only the part it is given,
 * and then fills that part. The buttons act on the member drawn last, through ProfileInfo and
 * manage.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>A member: among the others, or as the guild's leaders see him.</summary>
public sealed class GuildListItem_MemberList : GuildRiderRow
{
    public Sprite GuildManagerSpr;
    public Label BattleGoldLabel, ExpFundTextLabel, ExpFundLabel;
    public SceneObject GuildInfoObj, GuildEditObj, AttendanceObj, ManagementBtnObj, PostBtnObj, FriendlyMatchObj;

    private Action? manage;

    public void OnSetItemDataForInfoTab(vt_GuildMember member, bool isVisitor)
    {
        SetData(member, isVisitor, GuildInfoObj);
        BattleGoldLabel.Text = UIHelper.TextCommaFormat(member.Fund);
        AttendanceObj.IsActive = !isVisitor && member.IsAttendance;
    }

    /// <param name="onManage">None for a player who may not.</param>
    public void OnSetItemDataForEditTab(vt_GuildMember member, bool showsExp, Action? onManage)
    {
        SetData(member, false, GuildEditObj);
        ExpFundTextLabel.Text = Text(showsExp ? UI_MESSAGE.GuildManageSortExpButton : UI_MESSAGE.GuildManageSortGoldButton);
        // The same flag picks the caption and the number, so the two must change together.
        ExpFundLabel.Text = UIHelper.TextCommaFormat(showsExp ? member.Exp : member.Fund);
        (manage, ManagementBtnObj.IsActive) = (onManage, onManage is not null && member.Grade != (int)GuildForm.MemberGrade.Master);
    }

    public void OnPostShow() => PostSendPopUp.Open(ProfileInfo.PlayerName);

    public void OnClickFriendlyMatch() => FriendActions.Challenge(ProfileInfo.PlayerId);

    public void OnManageMember() => manage?.Invoke();

    private void SetData(vt_GuildMember member, bool isVisitor, SceneObject part)
    {
        // Comes first because it sets ProfileInfo, from which the row's buttons take the player.
        OnSetData(member.Profile);
        var isMaster = member.Grade == (int)GuildForm.MemberGrade.Master;
        (GuildInfoObj.IsActive, GuildEditObj.IsActive) = (part == GuildInfoObj, part == GuildEditObj);
        GuildManagerSpr.Owner.IsActive = member.Grade > (int)GuildForm.MemberGrade.Normal;
        // Set for ordinary members too, whose badge is hidden by the line before. Above Normal,
        // the master gets the first picture and the others the second.
        GuildManagerSpr.Picture = isMaster ? "Mark_GuildLeader_01" : "Mark_GuildLeader_02";
        // A visitor can write to the master only; members get no post button here.
        PostBtnObj.IsActive = isVisitor && isMaster;
        FriendlyMatchObj.IsActive = !isVisitor && member.Profile.PlayerId != Cache.SelectedPlayerid;
    }
}
