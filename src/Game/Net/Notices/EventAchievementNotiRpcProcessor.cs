namespace Game.Net;

public sealed class EventAchievementNotiRpcProcessor : EventAchievementNoti.Iface
{
    /// <summary>A running event has moved on.</summary>
    public event Action<EventResult>? OnEventReflesh;

    public void EventReflesh(EventResult? result) => OnEventReflesh.Tell(result);
}
