namespace Game.Tests.Login;

/// <summary>A store's kit.</summary>
/// <param name="users">Whom it signs in, one for each try. None is a failure.</param>
internal sealed class TestChannel(params string?[] users) : ChannelSdkInterface
{
    public int Logins { get; private set; }

    public override void Login()
    {
        if (users[Logins++] is not { } user) OnLoginFail?.Invoke("No");
        else OnLoginSuc?.Invoke(new() { isSuc = true, sdkUserID = user, userID = $"user of {user}", token = "proof" });
    }

    public override bool Logout()
    {
        Ports.Answer(ChannelSdkCallback.InitCallback().OnLogout);
        return true;
    }

    public override string ChannelName() => "test";
}
