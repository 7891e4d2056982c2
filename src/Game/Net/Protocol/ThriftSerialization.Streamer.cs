using System.Text;
using Thrift;
using Thrift.Protocol;
using Thrift.Protocol.Entities;
using Thrift.Transport.Client;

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
        public Streamer() : this(new MemoryStream())
        {
        }

        /// <summary>For reading, from the stream's position on.</summary>
        public Streamer(MemoryStream stream) : base(new TMemoryBufferTransport(new TConfiguration()))
        {
            this.stream = stream;
            bw = new BinaryWriter(stream, new UTF8Encoding(false));
            br = new BinaryReader(stream);
        }

        /// <summary>
        /// An empty record of a service by its full name ("BattleNotiRpc+FireSkill_args"), or one read from the streamer.
        /// The name comes from a file: only the services' own records are ever created.
        /// </summary>
        public static ICallRecord makePacket(Streamer? streamer, string typeName, bool skip)
        {
            var record = CallService.NewRecord(typeName) ?? throw new InvalidDataException($"No call record is named '{typeName}'");
            if (!skip) CallFields.Read(record, streamer ?? throw new ArgumentNullException(nameof(streamer)));
            return record;
        }

        /// <summary>All bytes written. They stay valid after <see cref="Release"/>.</summary>
        public ArraySegment<byte> GetWriteBuffer() => new(stream.GetBuffer(), 0, (int)stream.Length);

        public void Release() => Dispose();

        protected override void Dispose(bool disposing)
        {
            if (disposing) stream.Dispose();
            base.Dispose(disposing);
        }
    }
}
