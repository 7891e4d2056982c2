namespace Game.Login;

/// <summary>With whom a returning player is signed in without being asked.</summary>
public sealed class SocialRequireLogin
{
    private const string GuestKey = "GuestKey", GameCenterKey = "GameCenterKey", FacebookKey = "Facebook";

    public bool IsAutoLogin { get; private set; }
    public bool IsAutoFacebook { get; private set; }
    public bool IsAutoGameCenter { get; private set; }
    public bool IsAutoGuest { get; private set; }
    public bool IsAutoChina { get; private set; }

    /// <summary>The edition decides between guest and channel, whatever was stored.</summary>
    public void RequireLoginSetting()
    {
        IsAutoLogin = true;
        IsAutoGuest = GameManager.I.OnlyGuest;
        IsAutoChina = !IsAutoGuest;
        IsAutoGameCenter = IsAutoGuest && Preferences.Number(GameCenterKey) == 1;
        IsAutoFacebook = Preferences.Number(FacebookKey) == 1;
    }

    public void SetAutoFacebook(bool isOn) => IsAutoFacebook = Store(FacebookKey, isOn);
    public void SetAutoGamecenter(bool isOn) => IsAutoGameCenter = Store(GameCenterKey, isOn);
    public void SetAutoGuest(bool isOn) => IsAutoGuest = Store(GuestKey, isOn);

    private static bool Store(string key, bool isOn)
    {
        Preferences.Set(key, isOn ? 1 : 0);
        return isOn;
    }
}
