namespace Game.Login;

/// <summary>For development: agrees to nearly everything and does nothing.</summary>
public sealed class ChannelSdkInterfaceDefault : ChannelSdkInterface
{
    public override bool Logout() => true;
    public override bool ShowAccountCenter() => true;
    public override bool HideAccountCenter() => true;
    public override bool IsSupportExit() => true;
    public override bool IsSupportAccountCenter() => true;
    public override bool IsSupportLogout() => true;
    public override string ChannelName() => "editor_android";
}
