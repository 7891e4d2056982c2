namespace Game.Net;

/// <summary>Where a connection goes. The session key proves the player to a battle server: it is never logged.</summary>
public sealed class ConnectorConfig
{
    public string serverName = "";
    public string addr = "";
    public int port;
    public long sessionKey;
    public long roomNum;
    /// <summary>Takes the place of the room in a survival battle.</summary>
    public long matchNum;
}
