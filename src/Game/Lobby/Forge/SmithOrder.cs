namespace Game.Lobby;

/// <summary>
/// A request that changes the bag, and the asking for the bag that follows it. Both run to their end, and tell of a failure, also when the
/// screen that waited for them has closed.
/// </summary>
public sealed class SmithOrder
{
    private bool hasEnded;

    /// <param name="send">Sends the request; its callback is to hand the failure, or none, to the given action.</param>
    /// <param name="done">Runs when the change was made and the bag has come, or failed to.</param>
    public SmithOrder(Action<Action<Exception?>> send, Action? done = null) => send(refusal =>
    {
        IsDone = refusal is null;
        if (!IsDone) End(refusal);
        else InventoryRpcHelper.GetInventoryItem(failure =>
        {
            done?.Invoke();
            End(failure);
        });
    });

    /// <summary>The change was made.</summary>
    public bool IsDone { get; private set; }

    /// <summary>The change was made, and the cached bag shows all of it.</summary>
    public bool IsWhole { get; private set; }

    public Wait End() => Wait.Until(() => hasEnded);

    private void End(Exception? failure)
    {
        (hasEnded, IsWhole) = (true, failure is null);
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
    }
}
