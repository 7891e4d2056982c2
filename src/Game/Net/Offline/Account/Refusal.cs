using System.Diagnostics.CodeAnalysis;

namespace Game.Net;

/// <summary>How the servers inside the program say no.</summary>
internal static class Refusal
{
    public static Orin2Exception Of(ContentsErrorCode code) => new() { ErrorCode = code };

    public static void Require([DoesNotReturnIf(false)] bool holds, ContentsErrorCode otherwise = ContentsErrorCode.InvalidRequest)
    {
        if (!holds) throw Of(otherwise);
    }
}
