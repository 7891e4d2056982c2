namespace Game.Ui;

/// <summary>
/// Callbacks for requests that a screen sends: <c>MailRpcHelper.GetGifts(this.Then(ShowMail))</c>. A failure is told in the common popup;
/// what follows a success runs only if the screen is still there.
/// </summary>
public static class Replies
{
    /// <param name="failed">Puts the screen right after a failure, as by unlocking a button.</param>
    public static Action<Exception?> Then(this Component screen, Action next, Action? failed = null) => failure =>
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        if (screen) (failure is null ? next : failed)?.Invoke();
    };

    /// <inheritdoc cref="Then(Component, Action, Action?)"/>
    public static Action<T?, Exception?> Then<T>(this Component screen, Action<T> next, Action? failed = null) =>
        (reply, failure) => screen.Then(() => next(reply!), failed)(failure);

    /// <summary>For a request that changes what the player has: the bag is read anew first, also when the screen has gone.</summary>
    public static Action<Exception?> ThenReadBag(this Component screen, Action next) => failure =>
    {
        if (failure is null) InventoryRpcHelper.GetInventoryItem(screen.Then(next));
        else RpcExceptionHandling.ShowCommonPopup(failure);
    };

    /// <summary>For wrappers that tell of a failure themselves.</summary>
    public static Action<T?, Exception?> ThenQuietly<T>(this Component screen, Action<T> next, Action? failed = null) => (reply, failure) =>
    {
        if (!screen) return;
        if (failure is null) next(reply!);
        else failed?.Invoke();
    };
}
