namespace Journeys;

/// <summary>The lobby as it stands after its start.</summary>
public sealed class LobbyPlaceSheet : LobbySheet;

/// <summary>The lobby of a player whose account is on a server.</summary>
public sealed class LobbyPlaceOnlineSheet : LobbySheet
{
    public override bool IsOnline => true;
}
