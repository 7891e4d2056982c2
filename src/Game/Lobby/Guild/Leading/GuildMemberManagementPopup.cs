/*
 * Offers the grades that the member does not have, and asks before it sends the chosen one.
 * SetData fills the popup, SetSelectGrade enables the confirm button, and OnConfirm picks the
 * words and the request by grade. The success message then leads to a reload of the members or a
 * restart of the guild screen.
 */
namespace Game.Lobby;

using static GuildForm;
using static GuildWords;

/// <summary>The master gives a member another grade, hands the guild over to him, or sends him away.</summary>
public sealed class GuildMemberManagementPopup : GuildPopup
{
    public ProfileItem profile;
    public Label LevelLabel, NameLabel;
    /// <summary>By <see cref="MemberGrade"/>; the second stands in for the grade that he has.</summary>
    public SceneObject[] GradeToggles = [], OffObjs = [];
    public Button Confirm;

    /// <summary>
    /// None holds OnConfirm back until a grade is chosen.
    /// </summary>
    private MemberGrade SelectedGrade = MemberGrade.None;
    private long playerId;
    private Action? reload;

    public override EFormType Type => EFormType.GuildMemberManagementPopup;

    /// <param name="onChanged">The members are no longer those that the screen shows.</param>
    public void SetData(vt_GuildMember member, Action onChanged)
    {
        (playerId, reload, Confirm.IsOn) = (member.Profile.PlayerId, onChanged, false);
        profile.SetEnemyProfileInfo(member.Profile);
        (LevelLabel.Text, NameLabel.Text) = (Level(member.Profile.Level), ForeignText.Line(member.Profile.PlayerName));
        // With four toggles and a member of grade 2, toggles 0, 1 and 3 show, and OffObjs[2] fills
        // the gap. OffObjs must be at least as long as GradeToggles.
        for (var grade = 0; grade < GradeToggles.Length; grade++)
            (GradeToggles[grade].IsActive, OffObjs[grade].IsActive) = (grade != member.Grade, grade == member.Grade);
    }

    public void SetSelectGrade(MemberGrade grade) => (SelectedGrade, Confirm.IsOn) = (grade, true);

    public void OnConfirm()
    {
        // Copied, so that question, request and success message speak of the same grade and name
        // even if another is selected meanwhile.
        var (grade, name) = (SelectedGrade, NameLabel.Text);
        if (grade == MemberGrade.None) return;
        var (question, success) = grade switch
        {
            MemberGrade.Banish => (UI_MESSAGE.GuildPopupExileConfirm, UI_MESSAGE.GuildPopupExileSuccess),
            MemberGrade.Normal => (UI_MESSAGE.GuildPopupDismissConfirm, UI_MESSAGE.GuildPopupDismissSuccess),
            MemberGrade.SubMaster => (UI_MESSAGE.GuildPopupViceMasterDelegateConfirm, UI_MESSAGE.GuildPopupViceMasterDelegateSuccess),
            _ => (UI_MESSAGE.GuildPopupMasterDelegateConfirm, UI_MESSAGE.GuildPopupMasterDelegateSuccess),
        };
        var done = this.ThenAsMember(() =>
        {
            CloseIfOpen();
            // Giving the guild away changes the player's own grade, so the whole screen begins
            // anew; other changes touch only the members.
            Say(Text(success, name), grade == MemberGrade.Master ? Reenter : reload);
        });
        Ask(Text(question, name), () =>
        {
            if (grade == MemberGrade.Banish) GuildRpcHelper.BanishGuildMember(playerId, done);
            else GuildRpcHelper.ChangeMemberGrade(playerId, (int)grade, done);
        });
    }
}
