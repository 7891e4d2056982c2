namespace Game.Login;

/// <summary>One sign-in with the Korean publisher.</summary>
public sealed record TavikLoginInfo(string Id, string Token, LoginCode IdpCode);

/// <summary>
/// Stands where the Korean publisher's sign-in and game services would. None is linked in, so nobody brings a <see cref="LoginInfo"/>, and
/// without one no provider of theirs counts as connected.
/// </summary>
public static class TavikgameHelper
{
    private static ConnectState State;

    public static TavikLoginInfo? LoginInfo { get; set; }

    public static void Initialze(Action? completion) => completion?.Invoke();

    public static IEnumerator Connect(LoginCode idpCode, Action? success = null)
    {
        if (State == ConnectState.CONNECTED) yield break;
        State = ConnectState.CONNECTED;
        success?.Invoke();
    }

    /// <summary>Changes to another account of the publisher.</summary>
    public static IEnumerator ConnectIdpChaging(LoginCode idpCode, Action? success = null)
    {
        if (State == ConnectState.CONNECTED) success?.Invoke();
        yield break;
    }

    public static void Disconnect(Action? completion)
    {
        if (LoginInfo is null) completion?.Invoke();
    }

    public static LoginCode GetPlatformType() => LoginInfo?.IdpCode ?? LoginCode.End;
    public static ConnectState GetState(LoginCode type) => type == GetPlatformType() ? State : ConnectState.UNDEFINED;
    public static ConnectState GetGoogleGameState() => ConnectState.DISCONNECTED;
    public static string? GetAccessToken() => LoginInfo?.Token;
    public static string? GetId() => LoginInfo?.Id;
    public static long GetServiceUserID() => 0;
    public static void RefreshConnectState() => State = ConnectState.UNDEFINED;
}
