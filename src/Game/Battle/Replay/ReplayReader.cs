using System.Text;
using Thrift;

namespace Game.Battle;

/// <summary>Reads a recording whole, so that a bad one is known before anything of it is shown.</summary>
public static class ReplayReader
{
    /// <summary>Raises whatever reading a missing, damaged or foreign file raises.</summary>
    public static List<cRecordEntity> Read(string path)
    {
        var bytes = File.ReadAllBytes(path);
        var length = bytes.Length - ReplayWriter.SealLength;
        if (length < 0 || BitConverter.ToUInt32(bytes.AsSpan(^4)) != ReplayWriter.Sum(ReplayWriter.EmptySum, bytes.AsSpan(0, length)))
            throw new InvalidDataException("The recording is damaged");
        int version = BitConverter.ToUInt16(bytes.AsSpan(^6));
        if (version < RpcVersion.ReplayMinVer || version > RpcVersion.ReplayCurVer)
            throw new InvalidDataException($"The recording is of version {version}");

        using var reader = new BinaryReader(new MemoryStream(bytes, 0, length));
        List<cRecordEntity> records = [];
        while (reader.BaseStream.Position < length) records.Add(ReadRecord(reader));
        return records;
    }

    private static cRecordEntity ReadRecord(BinaryReader reader)
    {
        var kind = (ERecordKind)reader.ReadByte();
        reader.ReadUInt16();
        return kind switch
        {
            ERecordKind.Tag => new cRecordTag((ERecordTag)reader.ReadByte()),
            ERecordKind.Frame => ReadFrame(reader),
            ERecordKind.InputTouch => new cRecordTouchInput((ReplayManager.EUiKind)reader.ReadByte(), reader.ReadInt32()),
            ERecordKind.PacketNoti => new cRecordNotiPacket(ReadPacket(reader)),
            ERecordKind.PacketResponse => new cRecordResponsePacket(ReadPacket(reader), reader.ReadBoolean(), ReadFailure(reader)),
            _ => throw new InvalidDataException($"No record is of kind {kind}"),
        };
    }

    private static cRecordFrame ReadFrame(BinaryReader reader)
    {
        var (stream, time, pose) = (reader.BaseStream, 0f, new RidePose());
        for (var end = reader.ReadUInt16() + stream.Position; stream.Position < end;)
        {
            var next = reader.ReadByte() + stream.Position;
            switch ((EReplayableObject)reader.ReadByte())
            {
                case EReplayableObject.Camera:
                    pose.EyePosition = new(Number(), Number(), Number());
                    pose.EyeRotation = new(Number(), Number(), Number(), Number());
                    pose.FieldOfView = Number();
                    break;
                case EReplayableObject.BattleField:
                    pose.HasPath = reader.ReadBoolean();
                    if (!pose.HasPath) break;
                    pose.PathPosition = new(Number(), Number(), Number());
                    pose.PathRotation = new(0, Number(), 0, Number());
                    break;
                case EReplayableObject.Opponent:
                    (pose.EnemyAngle, pose.EnemyDistance, pose.EnemySpeed) = (Number(), Number(), Number());
                    break;
                case EReplayableObject.Time:
                    time = Number();
                    break;
            }
            stream.Position = next;
        }
        return new(time, pose);

        float Number() => reader.ReadSingle() is var value && float.IsFinite(value) ? value : 0;
    }

    private static ICallRecord ReadPacket(BinaryReader reader)
    {
        var (nameLength, dataLength) = (reader.ReadByte(), reader.ReadUInt16());
        var name = Encoding.UTF8.GetString(reader.ReadBytes(nameLength));
        using var streamer = new ThriftSerialization.Streamer(new MemoryStream(reader.ReadBytes(dataLength)));
        return ThriftSerialization.Streamer.makePacket(streamer, name, dataLength == 0);
    }

    private static Exception? ReadFailure(BinaryReader reader)
    {
        var (hasFailed, isRefusal) = (reader.ReadBoolean(), reader.ReadBoolean());
        return isRefusal ? new Orin2Exception { ErrorCode = (ContentsErrorCode)reader.ReadInt32(), Why = "" }
            : hasFailed ? new TApplicationException(TApplicationException.ExceptionType.MissingResult, "unknown")
            : null;
    }
}
