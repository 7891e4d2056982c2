namespace Game.Lobby;

/// <summary>The tasks of an event, claimed one by one or all at once.</summary>
public sealed class EventModule_Quest : EventModuleBase
{
    public ChallengeEventTab Tasks;
    public Button ClaimAll;

    public override void SetData()
    {
        startEndTimer();
        (Tasks.EventId, ClaimAll.IsOn) = (eventElement.EventId, false);
        Tasks.Drawn = () => ClaimAll.IsOn = Tasks.Claimable.Count > 0;
        Tasks.Show();
    }

    public void OneClick()
    {
        if (!RefusesAsOver()) Tasks.ClaimAll();
    }
}
