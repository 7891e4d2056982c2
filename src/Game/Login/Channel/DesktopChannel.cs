using System.Text.Json.Nodes;

namespace Game.Login;

/// <summary>No store stands behind the desktop program: signing in and paying are refused, so that nobody waits for them.</summary>
internal sealed class DesktopChannel : INativePort
{
    /// <summary>The publisher's own channel, whose new versions are fetched from a web page.</summary>
    private const string Name = "sarvi";

    public object? Call(string method, params object[] arguments)
    {
        if (method is "login" or "loginCustom" or "switchLogin") Ports.Identity.Ask(why => Callback.OnLoginFail(Failure(why)));
        else if (method == "pay") Ports.Payment.Ask(why => Callback.OnPayFail(Failure(why)));
        return method == "getChannelName" ? Name : null;
    }

    private static ChannelSdkCallback Callback => ChannelSdkCallback.InitCallback();

    private static string Failure(string why) => new JsonObject { ["resultMsg"] = why }.ToJsonString();
}
