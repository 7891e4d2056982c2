namespace Game.Lobby;

/// <summary>Sends a recording to the server that asked for it: a chunk in each frame, then an empty one. A failure just ends it.</summary>
public sealed class ClientReplayTransfer(BattleRecord record)
{
    private const int cnst_ChunkSize = 30720;

    private readonly BroadcastRpc.Client m_rpc = Rpc.I.BroadcastRpc;
    private readonly long m_txid = record.BasicInfo.RoomNo;
    private int m_total, m_sent;
    private bool m_errorDetected;

    public void Begin() => Try(() =>
    {
        m_total = checked((int)new FileInfo(record.GetReplayPath()).Length);
        m_rpc.TransferBegin(m_txid, record.BasicInfo.SaveTimeString, m_total, failure => m_errorDetected |= failure is not null);
    });

    /// <summary>True while more is to come.</summary>
    public bool Transfer()
    {
        if (!m_errorDetected) Try(SendChunk);
        return !m_errorDetected && m_sent < m_total;
    }

    /// <summary>The file is not kept open: an upload that is dropped half-way leaves nothing to close.</summary>
    private void SendChunk()
    {
        var chunk = new byte[Math.Min(cnst_ChunkSize, m_total - m_sent)];
        using var file = File.OpenRead(record.GetReplayPath());
        file.Position = m_sent;
        file.ReadExactly(chunk);
        if (chunk.Length > 0) m_rpc.TransferData(m_txid, chunk);
        if ((m_sent += chunk.Length) == m_total) m_rpc.TransferData(m_txid, []);
    }

    private void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            m_errorDetected = true;
            EngineLog.Write(LogKind.Message, $"A recording was not sent: {failure.Message}");
        }
    }
}
