using Thrift.Protocol;
using Thrift.Protocol.Entities;

namespace Rules;

/// <summary>How a value travels in a field of a call record: its declared type and both directions.</summary>
public sealed class Wire<T>(TType type, Func<TProtocol, T> read, Action<TProtocol, T> write, bool omitsZero = false)
{
    public TType Type => type;

    /// <summary>
    /// A list of such values, no longer than stored ones: an empty record is one byte on the line, and more than a hundred in memory.
    /// It grows with what arrives; the announced count is only where it ends.
    /// </summary>
    public Wire<List<T>> List => field ??= new(TType.List, ReadList, WriteList);

    public T Read(TProtocol iprot) => read(iprot);

    public void Write(TProtocol oprot, string name, short id, T value)
    {
        oprot.WriteFieldBeginAsync(new TField(name, type, id)).Now();
        write(oprot, value);
        oprot.WriteFieldEndAsync().Now();
    }

    /// <summary>A missing value is not written even when it was set, nor is the zero of a serialised value.</summary>
    public bool IsLeftOut(T value) => value is null || (omitsZero && EqualityComparer<T>.Default.Equals(value, default));

    private List<T> ReadList(TProtocol iprot)
    {
        var values = new List<T>();
        var left = iprot.ReadListBeginAsync().Now().Count;
        if (left > ValueInfo.LongestCount) throw new TProtocolException(TProtocolException.SIZE_LIMIT, $"{left} entries are announced");
        for (; left > 0; left--) values.Add(read(iprot));
        iprot.ReadListEndAsync().Now();
        return values;
    }

    private void WriteList(TProtocol oprot, List<T> values)
    {
        oprot.WriteListBeginAsync(new TList(type, values.Count)).Now();
        foreach (var value in values) write(oprot, value);
        oprot.WriteListEndAsync().Now();
    }
}

public static class Wire
{
    public static readonly Wire<bool> Bool = new(TType.Bool, p => p.ReadBoolAsync().Now(), (p, v) => p.WriteBoolAsync(v).Now());
    public static readonly Wire<int> I32 = new(TType.I32, p => p.ReadI32Async().Now(), (p, v) => p.WriteI32Async(v).Now());
    public static readonly Wire<long> I64 = new(TType.I64, p => p.ReadI64Async().Now(), (p, v) => p.WriteI64Async(v).Now());
    public static readonly Wire<double> Double = new(TType.Double, p => p.ReadDoubleAsync().Now(), (p, v) => p.WriteDoubleAsync(v).Now());
    public static readonly Wire<string> String = new(TType.String, p => p.ReadStringAsync().Now(), (p, v) => p.WriteStringAsync(v).Now());
    public static readonly Wire<byte[]> Binary = new(TType.String, p => p.ReadBinaryAsync().Now(), (p, v) => p.WriteBinaryAsync(v).Now());

    /// <summary>An enumeration of the service definitions: travels as its number.</summary>
    public static Wire<T> Enum<T>() where T : struct, Enum => Enums<T>.Wire;

    public static Wire<T> Struct<T>() where T : ICallRecord, new() => Structs<T>.Wire;

    /// <summary>
    /// A value in the game's own serialised form (records, enumerations, dates). The header declares a struct,
    /// the body is one binary: only the definition tells the two apart.
    /// </summary>
    public static Wire<T> Value<T>() => Values<T>.Wire;

    private static class Enums<T> where T : struct, Enum
    {
        public static readonly Wire<T> Wire = new(TType.I32, p => (T)(object)I32.Read(p), (p, v) => p.WriteI32Async((int)(object)v).Now());
    }

    private static class Structs<T> where T : ICallRecord, new()
    {
        public static readonly Wire<T> Wire = new(TType.Struct, Read, (p, v) => CallFields.Write(v, p));

        private static T Read(TProtocol iprot)
        {
            var record = new T();
            CallFields.Read(record, iprot);
            return record;
        }
    }

    private static class Values<T>
    {
        public static readonly Wire<T> Wire = new(
            TType.Struct, Read, (p, v) => p.WriteBinaryAsync(ThriftSerialization.Serializer.Serialize(v!)).Now(), omitsZero: true);

        private static T Read(TProtocol iprot)
        {
            var bytes = iprot.ReadBinaryAsync().Now();
            try
            {
                return ThriftSerialization.Serializer.Deserialize<T>(bytes);
            }
            catch (Exception e) when (e is IOException or FormatException or ArgumentException or ArithmeticException)
            {
                throw new TProtocolException(TProtocolException.INVALID_DATA, $"Not a {typeof(T).Name}", e);
            }
        }
    }
}
