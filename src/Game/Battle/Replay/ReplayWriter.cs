using System.Text;

namespace Game.Battle;

/// <summary>
/// Writes a recording through one buffer into a temporary file. A frame makes no garbage. Every member raises what fails, and the
/// recording is of no use after that.
/// </summary>
public sealed class ReplayWriter
{
    public const uint EmptySum = 2166136261;

    /// <summary>The last record of a file: the version, and the sum of all bytes before it.</summary>
    public const int SealLength = 13;

    private const int cnst_RecordBufferSize = 51200, LongestFrame = 128, HeadOfPacket = 13;

    private readonly byte[] buffer = new byte[cnst_RecordBufferSize];
    private readonly BinaryWriter writer;
    private readonly ThriftSerialization.Streamer streamer = new();
    private uint sum;
    private ushort tick;

    public ReplayWriter() => writer = new(new MemoryStream(buffer));

    public static string TemporaryPath => Path.Join(Files.Cache, "recording.brd");

    private int Position
    {
        get => (int)writer.BaseStream.Position;
        set => writer.BaseStream.Position = value;
    }

    /// <summary>FNV-1a: tells a file that was cut or damaged.</summary>
    public static uint Sum(uint before, ReadOnlySpan<byte> bytes)
    {
        foreach (var next in bytes) before = (before ^ next) * 16777619;
        return before;
    }

    /// <summary>Discards a recording that was never finished.</summary>
    public void InitRecord()
    {
        (Position, sum, tick) = (0, EmptySum, 0);
        Directory.CreateDirectory(Files.Cache);
        File.WriteAllBytes(TemporaryPath, []);
    }

    public void writeTag(ERecordTag tag)
    {
        Begin(ERecordKind.Tag, 4);
        writer.Write((byte)tag);
    }

    public void writeTouch(ReplayManager.EUiKind ui, int argument)
    {
        Begin(ERecordKind.InputTouch, 8);
        writer.Write((byte)ui);
        writer.Write(argument);
    }

    public void writeFrame(float time, in RidePose pose)
    {
        Begin(ERecordKind.Frame, LongestFrame);
        var start = Position += sizeof(ushort);
        var (eye, turn, path) = (pose.EyePosition, pose.EyeRotation, pose.PathPosition);
        Fragment(EReplayableObject.Camera, 32);
        Write(eye.X, eye.Y, eye.Z, turn.X, turn.Y, turn.Z, turn.W, pose.FieldOfView);
        Fragment(EReplayableObject.BattleField, pose.HasPath ? 21 : 1);
        writer.Write(pose.HasPath);
        if (pose.HasPath) Write(path.X, path.Y, path.Z, pose.PathRotation.Y, pose.PathRotation.W);
        Fragment(EReplayableObject.Opponent, 12);
        Write(pose.EnemyAngle, pose.EnemyDistance, pose.EnemySpeed);
        Fragment(EReplayableObject.Time, 4);
        writer.Write(time);
        Fragment(EReplayableObject.End, 4);
        writer.Write(BRRandom.Random.Seed);
        BitConverter.TryWriteBytes(buffer.AsSpan(start - sizeof(ushort)), (ushort)(Position - start));
        tick++;
    }

    public void writeNotiPacket(ICallRecord packet) => WritePacket(ERecordKind.PacketNoti, packet.GetType(), packet);

    public void writeResponsePacket(Type resultType, ICallRecord? packet, bool isVoid, Exception? failure)
    {
        WritePacket(ERecordKind.PacketResponse, resultType, isVoid || failure is not null ? null : packet);
        writer.Write(isVoid);
        writer.Write(failure is not null);
        writer.Write(failure is Orin2Exception);
        if (failure is Orin2Exception refusal) writer.Write((int)refusal.ErrorCode);
    }

    /// <summary>Seals the file and moves it; never onto another one.</summary>
    public void FinalizeRecord(string destinationPath)
    {
        Flush();
        Begin(ERecordKind.FrameSetup, SealLength);
        writer.Write((ushort)8);
        Fragment(EReplayableObject.Seal, 6);
        writer.Write((ushort)RpcVersion.ReplayCurVer);
        writer.Write(sum);
        Flush();
        Directory.CreateDirectory(Path.GetDirectoryName(destinationPath)!);
        File.Move(TemporaryPath, destinationPath);
    }

    private void WritePacket(ERecordKind kind, Type type, ICallRecord? packet)
    {
        streamer.Clear();
        packet?.Write(streamer);
        var (name, data) = (Encoding.UTF8.GetBytes($"{type.DeclaringType!.Name}+{type.Name}"), streamer.GetWriteBuffer());
        Begin(kind, HeadOfPacket + name.Length + data.Count);
        writer.Write(checked((byte)name.Length));
        writer.Write(checked((ushort)data.Count));
        writer.Write(name);
        writer.Write(data.AsSpan());
    }

    private void Begin(ERecordKind kind, int longest)
    {
        if (buffer.Length - Position < longest) Flush();
        writer.Write((byte)kind);
        writer.Write(tick);
    }

    private void Fragment(EReplayableObject kind, int length)
    {
        writer.Write((byte)(length + 1));
        writer.Write((byte)kind);
    }

    private void Write(params ReadOnlySpan<float> values)
    {
        foreach (var value in values) writer.Write(value);
    }

    private void Flush()
    {
        var bytes = buffer.AsSpan(0, Position);
        File.AppendAllBytes(TemporaryPath, bytes);
        (sum, Position) = (Sum(sum, bytes), 0);
    }
}
