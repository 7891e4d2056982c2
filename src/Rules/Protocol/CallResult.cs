namespace Rules;

/// <summary>The answer to a call: its success value, or the exception that the call declares, or neither.</summary>
/// <param name="exceptionField">1 for a call without a result, 2 behind a success value, 0 when the call declares no exception.</param>
public abstract class CallResult(short exceptionField) : ICallRecord, IPacketResponseGetter
{
    protected ulong set_;
    private Orin2Exception? ex;

    public Orin2Exception? Ex
    {
        get => ex;
        set
        {
            ex = value;
            set_ |= 1ul << exceptionField;
        }
    }

    public bool DeclaresException => exceptionField > 0;

    public virtual bool HasSuccess => ex is null;

    public virtual object? GetSuccessTypeDefault() => 0;

    public virtual object? GetSuccess() => null;

    public virtual void Fields(CallFields fields)
    {
        if (DeclaresException) fields.Field(ref set_, exceptionField, "Ex", Wire.Struct<Orin2Exception>(), ref ex!);
    }
}

public abstract class CallResult<T>(Wire<T> wire, bool declaresException = true) : CallResult((short)(declaresException ? 2 : 0))
{
    private const ulong SuccessFlag = 1 << 1;

    private T? success;

    public T? Success
    {
        get => success;
        set
        {
            success = value;
            set_ |= SuccessFlag;
        }
    }

    public override bool HasSuccess => (set_ & SuccessFlag) != 0;

    public override object? GetSuccessTypeDefault() => default(T);

    public override object? GetSuccess() => success;

    /// <summary>A result that holds a success value carries no exception.</summary>
    public override void Fields(CallFields fields)
    {
        fields.Field(ref set_, 1, "Success", wire, ref success!);
        if (!HasSuccess) base.Fields(fields);
    }
}
