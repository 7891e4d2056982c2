namespace Game.Net;

using static PacketHolder;

/// <summary>
/// How the lobby's requests are sent. What a request holds while it is under way, its kind and the loading view, it gives back in any
/// case, also when what follows its answer fails. A lobby inside the program has answered, callback and all, before the sending returns.
/// </summary>
public sealed record LobbyRequest
{
    public static readonly LobbyRequest Plain = new(), WithView = new() { ShowsView = true }, Marking = new() { MarksNew = true };

    /// <summary>The kind that is held only until the callback that now runs has returned.</summary>
    private static _PACKET_TYPE_? ending;

    /// <summary>A second request of the kind is dropped, callback and all, until this one has ended.</summary>
    public _PACKET_TYPE_? Kind { get; init; }
    /// <summary>Waits for others of the kind without being one.</summary>
    public bool OnlyTests { get; init; }
    /// <summary>The kind is free before the answer is heard, so that a callback may send the next one.</summary>
    public bool FreesFirst { get; init; }
    public bool ShowsView { get; init; }
    /// <summary>The view goes after the callback instead of before.</summary>
    public bool HidesLast { get; init; }
    /// <summary>The request may change which lobby buttons carry a "new" mark.</summary>
    public bool MarksNew { get; init; }
    /// <summary>Hears of a failure before the callback.</summary>
    public Action<Exception>? OnFailure { get; init; }
    /// <summary>Runs when the request is dropped because of its <see cref="Kind"/>.</summary>
    public Action? OnDropped { get; init; }
    /// <summary>The callback does not hear of a failure.</summary>
    public bool DropsFailure { get; init; }

    private _PACKET_TYPE_? HeldKind => OnlyTests ? null : Kind;

    /// <summary>The player is told when it fails.</summary>
    public LobbyRequest WithPopup() => this with { OnFailure = OnFailure + (failure => RpcExceptionHandling.ShowCommonPopup(failure)) };

    /// <summary>The player is told when it fails, and the callback is not.</summary>
    public LobbyRequest PopupInstead() => WithPopup().OnlySuccess();

    /// <summary>For a change made before the request went out: taken back when it is dropped or fails, before anybody is told.</summary>
    public LobbyRequest Undoing(Action undo) => this with { OnFailure = (_ => undo()) + OnFailure, OnDropped = undo };

    public LobbyRequest OnlySuccess() => this with { DropsFailure = true };

    /// <summary>One of its kind at a time.</summary>
    public LobbyRequest OneOf(_PACKET_TYPE_ kind) => this with { Kind = kind };

    /// <summary>One of its kind at a time, but its callback may send the next.</summary>
    public LobbyRequest Repeatable(_PACKET_TYPE_ kind) => this with { Kind = kind, FreesFirst = true };

    /// <summary>Not while one of that kind is under way.</summary>
    public LobbyRequest Behind(_PACKET_TYPE_ kind) => this with { Kind = kind, OnlyTests = true };

    /// <param name="call">Makes the call with the given completion.</param>
    /// <param name="callback">Hears the answer, or the failure without an answer.</param>
    /// <param name="success">Stores the answer, before the callback. What fails in it counts as the failure of the request.</param>
    public void Send<T>(Action<Action<T, Exception?>> call, Action<T?, Exception?>? callback = null, Action<T>? success = null)
    {
        if (Kind is { } kind && PacketHolder.I.isPacketSend(kind))
        {
            OnDropped?.Invoke();
            return;
        }
        Hold(HeldKind, true);
        if (MarksNew) NetOrin2.UiNewDirty();
        if (ShowsView) UIManager.I.ShowLoadingView(false);
        try
        {
            call((result, failure) => Complete(result, failure, success, callback));
        }
        catch (Exception notSent)
        {
            EngineLog.Write(notSent, "the sending of a lobby request");
            Complete(default!, notSent, success, callback);
        }
    }

    /// <summary>For a call that has no answer but its success.</summary>
    public void Send(Action<Action<Exception?>> call, Action<Exception?>? callback = null, Action? success = null) =>
        Fetch<bool>(end => call(failure => end(failure is null, failure)), callback, _ => success?.Invoke());

    /// <summary>For an answer that is read from the cache: the callback only hears whether it came.</summary>
    public void Fetch<T>(Action<Action<T, Exception?>> call, Action<Exception?>? callback, Action<T> success) =>
        Send(call, (_, failure) => callback?.Invoke(failure), success);

    /// <summary>For a callback that knows nothing of failures: it runs only with an answer.</summary>
    public void Ask<T>(Action<Action<T, Exception?>> call, Action<T>? callback, Action<T>? success = null) =>
        OnlySuccess().Send(call, (result, _) => callback?.Invoke(result!), success);

    private void Complete<T>(T result, Exception? failure, Action<T>? success, Action<T?, Exception?>? callback)
    {
        // An answer that comes inside another request's callback finds that one ended, as it would if it came from a server elsewhere.
        var outer = ending;
        Hold(outer, false);
        ending = FreesFirst ? null : HeldKind;
        if (FreesFirst) Hold(HeldKind, false);
        try
        {
            if (!HidesLast) Hide();
            failure ??= Try(success, result);
            if (failure is null) callback?.Invoke(result, null);
            else
            {
                OnFailure?.Invoke(failure);
                if (!DropsFailure) callback?.Invoke(default, failure);
            }
        }
        finally
        {
            Hold(ending, false);
            ending = outer;
            Hold(outer, true);
            if (HidesLast) Hide();
        }
    }

    private static Exception? Try<T>(Action<T>? success, T result)
    {
        try
        {
            success?.Invoke(result);
            return null;
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "the answer of a lobby request");
            return e;
        }
    }

    private static void Hold(_PACKET_TYPE_? kind, bool isHeld)
    {
        if (kind is not null) PacketHolder.I.setPacketSend(kind.Value, isHeld);
    }

    private void Hide()
    {
        if (ShowsView) UIManager.I.HideLoadingView();
    }
}
