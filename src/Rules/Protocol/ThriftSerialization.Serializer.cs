namespace Rules;

/// <summary>Joins the call records to the game's own byte forms: single values inside calls, whole records in replays.</summary>
public static partial class ThriftSerialization
{
    /// <summary>Carries values that the service definitions do not describe (battle rows, enumerations, dates) as one binary.</summary>
    public static class Serializer
    {
        /// <summary>A fight sends hundreds of small values, which pass through the same few bytes.</summary>
        [ThreadStatic] private static Passage? kept;

        public static byte[] Serialize(object value)
        {
            var passage = Take();
            PacketWriteFormatter.Serialize(passage.Writer, value);
            var bytes = passage.Stream.ToArray();
            Keep(passage);
            return bytes;
        }

        public static T Deserialize<T>(byte[] bytes)
        {
            var passage = Take();
            passage.Stream.Write(bytes);
            passage.Stream.Position = 0;
            var value = PacketReadFormatter.SerializeBin<T>(passage.Reader);
            Keep(passage);
            return value;
        }

        private static Passage Take()
        {
            var passage = kept ?? new();
            kept = null;
            passage.Stream.SetLength(0);
            return passage;
        }

        /// <summary>One that broke off is not used again, nor one that has grown large.</summary>
        private static void Keep(Passage passage)
        {
            if (passage.Stream.Capacity <= 4096) kept = passage;
        }

        private sealed class Passage
        {
            public readonly MemoryStream Stream = new(1024);
            public readonly BinaryWriter Writer;
            public readonly BinaryReader Reader;

            public Passage() => (Writer, Reader) = (new(Stream), new(Stream));
        }
    }
}
