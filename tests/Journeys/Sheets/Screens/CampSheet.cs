namespace Journeys;

public sealed class CampSheet : LobbySheet
{
    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, IsForNewcomer ? 1 : 4);
}

/// <summary>The camp where the road ends.</summary>
public sealed class CampEndSheet : LobbySheet
{
    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 20);
}

/// <summary>The camp of a player whose account is on a server.</summary>
public sealed class CampOnlineSheet : LobbySheet
{
    public override bool IsOnline => true;
}
