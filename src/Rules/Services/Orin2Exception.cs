namespace Rules;

public sealed partial class Orin2Exception
{
    public override string Message => $"{ErrorCode} {Why}".TrimEnd();

    /// <summary>The refusal of a call that only a real server can answer.</summary>
    public static Orin2Exception NotServed() =>
        new() { ErrorCode = ContentsErrorCode.ErrorWithMessage, Why = "Not available without a server" };
}
