/*
 * Puts the wrappers of Wrapper.All through one fate at a time and checks that a call ends once,
 * tells somebody of a failure and leaves no request, loading view or unexpected change in the
 * cache. The theory resets the shared state before each wrapper; Try takes a text snapshot of the
 * cache with Fields, sends, lets Meet bring the fate about and compares. Complaints gather in
 * faults, so one run names the wrappers at fault together instead of stopping at the first.
 */
using System.Reflection;

namespace Game.Tests.Net.Requests;

/// <summary>What holds for all wrappers, whatever becomes of their call.</summary>
public sealed class EveryWrapperTests : WrapperTest
{
    /// <summary>
    /// What may differ in the cache after a failure: it was written before the call was sent, or for want of an answer, or the refusal has
    /// said enough.
    /// </summary>
    private static readonly Dictionary<string, string> WrittenAnyway = new()
    {
        ["SelectPlayer"] = "ControlTower",
        ["BattlePVESingleStart"] = "CurrentBattleMode modeId BattleStartPositionIndex mapId",
        ["PvEMatchCreate"] = "MyMatchType CurrentBattleMode modeId",
        ["PvEMatchJoin"] = "MyMatchType CurrentBattleMode modeId",
        ["FriendlyMatchAccept"] = "friendlyMatchRequester",
        ["FriendlyMatchReject"] = "friendlyMatchRequester",
        ["FriendlyMatchRejectForCharSelect"] = "friendlyMatchRequester",
        ["GetFriendInviteList"] = "newFriendInviteList",
        ["CheckNewPost"] = "newPostFlag",
        ["CheckAttendanceNewReward"] = "newAttendanceReward",
        ["CheckOngoingQuest"] = "isQuestEmpty newQuest",
    };

    /// <summary>Neither the player nor the callback hears that these have failed.</summary>
    private static readonly string[] Silent =
        ["GetUINew", "EnterArena", "GetEventProductDisplays", "GetEventBuffList"];

    /// <summary>An answer to these that lacks its record counts as a failure.</summary>
    private static readonly string[] NeedTheirRecord = ["Join", "CreatePlayer"];

    private readonly List<string> faults = [];

    /// <summary>
    /// The order counts: Try takes everything from Refused on as a failure, and Meet takes
    /// everything before TimedOut as something the server replied.
    /// </summary>
    public enum Fate { Answered, AnsweredWithNothing, Refused, TimedOut, LineLost }

    private static Popup_ReconnectPopup? Question => Scenes.All<Popup_ReconnectPopup>().SingleOrDefault(dialog => dialog.IsShow);

