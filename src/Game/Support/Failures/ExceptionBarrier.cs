namespace Game.Support;

/// <summary>
/// One handler for the failures of many steps: what a call reports and what a step throws reach it, and the last step runs in any case.
/// A handler that fails over a reported failure is passed over; one that fails over a step's failure reaches the caller.
/// </summary>
public class ExceptionBarrier(Action<Exception>? exceptionHandler)
{
    public event Action<Exception>? onException = exceptionHandler;

    public void Do(Action successHandler, Action? finallyHandler = null) => Wrap(successHandler, finallyHandler)(null);

    public Action<Exception?> Wrap(Action? successHandler, Action? finallyHandler = null) => e => Run(e, successHandler, finallyHandler);

    public Action<T, Exception?> Wrap<T>(Action<T>? successHandler, Action? finallyHandler = null) =>
        (result, e) => Run(e, successHandler is null ? null : () => successHandler(result), finallyHandler);

    public void InvokeException(Exception e) => onException?.Invoke(e);

    /// <summary>A handler failed over a reported failure.</summary>
    protected virtual void Drop(Exception e) { }

    private void Run(Exception? reported, Action? success, Action? last)
    {
        try
        {
            if (reported is null) Try(success, InvokeException);
            else Try(() => InvokeException(reported), Drop);
        }
        finally
        {
            last?.Invoke();
        }
    }

    private static void Try(Action? step, Action<Exception> failed)
    {
        try
        {
            step?.Invoke();
        }
        catch (Exception e)
        {
            failed(e);
        }
    }
}
