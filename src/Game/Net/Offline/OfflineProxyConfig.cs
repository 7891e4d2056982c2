namespace Game.Net;

/// <summary>
/// Whether the servers inside the program take the place of all others, and how they behave. That is so on every computer for which no
/// server is configured.
/// </summary>
public sealed class OfflineProxyConfig : PersistentComponentSingleton<OfflineProxyConfig>
{
    public bool Enable { get; set; }

    /// <summary>Every match found is called off by the opponent.</summary>
    [Filled] public bool MatchShouldBeCanceled;

    /// <summary>Seconds until the opponent is ready too.</summary>
    [Filled] public float AllReadyNotiDelaySec = 0.5f;

    /// <summary>Seconds that a battle's server takes to answer: the mean and the width around it.</summary>
    [Filled] public float BattleNotiRpcDealyAverageSec;
    [Filled] public float BattleNotiRpcDealyRangeSec;

    /// <summary>The script that leads an opponent who is no monster.</summary>
    [Filled] public string BotAIScpript = "Bot00001";

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) Enable = !ServerAddresses.I.IsOnline;
    }
}
