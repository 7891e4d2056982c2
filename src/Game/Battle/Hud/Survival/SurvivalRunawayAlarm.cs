/*
 * Shows an alarm with a running countdown when a runaway notice names a player other than the
 * selected one. The notice stores an end time and switches the object on; each frame then rewrites
 * the label from that time minus the server clock.
 */
namespace Game.Battle;

/// <summary>Warns that the other is fleeing, with the time in which he can still be stopped.</summary>
public sealed class SurvivalRunawayAlarm : Component
{
    public SceneObject obj_RunawayAlarm;
    public Label label_RunawayTimer;

    private ClientBattleController? heard;
    private DateTime sucTime;

    protected override void OnCreated() => obj_RunawayAlarm.IsActive = false;

    protected override void OnStarted()
    {
        // Kept, so that OnDestroyed unsubscribes from this same controller, whatever MainStorage
        // holds by then.
        heard = MainStorage.ClientBattleController;
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart += Noti_OnSurvivalBattleRunawayStart;
    }

    protected override void OnFrame()
    {
        if (obj_RunawayAlarm.IsActive) label_RunawayTimer.Text = SurvivalTime.Short(sucTime - ServerClock.Now);
    }

    protected override void OnDestroyed() =>
        heard?.BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart -= Noti_OnSurvivalBattleRunawayStart;

    private void Noti_OnSurvivalBattleRunawayStart(long playerId, DateTime away)
    {
        if (playerId != Cache.SelectedPlayerid) (sucTime, obj_RunawayAlarm.IsActive) = (away, true);
    }
}
