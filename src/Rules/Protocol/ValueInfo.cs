using System.Net;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Rules;

/// <summary>
/// How the values of one type are written and read. Servers and stored files share these layouts:
/// a record is its fields in declaration order, with nothing before, between or after them.
/// </summary>
public sealed class ValueInfo
{
    public const int LongestCount = short.MaxValue;

    private static readonly Dictionary<Type, ValueInfo> known = new()
    {
        [typeof(bool)] = Plain<bool>((w, v) => w.Write(v), r => r.ReadBoolean()),
        [typeof(byte)] = Plain<byte>((w, v) => w.Write(v), r => r.ReadByte()),
        [typeof(sbyte)] = Plain<sbyte>((w, v) => w.Write(v), r => r.ReadSByte()),
        [typeof(char)] = Plain<char>((w, v) => w.Write(v), r => r.ReadChar()),
        [typeof(short)] = Plain<short>((w, v) => w.Write(v), r => r.ReadInt16()),
        [typeof(ushort)] = Plain<ushort>((w, v) => w.Write(v), r => r.ReadUInt16()),
        [typeof(int)] = Plain<int>((w, v) => w.Write(v), r => r.ReadInt32()),
        [typeof(uint)] = Plain<uint>((w, v) => w.Write(v), r => r.ReadUInt32()),
        [typeof(long)] = Plain<long>((w, v) => w.Write(v), r => r.ReadInt64()),
        [typeof(ulong)] = Plain<ulong>((w, v) => w.Write(v), r => r.ReadUInt64()),
        [typeof(float)] = Plain<float>((w, v) => w.Write(v), r => r.ReadSingle()),
        [typeof(double)] = Plain<double>((w, v) => w.Write(v), r => r.ReadDouble()),
        [typeof(decimal)] = Plain<decimal>((w, v) => w.Write(v), r => r.ReadDecimal()),
        [typeof(string)] = new((w, v) => w.Write((string?)v ?? ""), r => r.ReadString()),
        [typeof(DateTime)] = Plain<DateTime>((w, v) => w.Write(WithZone(v).ToBinary()), r => DateTime.FromBinary(r.ReadInt64())),
        [typeof(TimeSpan)] = Plain<TimeSpan>((w, v) => w.Write(v.Ticks * 0.0001), r => Milliseconds(r.ReadDouble())),
        [typeof(IPAddress)] = new((w, v) => w.Write(((IPAddress?)v ?? IPAddress.Any).GetAddressBytes()), r => new IPAddress(Bytes(r, 4))),
        [typeof(MemoryStream)] = new(
            (w, v) =>
            {
                var bytes = ((MemoryStream?)v)?.ToArray() ?? [];
                w.Write(bytes.Length);
                w.Write(bytes);
            },
            r => new MemoryStream(Bytes(r, r.ReadInt32()))),
    };

    private static readonly HashSet<Type> underway = [];

    /// <summary>A record inside a missing record is written with the values that a new one starts with, not with zeros.</summary>
    private readonly Func<object>? startValue;

    private ValueInfo(Action<BinaryWriter, object?> write, Func<BinaryReader, object> read, Func<object>? startValue = null)
    {
        Write = write;
        Read = read;
        Pass = read;
        this.startValue = startValue;
    }

    /// <summary>Writes a value; a missing one as the empty value of its type.</summary>
    public Action<BinaryWriter, object?> Write { get; }

    /// <summary>Writes a number as it stands in a field, without an object around it. None for other values.</summary>
    internal Delegate? WriteNumber { get; private init; }

    public Func<BinaryReader, object> Read { get; }

    /// <summary>
    /// For who copies the value at once: the next number takes its place in the same object. A fight reads thousands of them.
    /// </summary>
    private Func<BinaryReader, object> Pass { get; init; }

    public static ValueInfo Of(Type type)
    {
        lock (known) return Of(type, type.Name);
    }

    private static ValueInfo Of(Type type, string name)
    {
        if (known.TryGetValue(type, out var info)) return info;
        if (!underway.Add(type)) throw new NotSupportedException($"A record cannot contain itself : {name}");
        try
        {
            return known[type] = Make(type, name);
        }
        finally
        {
            underway.Remove(type);
        }
    }

    private static ValueInfo Make(Type type, string name)
    {
        if (type.IsEnum) return Enumeration(type, name);
        if (type.IsArray) throw new NotSupportedException($"Array is not supported : {name}");
        var arguments = type.GetGenericArguments();
        if (typeof(IList).IsAssignableFrom(type))
        {
            return arguments.Length == 1
                ? List(type, Of(arguments[0], name + ".Value"))
                : throw new NotSupportedException($"Too many Generic Arguments : {name}");
        }

        if (typeof(IDictionary).IsAssignableFrom(type))
        {
            if (!type.IsGenericType) throw new NotSupportedException($"You can use only Generic Collection : {name}");
            return arguments.Length == 2
                ? Map(type, Of(arguments[0], name + ".Key"), Of(arguments[1], name + ".Value"))
                : throw new NotSupportedException($"Generic Argument count should be 2 : {name}");
        }

        return type.IsPrimitive || type.IsPointer || type.IsInterface || type == typeof(object)
            ? throw new NotSupportedException($"Not supported type : {type.FullName}")
            : Record(type);
    }

