using System.Text;
using Thrift;
using Thrift.Protocol;
using Thrift.Transport.Client;

namespace Rules;

public static partial class ThriftSerialization
{
    /// <summary>
    /// The protocol in which recordings hold whole call records: plain little-endian values with the structures' names.
    /// Field numbers have 8 bits, counts and binaries 16.
    /// </summary>
    public sealed partial class Streamer : TProtocol
    {
        private readonly MemoryStream stream;
        private readonly BinaryWriter bw;
        private readonly BinaryReader br;

        /// <summary>For writing.</summary>
        public Streamer() : this(new MemoryStream()) => bw = new BinaryWriter(stream, new UTF8Encoding(false));

        /// <summary>For reading, from the stream's position on.</summary>
        public Streamer(MemoryStream stream) : base(new TMemoryBufferTransport(new TConfiguration()))
        {
            this.stream = stream;
            br = new BinaryReader(stream);
        }

        /// <summary>
        /// A record's type by its full name ("BattleNotiRpc+OnStart_args"), or null.
        /// The name comes from a file: only the services' own records are ever found.
        /// </summary>
        public static Type? tryGetType(string typeName) => CallService.RecordType(typeName);

        /// <summary>The record of that name, read from the streamer; an empty one when reading is skipped.</summary>
        public static ICallRecord makePacket(Streamer? streamer, string typeName, bool skip)
        {
            var type = tryGetType(typeName) ?? throw new InvalidDataException($"No call record is named '{typeName}'");
            var record = (ICallRecord)Activator.CreateInstance(type)!;
            if (skip) return record;
            ArgumentNullException.ThrowIfNull(streamer);
            try
            {
                record.Read(streamer);
                return record;
            }
            catch (Exception damage) when (damage is IOException or FormatException or TException)
            {
                throw new InvalidDataException($"A recorded {typeName} is damaged", damage);
            }
        }

        /// <summary>All bytes written. They stay valid after <see cref="Release"/>, but not after <see cref="Clear"/>.</summary>
        public ArraySegment<byte> GetWriteBuffer() => new(stream.GetBuffer(), 0, (int)stream.Length);

        /// <summary>Makes it ready for another record.</summary>
        public void Clear() => stream.SetLength(0);

        public void Release() => Dispose();

        protected override void Dispose(bool disposing)
        {
            if (disposing) stream.Dispose();
            base.Dispose(disposing);
        }
    }
}
