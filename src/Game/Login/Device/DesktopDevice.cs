namespace Game.Login;

/// <summary>
/// A desktop has a clock and a clipboard. It asks for no permissions and shows no alarms: such calls are accepted and dropped.
/// </summary>
internal sealed class DesktopDevice : INativePort
{
    public object? Call(string method, params object[] arguments) => method switch
    {
        "GetClockString" => Clock.Local.ToString("H:mm"),
        "SetClipboard" => Clipboard.Text = (string)arguments[0],
        "GetKeyboardHeight" => Device.KeyboardHeight,
        _ => null,
    };
}
