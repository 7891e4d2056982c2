namespace Game.Lobby;

/// <summary>Shows on the adventure button which of the modes with opening hours is open now.</summary>
public sealed class LobbyAdventureState : Component
{
    private const float RefreshSeconds = 2;

    public enum eAdventureState { Default, Raid, Survival }

    public SceneObject obj_Default, obj_Raid, obj_Survival;

    public eAdventureState curState { get; private set; }

    protected override void OnEnabled() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        while (true)
        {
            var now = ServerClock.Now;
            curState = SurvivalUtil.CanRideOut(now) ? eAdventureState.Survival
                : SurvivalUtil.IsRaidOn(now) ? eAdventureState.Raid
                : eAdventureState.Default;
            obj_Default.IsActive = curState == eAdventureState.Default;
            obj_Raid.IsActive = Cache.Me.newRaid = curState == eAdventureState.Raid;
            obj_Survival.IsActive = Cache.Me.newSurvival = curState == eAdventureState.Survival;
            yield return Wait.Seconds(RefreshSeconds);
        }
    }
}
