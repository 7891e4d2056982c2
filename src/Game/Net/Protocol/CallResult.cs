using Thrift.Protocol;
using Thrift.Protocol.Entities;

/// <summary>The answer to a call: its success value, or the exception that the call declares, or neither.</summary>
/// <param name="exceptionField">1 for a call without a result, 2 behind a success value, 0 when the call declares no exception.</param>
public abstract class CallResult(short exceptionField) : ICallRecord, IPacketResponseGetter
{
    public Isset __isset;

    public struct Isset
    {
        public bool success, ex;
    }

    public Orin2Exception? Ex
    {
        get;
        set
        {
            __isset.ex = true;
            field = value;
        }
    }

    public bool DeclaresException => exceptionField > 0;
    public virtual bool IsVoid => true;

    public virtual object? GetSuccessTypeDefault() => 0;

    public virtual object? GetSuccess() => null;

    public virtual bool ReadField(TField field, TProtocol iprot)
    {
        if (field.ID != exceptionField || field.Type != exception.Type) return false;
        Ex = exception.Read(iprot);
        return true;
    }

    public virtual void WriteFields(TProtocol oprot)
    {
        if (__isset.ex) exception.Write(oprot, "ex", exceptionField, Ex!);
    }

    private static readonly Wire<Orin2Exception> exception = Wire.Struct<Orin2Exception>();
}

public abstract class CallResult<T>(Wire<T> wire, bool declaresException = true) : CallResult((short)(declaresException ? 2 : 0))
{
    public T? Success
    {
        get;
        set
        {
            __isset.success = true;
            field = value;
        }
    }

    public override bool IsVoid => false;

    public override object? GetSuccessTypeDefault() => default(T);

    public override object? GetSuccess() => Success;

    public override bool ReadField(TField field, TProtocol iprot)
    {
        if (field.ID != 1 || field.Type != wire.Type) return base.ReadField(field, iprot);
        Success = wire.Read(iprot);
        return true;
    }

    public override void WriteFields(TProtocol oprot)
    {
        if (__isset.success) wire.Write(oprot, "success", 1, Success!);
        else base.WriteFields(oprot);
    }
}
