namespace Game.Login;

/// <summary>The device's way to an outside sign-in service.</summary>
public interface IIdentityPort
{
    /// <summary>The player can also sign out there, without the game being told.</summary>
    bool IsSignedIn(LoginCode provider);

    /// <param name="answer">Hears who the player is there; none when he did not sign in.</param>
    void SignIn(LoginCode provider, Action<(string Id, string Token)?> answer);
}

/// <summary>A desktop has no such service.</summary>
public sealed class AbsentIdentityPort : IIdentityPort
{
    public bool IsSignedIn(LoginCode provider) => false;

    public void SignIn(LoginCode provider, Action<(string Id, string Token)?> answer) => Ports.Identity.Ask(_ => answer(null));
}
