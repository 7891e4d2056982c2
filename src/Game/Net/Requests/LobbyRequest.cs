namespace Game.Net;

using static PacketHolder;

/// <summary>
/// How the lobby's requests are sent. What a request holds while it is under way, its kind and the loading view, it gives back in any case, also
/// when what follows its answer fails.
/// </summary>
public sealed record LobbyRequest
{
    public static readonly LobbyRequest Plain = new(), WithView = new() { ShowsView = true };

    /// <summary>The player is told when it fails.</summary>
    public LobbyRequest WithPopup() => this with { OnFailure = static failure => RpcExceptionHandling.ShowCommonPopup(failure) };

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

    /// <param name="call">Makes the call with the given completion.</param>
    /// <param name="success">Stores the answer. What fails in it counts as the failure of the request.</param>
    public void Send<T>(Action<Action<T, Exception?>> call, Action<T>? success = null, Action<T, Exception?>? callback = null)
    {
        if (Kind is { } kind)
        {
            if (PacketHolder.I.isPacketSend(kind)) return;
            if (!OnlyTests) PacketHolder.I.setPacketSend(kind, true);
        }

        if (MarksNew) NetOrin2.UiNewDirty();
        if (ShowsView) UIManager.I.ShowLoadingView(false);
        try
        {
            call((result, failure) => Complete(result, failure, success, callback));
        }
        catch (Exception notSent)
        {
            Complete(default!, notSent, success, callback);
        }
    }

    public void Send(Action<Action<Exception?>> call, Action? success = null, Action<Exception?>? callback = null) =>
        Send<bool>(
            completion => call(failure => completion(failure is null, failure)),
            success is null ? null : _ => success(),
            callback is null ? null : (_, failure) => callback(failure));

    private void Complete<T>(T result, Exception? failure, Action<T>? success, Action<T, Exception?>? callback)
    {
        if (FreesFirst) Free();
        if (!HidesLast) Hide();
        try
        {
            if (failure is null) failure = Try(success, result);
            if (failure is not null) OnFailure?.Invoke(failure);
            callback?.Invoke(result, failure);
        }
        finally
        {
            if (!FreesFirst) Free();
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

    private void Free()
    {
        if (Kind is { } kind && !OnlyTests) PacketHolder.I.setPacketSend(kind, false);
    }

    private void Hide()
    {
        if (ShowsView) UIManager.I.HideLoadingView();
    }
}
