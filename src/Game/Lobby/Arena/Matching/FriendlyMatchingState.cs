namespace Game.Lobby;

/// <summary>A matching that another service has arranged: it asks for nothing, and expects its battle soon after its opponent.</summary>
public sealed class FriendlyMatchingState(Component host, Action onMatchingComplete) : LobbyMatchingState(host, onMatchingComplete)
{
    private const int SecondsToStart = 10;

    protected override IEnumerator Steps()
    {
        onEntry_BlockA();
        Run(LobbyServerConnectDetector());
        yield break;
    }

    protected override void OnMatchComplete(List<MatchUserInfo> users)
    {
        StartTimeOut(SecondsToStart);
        base.OnMatchComplete(users);
    }

    /// <summary>It is deaf from a failed try until the lobby is back.</summary>
    protected override void OnReconnect(bool isBack)
    {
        setRpcEvent(isBack);
        base.OnReconnect(isBack);
    }

    protected override int DrawVictoryPose(int count) => EngineRandom.Range(0, count);
}
