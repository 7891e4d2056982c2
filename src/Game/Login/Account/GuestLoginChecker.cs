namespace Game.Login;

/// <summary>Reminds a guest who has something to lose, once a day, to link his account.</summary>
public sealed class GuestLoginChecker
{
    /// <summary>Keeps the day of the last reminder.</summary>
    public const string GUEST_LOGIN_KEY = "Guest_Login";
    private const int FromLevel = 10;

    /// <param name="endCallback">Runs when the reminder has been read, or at once.</param>
    public void StartGameCenterLoginChecker(Action? endCallback)
    {
        // A saved account cannot be linked to anything, nor can any where all players are guests.
        var isDue = !NetworkNevlinController.IsOffline && !GameManager.I.OnlyGuest
            && SocialManager.I.GetConnectIdpType() is LoginCode.TavikGuest or LoginCode.Guest
            && Preferences.Number(GUEST_LOGIN_KEY) != Clock.Utc.Day && Cache.Me.SelectedPlayer is { Level: >= FromLevel };
        if (!isDue)
        {
            endCallback?.Invoke();
            return;
        }

        Preferences.Set(GUEST_LOGIN_KEY, Clock.Utc.Day);
        // Another message may take its place before it is read.
        SignInQuestion.Ask(UIManager.BaseScene!, LocalSwitch.GetLocalUIString(UI_MESSAGE.GuildWithdrawWarning),
            LocalSwitch.GetLocalUIString(UI_MESSAGE.GuestReminder), E_BUTTONSTYLE.BUTTON_OKONLY, End, End, End);

        void End() => endCallback?.Invoke();
    }
}
