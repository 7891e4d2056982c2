namespace Game.Support;

/// <summary>The barrier of a call with the result <typeparamref name="T"/>; it logs a handler that fails.</summary>
public class RpcExceptionBarrier<T>(Action<Exception>? exceptionHandler) : ExceptionBarrier(exceptionHandler)
{
    public Action<T, Exception?> Wrap(Action<T>? successHandler, Action? finallyHandler = null) =>
        base.Wrap(successHandler, finallyHandler);

    protected override void Drop(Exception e) => EngineLog.Write(e);
}

/// <summary>The same for handlers that take a result too; with a failure there is none.</summary>
public sealed class RpcExceptionBarrier2<T>(Action<T?, Exception> exceptionHandler)
    : RpcExceptionBarrier<T>(e => exceptionHandler(default, e));
