namespace Game.Tests.Net;

/// <summary>Fails when the code under test did not log exactly this many entries.</summary>
internal sealed class ExpectedLog : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly int expected;
    private int entries;

    public ExpectedLog(int expected)
    {
        this.expected = expected;
        for (var i = 0; i < expected; i++) host.Expect("");
        EngineLog.Written += Count;
    }

    public void Dispose()
    {
        host.Dispose();
        Assert.Equal(expected, entries);
    }

    private void Count(string text, string stack, LogKind kind) => entries++;
}
