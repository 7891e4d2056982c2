namespace Game.Tests.Net;

public class PacketFormatterTests
{
    private enum Small : byte { None, Two = 2 }

    private sealed class Inner
    {
        public int Number = 7;
        public string? Text;
    }

    private sealed class Row
    {
        public int Number;
        [PacketSerializeField] private string text = "";
        public bool Flag;
        public int Left => Number;
        private readonly int hidden = 99;

        public string Text { get => text; set => text = value; }
        public int Hidden => hidden;
    }

    private sealed class Outer
    {
        public Inner? Inner;
        public List<Inner>? Items;
        public Dictionary<string, Small>? Marks;
        public DateTime Date;
    }

    private sealed class WithArray
    {
        public int[] Numbers = [];
    }

    private sealed class Endless
    {
        public List<Endless> Children = [];
    }

    public static TheoryData<object, string> Values => new()
    {
        { new Row { Number = 1, Text = "abc", Flag = true }, "01 00 00 00 03 61 62 63 01" },
        { new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc), "00 00 7C 8B 4D 8E D7 48" },
        { Small.Two, "02" },
        { DayOfWeek.Friday, "05 00 00 00" },
        { new List<int>(), "00 00" },
        { 1.5m, "0F 00 00 00 00 00 00 00 00 00 00 00 00 00 01 00" },
        { 'é', "C3 A9" },
    };

    [Theory, MemberData(nameof(Values))]
    public void Values_have_fixed_bytes(object value, string bytes)
    {
        Assert.Equal(bytes, Hex(value));
        using var reader = new BinaryReader(PacketWriteFormatter.SerializeBin(value));
        Assert.Equivalent(value, PacketReadFormatter.Serialize(value.GetType(), reader));
        Assert.Equal(reader.BaseStream.Length, reader.BaseStream.Position);
    }

    [Fact]
    public void Missing_parts_are_written_as_empty_ones()
    {
        var read = Copy(new Outer { Items = [new Inner { Number = 3, Text = "x" }], Marks = new() { ["a"] = Small.Two } });
        Assert.Equal((0, ""), (read.Inner!.Number, read.Inner.Text));
        Assert.Equal((3, "x"), (read.Items![0].Number, read.Items[0].Text));
        Assert.Equal(Small.Two, read.Marks!["a"]);
        Assert.Equal("C8 01", Hex(new string('a', 200))[..5]);
        Assert.Equal(TimeSpan.FromMilliseconds(2), Copy(TimeSpan.FromTicks(15_000)));
    }

    /// <summary>Nobody puts the game's clock forward in the middle of a fight.</summary>
    [Fact]
    public void An_hour_that_summer_time_skips_comes_back_as_it_was()
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        try
        {
            MoveTo("Europe/Berlin");
            var skipped = new DateTime(2026, 3, 29, 2, 30, 0, DateTimeKind.Local);
            Assert.All([skipped.AddHours(-1), skipped, skipped.AddHours(1)], date => Assert.Equal(date, Copy(date)));
        }
        finally
        {
            MoveTo(zone);
        }

        static void MoveTo(string? place)
        {
            Environment.SetEnvironmentVariable("TZ", place);
            TimeZoneInfo.ClearCachedData();
        }
    }

    [Fact]
    public void Records_that_are_written_often_keep_their_bytes()
    {
        var types = typeof(c_BattlePlayer).Assembly.GetTypes()
            .Where(type => (type.Name.StartsWith("c_") || type.Name.StartsWith("vt_")) && type.GetConstructor([]) is not null).ToArray();
        Assert.NotEmpty(types);
        foreach (var type in types)
        {
            var record = Activator.CreateInstance(type)!;
            var members = ValueInfo.Members(type).ToArray();
            foreach (var (i, field) in members.Index())
                if (field.FieldType.IsEnum) field.SetValue(record, Enum.ToObject(field.FieldType, i + 1));
                else if (field.FieldType.IsPrimitive) field.SetValue(record, Convert.ChangeType(i + 1, field.FieldType));
            var fields = new WrittenFields([.. members.Select(field => (field, ValueInfo.Of(field.FieldType)))]);
            Assert.Equal(Written(fields.Write), Written(fields.Compile()));

            byte[] Written(Action<BinaryWriter, object> write)
            {
                var stream = new MemoryStream();
                write(new(stream), record);
                return stream.ToArray();
            }
        }
    }

    [Fact]
    public void Types_without_a_layout_are_refused_by_name()
    {
        Assert.Equal("Array is not supported : Numbers", Refusal(new WithArray()));
        Assert.Equal("Array is not supported : Numbers", Refusal(new WithArray()));
        Assert.Contains("cannot contain itself", Refusal(new Endless()));
        Assert.Throws<InvalidDataException>(() => PacketWriteFormatter.SerializeBin(new List<int>(new int[40_000])));
    }

    [Fact]
    public void A_name_that_stands_twice_in_a_record_is_found()
    {
        ValueInfo.CheckNames(typeof(Row));
        Assert.Equal("Same value name! : Number in Outer",
            Assert.Throws<InvalidDataException>(() => ValueInfo.CheckNames(typeof(Outer))).Message);
    }

    [Fact]
    public void Cut_data_raises_at_every_length()
    {
        var bytes = ThriftSerialization.Serializer.Serialize(new Outer
        {
            Inner = new(), Items = [new(), new()],
            Marks = new() { ["a"] = Small.Two }
        });
        for (var length = 0; length < bytes.Length; length++)
            Assert.ThrowsAny<IOException>(() => ThriftSerialization.Serializer.Deserialize<Outer>(bytes[..length]));
    }

    private static string Refusal(object value) =>
        Assert.Throws<NotSupportedException>(() => PacketWriteFormatter.SerializeBin(value)).Message;

    private static string Hex(object value) => CallTests.Hex(PacketWriteFormatter.SerializeBin(value).ToArray());

    private static T Copy<T>(T value) => ThriftSerialization.Serializer.Deserialize<T>(ThriftSerialization.Serializer.Serialize(value!));
}
