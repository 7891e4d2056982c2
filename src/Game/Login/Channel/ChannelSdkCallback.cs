namespace Game.Login;

/// <summary>
/// The store's kit answers by telling this object the name of a method and a text; the handlers of the channel hear it typed.
/// </summary>
public sealed class ChannelSdkCallback : Component
{
    private const string ObjectName = "(peltra_callback)";
    private const int PaymentFailed = 24583;

    /// <summary>The player has left his account in the store's own screens. Heard before the channel's handlers.</summary>
    public static event Action? SignedOut;

    /// <summary>None before <see cref="InitCallback"/>.</summary>
    public static ChannelSdkCallback? Instance { get; private set; }

    private static ChannelSdkInterface Channel => ChannelSdkInterface.Instance;

    public static ChannelSdkCallback InitCallback()
    {
        if (Instance) return Instance;
        var owner = Scenes.Find(ObjectName).OrNull() ?? new SceneObject(ObjectName);
        SavedObjectUtil.CallDontDestoryOnLoad(owner);
        return Instance = owner.GetOrAdd<ChannelSdkCallback>();
    }

    /// <summary>The kit tells it, and nothing waits for it.</summary>
    public void OnInitSuc() { }

    public void OnLoginSuc(string? json) => Channel.OnLoginSuc?.Invoke(ChannelLoginResult.ParseLoginResult(json) ?? new());

    /// <param name="text">"id&amp;name&amp;more".</param>
    public void OnLoginSucForIos(string text) => Channel.OnLoginSuc?.Invoke(text.Split('&') is [var id, var name, _, ..]
        ? new() { isSuc = id != "" && name != "", userID = id, sdkUserID = id, username = name, sdkUsername = name, token = "none" }
        : new());

    public void OnLoginFail(string? json) => Channel.OnLoginFail?.Invoke(getFailMessage(json));
    public void OnSwitchLogin() => OnLogout();

    public void OnLogout()
    {
        SignedOut?.Invoke();
        Channel.OnLogout?.Invoke();
    }

    /// <summary>A success that cannot be read or taken is a failure: whoever waits for the payment must hear one of the two.</summary>
    public void OnPaySuc(string? json)
    {
        if (ChannelPayResult.ParseResult(json) is not { } result || !TryDeliver(result))
            Channel.OnPayFail?.Invoke(RpcExceptionHandling.GetErrorString(PaymentFailed));
    }

    public void OnPayFail(string? json) => Channel.OnPayFail?.Invoke(getFailMessage(json));
    public void OnPayCancel() => Channel.OnPayCancel?.Invoke();

    private static bool TryDeliver(ChannelPayResult result)
    {
        try
        {
            Channel.OnPaySuc?.Invoke(result);
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "a paid purchase");
            return false;
        }
    }

    private static string getFailMessage(string? json) => JsonReading.ObjectIn(json)?.Text("resultMsg") ?? "";
}
