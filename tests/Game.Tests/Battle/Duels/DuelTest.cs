using Game.Tests.Battle.Fights;

namespace Game.Tests.Battle.Duels;

/// <summary>A new player in the arena, against the opponent that the program plays.</summary>
public abstract class DuelTest : FightTest
{
    protected static OfflineCharacter Saved => Rpc.I.LobbyOfflineProxy!.Me.Selected;

    /// <summary>Until the fight's clock runs.</summary>
    protected void RideIn(List<int>? items = null)
    {
        DuelStart.Begin(items);
        AwaitDuel();
    }

    protected void AwaitDuel() => Host.Until(
        () => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.BattleTimer.IsTimerStarted == true, "the duel", 40);
}
