namespace Game.Login;

/// <summary>For a platform without a store's kit: does nothing, answers no, and signs nobody in.</summary>
public sealed class SarviInterfaceIOS : ChannelSdkInterface
{
    public override string ChannelName() => "editor_ios";
}
