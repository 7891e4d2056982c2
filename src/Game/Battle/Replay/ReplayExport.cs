using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>For developers: the last recording as JSON, its records numbered from 1.</summary>
public static class ReplayExport
{
    private static readonly JsonSerializerOptions Readable = new()
    {
        WriteIndented = true,
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter() },
    };

    public static string FilePath => Path.Join(Files.Cache, "recording.json");

    /// <summary>A failure costs only the export.</summary>
    public static void Write(string recordingPath)
    {
        try
        {
            var entries = ReplayReader.Read(recordingPath).Index().ToDictionary(entry => entry.Index + 1, entry => Describe(entry.Item));
            Files.WriteWhole(FilePath, JsonSerializer.SerializeToUtf8Bytes(entries, Readable));
        }
        catch (Exception failure)
        {
            EngineLog.Write(LogKind.Warning, $"The recording is not exported: {failure.Message}");
        }
    }

    private static Entry Describe(cRecordEntity record) => record switch
    {
        cRecordNotiPacket notice => new(notice.Packet.GetType().Name, notice.Packet),
        cRecordResponsePacket answer => new(answer.Packet.GetType().Name, answer.Failure switch
        {
            null => answer.Packet,
            Orin2Exception refusal => refusal.ErrorCode,
            var failure => (object)failure.Message,
        }),
        _ => new(record.GetType().Name, record),
    };

    private sealed record Entry(string Kind, object Content);
}