    [Theory]
    [InlineData(Fate.Answered), InlineData(Fate.AnsweredWithNothing)]
    [InlineData(Fate.Refused), InlineData(Fate.TimedOut), InlineData(Fate.LineLost)]
    public void It_ends_once_and_leaves_nothing_behind(Fate fate)
    {
        // Filled beforehand so that a wrapper which wrongly clears or changes them is noticed.
        Me.friendlyMatchRequester = new() { player = new() { PlayerId = 77 } };
        Me.newFriendInviteList = Me.newPostFlag = Me.newAttendanceReward = Me.newAttendance_Accrue = Me.newQuest = true;
        var (player, control) = (Me, Cache.ControlTower);
        Line.TimeoutSec = 0.01f;
        foreach (var wrapper in Wrapper.All)
        {
            // A fresh copy for each wrapper keeps the writes of one out of the snapshot of the
            // next. The offline switch must be set again too, because Meet turns it off for a
            // time-out or a lost line.
            Cache.ReplaceMe(ObjectCopier.Clone(player));
            (Cache.Status, Cache.Room, Cache.ControlTower) = (new(), new(), control);
            (AuthRpcHelper.IsJoin, OfflineProxyConfig.I.Enable) = (true, true);
            Try(wrapper, fate, fault => faults.Add($"{wrapper} {fault}"));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private void Try(Wrapper wrapper, Fate fate, Action<string> complain)
    {
        // The snapshot is taken before sending, so a write made ahead of the call counts as a
        // change and needs an entry in WrittenAnyway.
        var (name, before, ends) = (wrapper.Method.Name, Fields(), new List<object?[]>());
        var lacksRecord = fate == Fate.AnsweredWithNothing && NeedTheirRecord.Contains(name);
        if (lacksRecord) Host.Expect("The lobby");
        wrapper.Send(ends.Add);
        if (Waiting != 1) complain($"sends {Waiting} calls");
        Meet(fate);
        var isShown = Box.Alive() || Question.Alive();
        var after = Fields();

        if (fate >= Fate.Refused || lacksRecord)
        {
            var changed = before.Keys.Where(field => before[field] != after[field])
                .Except(WrittenAnyway.GetValueOrDefault(name, "").Split());
            if (changed.Any()) complain($"changes {string.Join(", ", changed)} although it failed");
            if (ends.Count > 1) complain("ends twice");
            // A callback that hears failures must get one as its last value. Another kind may end
            // after a failure only with a single null.
            if (ends is [var values] && (wrapper.HearsFailures ? values[^1] is null : values is not [null])) complain("tells of a success");
            // Complains in two cases: a silent wrapper showed something, or one that is not silent
            // showed nothing. Both come down to isShown being equal to the membership in Silent.
            if (wrapper.TakesCallback && ends.Count == 0 && isShown == Silent.Contains(name))
                complain(isShown ? "tells the player what was to stay silent" : "tells neither the player nor the callback that it failed");
        }
        else
        {
            if (wrapper.TakesCallback && (ends is not [var values] || values.Any(value => value is Exception)))
                complain("does not succeed once");
            if (isShown) complain("shows a failure");
            // An empty text means null, since an empty list gives "[]" and false gives a quoted
            // word. Even an answer without content must therefore not turn a filled field into
            // null, except for those named below.
            foreach (var field in before.Keys.Where(field => before[field] != "" && after[field] == ""))
                if ((name, field) is not (("SelectPlayer", "LastClearStage") or ("Join", _) or (_, "friendlyMatchRequester")))
                    complain($"loses {field}");
        }

        CloseDialogs();
        // An accepted invitation keeps the loading view up until the server's notice arrives, so
        // the notice is sent before the view is checked.
        if (name == "FriendlyMatchAccept" && fate < Fate.Refused) Lobby<FriendlyMatchNotiRpc.Client>().FriendlyMatchAcceptNoti(new());
        if (UIManager.I.IsLoadingView()) complain("leaves the loading view");
        UIManager.I.ClearPopup();
        // Closing its dialog has taken the invitation back.
        if (name == "FriendlyMatchRequest" && fate < Fate.Refused) Meet(fate);
        for (PacketHolder._PACKET_TYPE_ kind = 0; kind < PacketHolder._PACKET_TYPE_._PACKET_TYPE_MAX_; kind++)
            if (PacketHolder.I.isPacketSend(kind)) complain($"leaves {kind} under way");
    }

    private void Meet(Fate fate)
    {
        if (fate < Fate.TimedOut)
        {
            // Loops because an answer may lead the wrapper to send a further call, which meets the
            // same fate.
            while (Waiting > 0)
                if (fate == Fate.Refused) Refuse();
                else AnswerBy(call => call.ReturnType == typeof(void) ? null : Made(call.ReturnType, fate == Fate.Answered));
            return;
        }

        Swallow();
        // Without the lobby of the program to fall back on, nothing is connected.
        OfflineProxyConfig.I.Enable = false;
        if (fate == Fate.LineLost) Line.OnReceivedException(new IOException("The line is gone"));
        else Host.Until(() => Line.WaitingCalls == 0, "the time-out");
    }

    /// <summary>Full answers name ids that no table and no cache knows.</summary>
    private static object? Made(Type type, bool isFull) =>
        isFull || type.IsValueType || type == typeof(string) ? Sample.Of(type) : Activator.CreateInstance(type);

    private void CloseDialogs()
    {
        // The pattern also matches null; the second operand tests whether the dialog is there. The
        // local variable keeps it from being looked up twice.
        if (Box is var box && box) box.Click_ButtonOK();
        if (Question is var question && question) question.Owner.DestroyNow();
        Host.Run();
    }

    /// <summary>All that the cache holds, a text for each field; empty for one that is absent.</summary>
    private static Dictionary<string, string> Fields() => new object[] { Cache.Me, Cache.Status, Cache.Room }
        .SelectMany(FieldsOf).Append(("ControlTower", Cache.ControlTower?.uiNewSecs))
        .GroupBy(field => field.Item1).ToDictionary(same => same.Key, same => string.Concat(same.Select(field => Show(field.Item2))));

    private static IEnumerable<(string, object?)> FieldsOf(object owner) =>
        from field in owner.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        select (field.Name, field.GetValue(owner));

    /// <summary>
    /// Strings are both convertible and enumerable, so the convertible case must come first, or
    /// they would be taken apart into characters. Other objects are followed field by field without
    /// a guard against cycles, so a cached record that refers back to itself would never end.
    /// </summary>
    private static string Show(object? value) => value switch
    {
        null => "",
        IConvertible => $"'{value}'",
        IEnumerable values => $"[{string.Join(",", values.Cast<object?>().Select(Show))}]",
        _ => $"({string.Join(",", FieldsOf(value).Select(field => Show(field.Item2)))})",
    };
}
