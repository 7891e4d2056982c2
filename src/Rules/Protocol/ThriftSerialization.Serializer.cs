using System.Text;

namespace Rules;

/// <summary>Joins the call records to the game's own byte forms: single values inside calls, whole records in replays.</summary>
public static partial class ThriftSerialization
{
    /// <summary>Carries values that the service definitions do not describe (battle rows, enumerations, dates) as one binary.</summary>
    public static class Serializer
    {
        [ThreadStatic] private static BinaryWriter? writer;

        /// <summary>Every notice of a battle has such values: only their bytes are new.</summary>
        public static byte[] Serialize(object value)
        {
            writer ??= new(new MemoryStream(), new UTF8Encoding(false));
            var stream = (MemoryStream)writer.BaseStream;
            stream.SetLength(0);
            PacketWriteFormatter.Serialize(writer, value);
            return stream.ToArray();
        }

        public static T Deserialize<T>(byte[] bytes)
        {
            using var reader = new BinaryReader(new MemoryStream(bytes));
            return PacketReadFormatter.SerializeBin<T>(reader);
        }
    }
}
