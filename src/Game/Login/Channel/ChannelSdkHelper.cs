namespace Game.Login;

/// <summary>Signs in at the store's kit, for code that wants nothing else of it.</summary>
public static class ChannelSdkHelper
{
    public static void Signin() => ChannelSdkInterface.Instance.Login();
    public static void SigninCustom(string customData) => ChannelSdkInterface.Instance.LoginCustom(customData);
}
