namespace Rules;

/// <summary>
/// Reads and writes that go on while the game does. Other threads only complete the tasks; nothing of the game runs on them.
/// </summary>
public static class AsyncStreamHelper
{
    /// <summary>Fills the buffer, however many pieces its bytes arrive in. The owner asks the task once a frame.</summary>
    public static async Task BeginReadBlock(Stream stream, byte[] buffer)
    {
        try
        {
            await stream.ReadExactlyAsync(buffer).ConfigureAwait(false);
        }
        catch (EndOfStreamException)
        {
            throw new IOException("Disconnected or End of stream");
        }
    }

    /// <summary>A failure to start writing reaches the caller; a connection that breaks later shows on its reading side.</summary>
    public static void WriteBlockAsync(Stream stream, byte[] data)
    {
        var writing = stream.WriteAsync(data);
        if (writing.IsCompleted) writing.GetAwaiter().GetResult();
        else _ = writing.AsTask().ContinueWith(task => task.Exception,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously);
    }
}
