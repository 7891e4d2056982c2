namespace Game.Login;

/// <summary>How the player stands with one of those who can vouch for him.</summary>
public enum ConnectState
{
    UNDEFINED, CONNECTING, CONNECTED, CANCEL, DISCONNECTED,
}
