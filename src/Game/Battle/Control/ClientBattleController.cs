/// <summary>The client's side of one battle.</summary>
public sealed class ClientBattleController
{
    /// <summary>Tells the server that the bow is fully drawn.</summary>
    public void SendMaxzoomRpc() => throw new NotImplementedException();
}
