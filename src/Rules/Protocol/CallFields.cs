using Thrift.Protocol;
using Thrift.Protocol.Entities;
using Thrift.Protocol.Utilities;

namespace Rules;

/// <summary>Carries the fields of one record: from a protocol, to a protocol, or into a text.</summary>
public sealed class CallFields
{
    private readonly TProtocol? source;
    private readonly TProtocol? target;
    private readonly List<string>? shown;

    /// <summary>The field that the source has announced; its value comes next.</summary>
    private TField next;
    private bool wasTaken;

    private CallFields(TProtocol? source, TProtocol? target, List<string>? shown = null) =>
        (this.source, this.target, this.shown) = (source, target, shown);

    /// <summary>Fills the record with the fields whose number and declared type are its own, and skips all others.</summary>
    public static void Read(ICallRecord record, TProtocol iprot)
    {
        var fields = new CallFields(iprot, null);
        iprot.ReadStructBeginAsync().Now();
        fields.next = iprot.ReadFieldBeginAsync().Now();
        while (fields.next.Type != TType.Stop)
        {
            // Fields come in rising order, so one pass over the record takes them all.
            fields.wasTaken = false;
            record.Fields(fields);
            if (fields.wasTaken) continue;
            TProtocolUtil.SkipAsync(iprot, fields.next.Type, default).Now();
            fields.GoOn();
        }

        iprot.ReadStructEndAsync().Now();
    }

    public static void Write(ICallRecord record, TProtocol oprot)
    {
        oprot.WriteStructBeginAsync(new TStruct(record.GetType().Name)).Now();
        record.Fields(new(null, oprot));
        oprot.WriteFieldStopAsync().Now();
        oprot.WriteStructEndAsync().Now();
    }

    /// <summary>"Record(Field: value, ...)" with the fields that would be written.</summary>
    public static string Show(ICallRecord record)
    {
        var shown = new List<string>();
        record.Fields(new(null, null, shown));
        return $"{record.GetType().Name}({string.Join(", ", shown)})";
    }

    /// <param name="set">One bit for each field that was set or read.</param>
    public void Field<T>(ref ulong set, short id, string name, Wire<T> wire, ref T value)
    {
        var flag = 1ul << id;
        if (source is not null)
        {
            if (next.ID != id || next.Type != wire.Type) return;
            value = wire.Read(source);
            set |= flag;
            wasTaken = true;
            GoOn();
        }
        else if ((set & flag) != 0 && !wire.IsLeftOut(value))
        {
            if (target is null) shown!.Add($"{char.ToUpperInvariant(name[0])}{name[1..]}: {value}");
            else wire.Write(target, name, id, value);
        }
    }

    private void GoOn()
    {
        source!.ReadFieldEndAsync().Now();
        next = source.ReadFieldBeginAsync().Now();
    }
}
