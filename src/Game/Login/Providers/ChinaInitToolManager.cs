namespace Game.Login;

/// <summary>What the channel of the regional edition tells about the device and its player, kept for the run.</summary>
public sealed class ChinaInitToolManager : PersistentComponentSingleton<ChinaInitToolManager>
{
    /// <summary>How far things at the screen's sides move in, to stay clear of a notch.</summary>
    public int SafeHeight { get; private set; }
    /// <summary>A tester, who may enter servers that are closed.</summary>
    public bool IsWhiltListUser { get; private set; }

    public void SetSafeHeight() => SafeHeight = ChannelSdkInterface.Instance.GetSafeHeight() / 2;

    public void GetWhiltListUser() => IsWhiltListUser = SocialManager.I.GetChinaLoginData() is { sdkUserID: { Length: > 0 } user }
        && GameManager.I.ZarnSystem.GetWhiteList()?.Contains(user) == true;
}
