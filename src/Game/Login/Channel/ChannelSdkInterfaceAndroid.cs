/*
 * Requests pass through SDKCall, which forwards a method name and its arguments to the port and
 * turns an exception into null. The overrides then read the loosely typed answer, and CallIf sends
 * an optional command only when the kit has said that it supports it.
 */
namespace Game.Login;

/// <summary>Calls a store's kit by the names of its methods. A call that fails is logged, and answers no, 0 or nothing.</summary>
public sealed class ChannelSdkInterfaceAndroid(INativePort jo) : ChannelSdkInterface
{
    /// <summary>
    /// The desktop port answers "pay" with a refusal, so it must not count as taking payments.
    /// </summary>
    public override bool TakesPayments => jo is not DesktopChannel;

    public override void Init() => SDKCall("InitailizePeltra");
    public override void Login() => SDKCall("login");
    public override void LoginCustom(string customData) => SDKCall("loginCustom", customData);
    public override void SwitchLogin() => SDKCall("switchLogin");
    public override bool Logout() => CallIf(IsSupportLogout(), "logout");
    public override bool ShowAccountCenter() => CallIf(IsSupportAccountCenter(), "showAccountCenter");
    public override bool HideAccountCenter() => IsSupportAccountCenter();
    public override void SubmitGameData(ChannelExtraGameData data) => SDKCall("submitExtraData", data.toJSON());
    public override bool SDKExit() => CallIf(IsSupportExit(), "exit");
    public override void Pay(ChannelPayParams order) => SDKCall("pay", order.toJSON());
    /// <summary>
    /// Null or anything but a boxed true counts as no: DesktopChannel returns null here, so SDKExit
    /// gives false and sends no "exit".
    /// </summary>
    public override bool IsSupportExit() => SDKCall("isSupportExit") is true;
    public override bool IsSupportAccountCenter() => SDKCall("isSupportAccountCenter") is true;
    public override bool IsSupportLogout() => SDKCall("isSupportLogout") is true;
    public override int GetSafeHeight() => SDKCall("getNotchHeight") as int? ?? 0;
    public override string? ChannelName() => SDKCall("getChannelName") as string;

    private bool CallIf(bool isSupported, string method)
    {
        if (isSupported) SDKCall(method);
        // Tells of support, not of success: a supported call that throws still gives true.
        return isSupported;
    }

    private object? SDKCall(string method, params object[] arguments)
    {
        try
        {
            return jo.Call(method, arguments);
        }
        catch (Exception e)
        {
            EngineLog.Write(e, $"the channel's '{method}'");
            return null;
        }
    }
}
