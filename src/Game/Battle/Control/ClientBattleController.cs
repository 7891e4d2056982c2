/// <summary>
/// The client's side of one battle: it predicts every shot of the player, shows what the server tells, and pairs the two when an arrow lands.
/// </summary>
public sealed partial class ClientBattleController
{
    /// <summary>Sets up the coming battle. A second call brings fresh rules.</summary>
    public void InitCore() => throw new NotImplementedException();

    /// <summary>The opening is over: the bow answers from here on.</summary>
    public void OnBattleReady() => throw new NotImplementedException();
    public void OnBattleStart() => throw new NotImplementedException();
    public void OnBattleEnd() => throw new NotImplementedException();

    /// <summary>The battle is left.</summary>
    public void Destroying() => throw new NotImplementedException();

    /// <summary>None before <see cref="InitCore"/> and after the end.</summary>
    public BattleRuleRunner? GetBattleRuleRunner() => throw new NotImplementedException();

    /// <summary>Tells the server that the bow is fully drawn.</summary>
    public void SendMaxzoomRpc() => throw new NotImplementedException();

    /// <summary>The player gives up a stage.</summary>
    public void TryPveSingleEnd() => throw new NotImplementedException();
}
