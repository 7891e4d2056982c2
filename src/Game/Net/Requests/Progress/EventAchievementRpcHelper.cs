namespace Game.Net;

using static LobbyRequest;

/// <summary>The events that run for a time: their tasks, wares and buffs.</summary>
public static class EventAchievementRpcHelper
{
    private static EventAchievementRpc.Client Client => Rpc.I.EventAchievementRpc;

    public static void GetAchieveEventList(long eventId, Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_AchievementEvent>>(
            end => Client.GetAchieveEventList(eventId, end), callback, list => Cache.Me.vEventAchievementAccumList = list);

    public static void RequestCompensateAchieveEvent(long evtid, int achieveId, Action<Exception?>? callback = null) =>
        Plain.Fetch<long>(end => Client.CompensateAchieveEvent(evtid, achieveId, end), callback, cash => Cache.Me.Account.Cash = cash);

    public static void RequestCompensateListAchieveEvent(long evtid, List<int> achieveIds, Action<Exception?>? callback = null) =>
        Plain.Fetch<long>(end => Client.CompensateAchieveEventList(evtid, achieveIds, end), callback, cash => Cache.Me.Account.Cash = cash);

    /// <param name="callback">Gets none after a failure.</param>
    public static void GetEventList(Action<List<vv_EventElement>?>? callback = null) =>
        Plain.Send<List<vv_EventElement>>(end => Client.GetEventList(end), (events, _) => callback?.Invoke(events));

    /// <param name="jsonParam">What the event's own module has to say, if anything.</param>
    public static void ActionEvent(long eventId, string? jsonParam, Action<EventResult?, Exception?>? callback = null) =>
        WithView.Send(end => Client.ActionEvent(eventId, jsonParam, end), callback);

    public static void GetEventProductDisplays(long eventId, Action<List<ShopProduct>>? callback = null) =>
        Plain.Ask(end => Client.GetEventProductDisplays(eventId, end), callback);

    public static void GetEventBuffList(Action<List<vv_EventElement>>? callback = null) =>
        Plain.Ask(end => Client.GetEventBuffList(end), callback, buffs => Cache.Me.HotBuffers = buffs);
}
