namespace Game.Tests.Login;

/// <summary>Signs everybody in, as "Facebook id" with "Facebook token" and so on.</summary>
internal sealed class TestIdentityPort : IIdentityPort
{
    public bool IsSignedIn(LoginCode provider) => true;

    public void SignIn(LoginCode provider, Action<(string Id, string Token)?> answer) =>
        Ports.Answer(() => answer(($"{provider} id", $"{provider} token")));
}
