namespace Journeys;

/// <summary>The lobby as it stands after its start.</summary>
public sealed class LobbyPlaceSheet : LobbySheet;

/// <summary>The lobby of a player whose account is on a server.</summary>
public sealed class LobbyPlaceOnlineSheet : LobbySheet
{
    public override bool IsOnline => true;
}

/// <summary>From somebody whose name tries to colour the message.</summary>
public sealed class TeamInvitationSheet : DialogSheet<Popup_LabelOnlyPopup>
{
    protected override void Ask() =>
        MainSceneManager.Instance!.OnBattleInviteFriendJoinTeam(l_Raid.List[0].Id, 7, new() { PlayerName = "[FF0000]Ilse" });
}
