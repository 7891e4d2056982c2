namespace Game.Data;

/// <summary>What the player is told when the server refuses something.</summary>
/// <param name="WindowType">How it is shown.</param>
public readonly record struct ErrorMessage(string EnumCode, int WindowType, string Text, string TitleText)
{
    /// <summary>The Korean table lists the codes that have a text of their own.</summary>
    public static ErrorMessage GetErrorMessage(int errorCode) =>
        l_ErrorMessageKo.Find(errorCode) is not { } code ? GetUnknownErrorMessage(NameOf(errorCode), 1, errorCode)
        : IErrorMessage.Find(LocalSwitch.CurLocal, errorCode) is { } row ? new(code.EnumCode, code.WindowType, row.Text, row.TitleText)
        : GetUnknownErrorMessage(code.EnumCode, code.WindowType, errorCode);

    /// <summary>The first text of every language is for all other codes and has a place for their name.</summary>
    public static ErrorMessage GetUnknownErrorMessage(string Code, int winType, int errorCode)
    {
        var general = IErrorMessage.In(LocalSwitch.CurLocal)?.FirstOrDefault();
        return new(Code, winType, general?.Text.Replace("{0}", NameOf(errorCode)) ?? NameOf(errorCode), general?.TitleText ?? "");
    }

    private static string NameOf(int errorCode) => ((ContentsErrorCode)errorCode).ToString();
}
