namespace Game.Login;

/// <summary>The installation vouches for its player, by a random id. Who loses that id loses the account.</summary>
public sealed class SocialGuest() : SocialBase(LoginCode.Guest)
{
    private const string IdKey = "platformpid";

    /// <summary>The first guest is the installation itself; one who follows a disconnected guest is a stranger.</summary>
    public override void Initialize() => id = Preferences.Text(IdKey, Device.Id) is { Length: > 0 } kept ? kept : $"{Guid.NewGuid():n}";

    public override IEnumerator Connect(Action? successCallback = null)
    {
        // On the disk before any server hears of it.
        Preferences.Set(IdKey, id);
        Preferences.Save();
        State = ConnectState.CONNECTED;
        successCallback?.Invoke();
        yield break;
    }

    public override void Disconnect(Action? callback = null)
    {
        Preferences.Set(IdKey, "");
        base.Disconnect(callback);
    }
}
