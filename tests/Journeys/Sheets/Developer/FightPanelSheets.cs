/*
 * Starts an offline fight and opens developer panels over it. ShowGame fixes the order for all
 * sheets here: developer build on, fight begun, battle reached, room opened, panels shown. Heirs
 * change only the fight, through Fight, and the panels, through OpenPanels.
 */
namespace Journeys;

/// <summary>A developer's hand in a running fight.</summary>
public class FightPanelSheet : GameSheet
{
    public override bool IsStepped => true;

    protected virtual OfflineProxyBattleLoader Fight => new() { StageId = 4, MyItemSlot1 = 20007, MyItemSlot2 = 20009 };

    protected sealed override IEnumerator ShowGame()
    {
        DeveloperBuild.IsOn = true;
        Fight.Begin();
        // The panels must wait for the battle state, and a second more; both waits are wrapped in
        // Unseen.
        yield return Unseen(Wait.Until(static () => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE));
        yield return Unseen(Wait.Seconds(1));
        // Open comes before Current is read, as the room is taken to exist from here on.
        DeveloperRoom.Open();
        OpenPanels(DeveloperRoom.Current!);
        yield return Wait.Seconds(1);
    }

    protected virtual void OpenPanels(DeveloperRoom room) => room.Show<OfflineProxyBattleTool>();
}

/// <summary>The numbers of a duel, and what can be tuned in it.</summary>
public sealed class FightNumbersSheet : FightPanelSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { Duel = 1, Arena = 3, OverrideEnemyWeapon = 21038 };

    protected override void OpenPanels(DeveloperRoom room)
    {
        room.Show<StatViewUI>();
        room.Show<EtcPanel>();
    }
}

/// <summary>A giant's states, while a party rides against it.</summary>
public sealed class FightStatesSheet : FightPanelSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 10, AllyCount = 3 };

    protected override void OpenPanels(DeveloperRoom room)
    {
        room.Show<StateMachineViewer>();
        room.Show<FxTestTool>();
    }
}