    private static ValueInfo Plain<T>(Action<BinaryWriter, T> write, Func<BinaryReader, T> read) where T : struct =>
        new((writer, value) => write(writer, value is null ? default : (T)value), reader => read(reader))
        {
            Pass = reader =>
            {
                var number = read(reader);
                var passing = Passing<T>.Value ??= default(T);
                Unsafe.Unbox<T>(passing) = number;
                return passing;
            },
            WriteNumber = write,
        };

    private static ValueInfo Enumeration(Type type, string name)
    {
        var number = Of(Enum.GetUnderlyingType(type), name);
        return new(number.Write, reader => Enum.ToObject(type, number.Read(reader)))
        { Pass = number.Pass, WriteNumber = number.WriteNumber };
    }

    private static ValueInfo List(Type type, ValueInfo element) => new(
        (writer, value) =>
        {
            var list = (IList?)value;
            WriteCount(writer, list);
            for (var i = 0; i < list?.Count; i++) element.Write(writer, list[i]);
        },
        reader =>
        {
            var list = (IList)Activator.CreateInstance(type)!;
            for (var left = reader.ReadInt16(); left > 0; left--) list.Add(element.Pass(reader));
            return list;
        });

    private static ValueInfo Map(Type type, ValueInfo key, ValueInfo element) => new(
        (writer, value) =>
        {
            var map = (IDictionary?)value;
            WriteCount(writer, map);
            if (map is null) return;
            foreach (DictionaryEntry entry in map)
            {
                key.Write(writer, entry.Key);
                element.Write(writer, entry.Value);
            }
        },
        reader =>
        {
            var map = (IDictionary)Activator.CreateInstance(type)!;
            for (var left = reader.ReadInt16(); left > 0; left--) map.Add(key.Read(reader), element.Read(reader));
            return map;
        });

    private static ValueInfo Record(Type type)
    {
        var members = Members(type).Select(field => (Field: field, Info: Of(field.FieldType, field.Name))).ToArray();
        var present = new WrittenFields(members);
        return new(
            (writer, value) =>
            {
                if (value is not null) present.Write(writer, value);
                else foreach (var (_, info) in members) info.Write(writer, info.startValue?.Invoke());
            },
            reader =>
            {
                var record = New(type);
                foreach (var (field, info) in members) field.SetValue(record, info.Pass(reader));
                return record;
            },
            () => New(type));
    }

    private static object New(Type type) => Activator.CreateInstance(type, nonPublic: true)!;

    /// <summary>The fields that are part of a record, its parent's first.</summary>
    public static IEnumerable<FieldInfo> Members(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var inherited = type.BaseType is { } parent ? Members(parent) : [];
        return inherited.Concat(type.GetFields(own)
            .Where(field => field.IsPublic || field.IsDefined(typeof(PacketSerializeFieldAttribute)))
            .OrderBy(field => field.MetadataToken));
    }

    /// <exception cref="InvalidDataException">A name stands twice in the record and all that it holds, capitals or not.</exception>
    public static void CheckNames(Type record)
    {
        Of(record);
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        Walk(record);

        void Walk(Type type)
        {
            foreach (var held in type.GetGenericArguments()) Walk(held);
            foreach (var field in Members(type))
            {
                if (!names.Add(field.Name)) throw new InvalidDataException($"Same value name! : {field.Name} in {record.Name}");
                Walk(field.FieldType);
            }
        }
    }

    private static void WriteCount(BinaryWriter writer, ICollection? entries)
    {
        var count = entries?.Count ?? 0;
        if (count > LongestCount) throw new InvalidDataException($"{count} entries do not fit into a list of at most {LongestCount}");
        writer.Write((short)count);
    }

    private static byte[] Bytes(BinaryReader reader, int length)
    {
        if (length < 0 || length > reader.BaseStream.Length - reader.BaseStream.Position) throw new EndOfStreamException();
        return reader.ReadBytes(length);
    }

    private static class Passing<T>
    {
        [ThreadStatic] public static object? Value;
    }

    /// <summary>
    /// When summer time begins, the game's clock goes on through an hour that the zone skips. A date in it names no zone, or it would be
    /// read back as an hour later.
    /// </summary>
    private static DateTime WithZone(DateTime date) =>
        TimeZoneInfo.Local.IsInvalidTime(date) ? DateTime.SpecifyKind(date, DateTimeKind.Unspecified) : date;

    private static TimeSpan Milliseconds(double value) =>
        new(checked((long)Math.Round(value, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond));
}
