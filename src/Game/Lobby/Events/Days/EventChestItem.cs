namespace Game.Lobby;

/// <summary>A day of <see cref="EventModule_Attendance"/>.</summary>
public sealed class EventChestItem : EventDayItem
{
    public void SetData(l_Item reward, BTN_STATE state, BodyType bodyType, Action? claim) =>
        Show(reward.AssetName, LocalSwitch.GetLocalItemMessage(reward.Id).Name, state, bodyType, claim);
}
