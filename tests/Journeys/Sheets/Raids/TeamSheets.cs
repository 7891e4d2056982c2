/*
 * Shows the raid team screens: the finder, the player's own room and an invitation from a friend.
 * TeamRoomSheet builds a team, opens its room from the team's record and then calls Use, which
 * each derived sheet overrides to press one button or to change the team. The wait of the base
 * lobby sheet comes last, after Use has acted. The finder sheets share one Open and differ in
 * whether the player is online.
 */
namespace Journeys;

public class TeamsOfflineSheet : RaidScreenSheet<TeamFindPopup>
{
    public override Type[] Shows => [typeof(TeamFindPopup), typeof(TeamRaidTab)];

    public override IEnumerator Open()
    {
        var raids = OpenRaids();
        // Holds back the click until a raid is selected, since OpenRaids may return before that.
        yield return Wait.Until(() => raids.Selected is not null);
        raids.ClickCodeRaid();
    }
}

public sealed class TeamsSheet : TeamsOfflineSheet
{
    public override bool IsOnline => true;
}

/// <summary>The player's own team, with one member who is not ready.</summary>
public class TeamRoomSheet : LobbySheet
{
    public override bool IsOnline => true;
    public override Type[] Shows => [typeof(TeamRoomPopup)];

    protected static TeamRoomPopup Room => TeamRoomPopup.Instance!;

    protected sealed override IEnumerator ShowInLobby()
    {
        var team = new Team(Server.Player, 1);
        team.Members.AddRange([Server.World["Quill"], Server.World["WindWalkerXL"]]);
        // Quill is in both lists: Members says who belongs to the team, Unready who of them is
        // still awaited.
        team.Unready.Add(Server.World["Quill"]);
        MainSceneManager.Instance!.CreateTeamRoom(team.Record);
        // Comes after CreateTeamRoom, because the overrides reach the room through
        // TeamRoomPopup.Instance.
        Use(team);
        return base.ShowInLobby();
    }

    protected virtual void Use(Team team) => Room.ShowOperate(2);
}

public sealed class TeamStartSheet : TeamRoomSheet
{
    protected override void Use(Team team)
    {
        // Replaces the base step, so ShowOperate(2) is not called. The team is changed first and
        // the notice sent last, so that it tells of the finished state.
        team.Unready.Clear();
        team.Admit(Server.World["Runa"]);
        team.Tell(notices => notices.NotifyTeamInfoChangeToPlayer(1));
    }
}

public sealed class TeamFoldedSheet : TeamRoomSheet
{
    protected override void Use(Team team) => Room._teamBackRoom.GotoLobby();
}

public sealed class TeamRecruitSheet : TeamRoomSheet
{
    protected override void Use(Team team) => Room.RecruitTeam();
}

public sealed class TeamInvitingSheet : TeamRoomSheet
{
    protected override void Use(Team team) => Room.AddTeamMember();
}

public sealed class TeamApplicantsSheet : TeamRoomSheet
{
    protected override void Use(Team team)
    {
        team.Applicants.AddRange([Server.World["Pavo"], Server.World["Runa"]]);
        Room.ApplyList();
    }
}

public sealed class TeamInvitationSheet : DialogSheet<Popup_LabelOnlyPopup>
{
    protected override void Ask() =>
        MainSceneManager.Instance!.OnBattleInviteFriendJoinTeam(l_Raid.List[0].Id, 7, new() { PlayerName = "Ilse" });
}
