using Thrift.Protocol;
using Thrift.Protocol.Entities;
using Thrift.Protocol.Utilities;

/// <summary>A record of the service definitions. Only fields that were set are written; nothing is required.</summary>
public interface ICallRecord
{
    /// <summary>Takes a field whose number and declared type are its own. False: unknown, and still to be read.</summary>
    bool ReadField(TField field, TProtocol iprot);

    void WriteFields(TProtocol oprot);
}

public static class CallRecordExtensions
{
    public static void Read(this ICallRecord record, TProtocol iprot)
    {
        iprot.ReadStructBeginAsync().Now();
        while (iprot.ReadFieldBeginAsync().Now() is { Type: not TType.Stop } field)
        {
            if (!record.ReadField(field, iprot)) TProtocolUtil.SkipAsync(iprot, field.Type, default).Now();
            iprot.ReadFieldEndAsync().Now();
        }

        iprot.ReadStructEndAsync().Now();
    }

    public static void Write(this ICallRecord record, TProtocol oprot)
    {
        oprot.WriteStructBeginAsync(new TStruct(record.GetType().Name)).Now();
        record.WriteFields(oprot);
        oprot.WriteFieldStopAsync().Now();
        oprot.WriteStructEndAsync().Now();
    }

    /// <summary>
    /// Reads the record of a message and its end. Bytes behind it mean that a field was taken for something else
    /// (a serialised value that this side does not know looks like a struct), so nothing of the message can be trusted.
    /// </summary>
    public static void ReadToEnd(this ICallRecord record, TProtocol iprot)
    {
        record.Read(iprot);
        iprot.ReadMessageEndAsync().Now();
        if (iprot.Transport is CallTransport { Left: > 0 and var left })
            throw new TProtocolException(TProtocolException.INVALID_DATA, $"{left} bytes behind the end of {record.GetType().Name}");
    }
}
