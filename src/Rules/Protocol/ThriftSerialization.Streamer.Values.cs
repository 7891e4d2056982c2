using Thrift.Protocol.Entities;

namespace Rules;

public static partial class ThriftSerialization
{
    public sealed partial class Streamer
    {
        public override Task WriteMessageBeginAsync(TMessage message, CancellationToken cancellationToken = default) =>
            Done((int)message.Type, static (to, value) => to.Write(value));
        public override Task WriteStructBeginAsync(TStruct @struct, CancellationToken cancellationToken = default) =>
            Done(@struct.Name, static (to, value) => to.Write(value));

        public override Task WriteFieldBeginAsync(TField field, CancellationToken cancellationToken = default)
        {
            bw.Write(checked((byte)field.ID));
            bw.Write((byte)field.Type);
            return Task.CompletedTask;
        }

        public override Task WriteFieldStopAsync(CancellationToken cancellationToken = default) =>
            Done((short)0, static (to, value) => to.Write(value));

        public override Task WriteListBeginAsync(TList list, CancellationToken cancellationToken = default) =>
            Collection(list.Count, list.ElementType);
        public override Task WriteSetBeginAsync(TSet set, CancellationToken cancellationToken = default) =>
            Collection(set.Count, set.ElementType);
        public override Task WriteMapBeginAsync(TMap map, CancellationToken cancellationToken = default) =>
            Collection(map.Count, map.KeyType, map.ValueType);
        public override Task WriteBoolAsync(bool b, CancellationToken cancellationToken = default) =>
            Done(b, static (to, value) => to.Write(value));
        public override Task WriteByteAsync(sbyte b, CancellationToken cancellationToken = default) =>
            Done(b, static (to, value) => to.Write(value));
        public override Task WriteI16Async(short i16, CancellationToken cancellationToken = default) =>
            Done(i16, static (to, value) => to.Write(value));
        public override Task WriteI32Async(int i32, CancellationToken cancellationToken = default) =>
            Done(i32, static (to, value) => to.Write(value));
        public override Task WriteI64Async(long i64, CancellationToken cancellationToken = default) =>
            Done(i64, static (to, value) => to.Write(value));
        public override Task WriteDoubleAsync(double d, CancellationToken cancellationToken = default) =>
            Done(d, static (to, value) => to.Write(value));
        public override Task WriteStringAsync(string s, CancellationToken cancellationToken = default) =>
            Done(s ?? "", static (to, value) => to.Write(value));
        public override Task WriteUuidAsync(Guid uuid, CancellationToken cancellationToken = default) => throw new NotSupportedException();

        public override Task WriteBinaryAsync(byte[] bytes, CancellationToken cancellationToken = default)
        {
            bw.Write(checked((ushort)bytes.Length));
            bw.Write(bytes);
            return Task.CompletedTask;
        }

        public override ValueTask<TMessage> ReadMessageBeginAsync(CancellationToken cancellationToken = default) =>
            new(new TMessage("", (TMessageType)br.ReadInt32(), 0));
        public override ValueTask<TStruct> ReadStructBeginAsync(CancellationToken cancellationToken = default) =>
            new(new TStruct(br.ReadString()));

        public override ValueTask<TField> ReadFieldBeginAsync(CancellationToken cancellationToken = default)
        {
            var id = br.ReadByte();
            return new(new TField("", (TType)br.ReadByte(), id));
        }

        public override ValueTask<TList> ReadListBeginAsync(CancellationToken cancellationToken = default)
        {
            var type = (TType)br.ReadByte();
            return new(new TList(type, br.ReadUInt16()));
        }

        public override async ValueTask<TSet> ReadSetBeginAsync(CancellationToken cancellationToken = default) =>
            new(await ReadListBeginAsync(cancellationToken));

        public override ValueTask<TMap> ReadMapBeginAsync(CancellationToken cancellationToken = default)
        {
            var key = (TType)br.ReadByte();
            var value = (TType)br.ReadByte();
            return new(new TMap(key, value, br.ReadUInt16()));
        }

        public override ValueTask<bool> ReadBoolAsync(CancellationToken cancellationToken = default) => new(br.ReadBoolean());
        public override ValueTask<sbyte> ReadByteAsync(CancellationToken cancellationToken = default) => new(br.ReadSByte());
        public override ValueTask<short> ReadI16Async(CancellationToken cancellationToken = default) => new(br.ReadInt16());
        public override ValueTask<int> ReadI32Async(CancellationToken cancellationToken = default) => new(br.ReadInt32());
        public override ValueTask<long> ReadI64Async(CancellationToken cancellationToken = default) => new(br.ReadInt64());
        public override ValueTask<double> ReadDoubleAsync(CancellationToken cancellationToken = default) => new(br.ReadDouble());
        public override ValueTask<string> ReadStringAsync(CancellationToken cancellationToken = default) => new(br.ReadString());
        public override ValueTask<Guid> ReadUuidAsync(CancellationToken cancellationToken = default) =>
            throw new InvalidDataException("No record holds a UUID");

        public override ValueTask<byte[]> ReadBinaryAsync(CancellationToken cancellationToken = default)
        {
            var length = br.ReadUInt16();
            var bytes = br.ReadBytes(length);
            return bytes.Length == length ? new(bytes) : throw new EndOfStreamException();
        }

        public override int GetMinSerializedSize(TType type) => 1;

        public override Task WriteMessageEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task WriteStructEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task WriteFieldEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task WriteListEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task WriteSetEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task WriteMapEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadMessageEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadStructEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadFieldEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadListEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadSetEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;
        public override Task ReadMapEndAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;

        private Task Done<T>(T value, Action<BinaryWriter, T> write)
        {
            write(bw, value);
            return Task.CompletedTask;
        }

        private Task Collection(int count, params ReadOnlySpan<TType> types)
        {
            foreach (var type in types) bw.Write((byte)type);
            bw.Write(checked((ushort)count));
            return Task.CompletedTask;
        }
    }
}
