namespace Game.Lobby;

/// <summary>A day of <see cref="EventModule_OldPlayer"/>.</summary>
public sealed class EventOldPlayerItem : EventDayItem
{
    public void SetData(OldPlayerItem reward, BTN_STATE state, BodyType bodyType, Action? claim) =>
        Show(reward.Picture, $"{reward.Count:#,0} {EventModuleBase.EventText(EVENT_MESSAGE.GoldBars)}", state, bodyType, claim);
}
