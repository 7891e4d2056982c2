namespace Game.Login;

/// <summary>
/// The kit of the store through which the game was sold: it signs players in, takes their money and wants to hear how they get on.
/// Its answers come later, through <see cref="ChannelSdkCallback"/> to the handlers here. What a kit does not override, it cannot do.
/// </summary>
public abstract class ChannelSdkInterface
{
    // Fields, not events: the shop puts its handlers in the place of all earlier ones.
    public LoginSucHandler? OnLoginSuc;
    public LoginFailHandler? OnLoginFail;
    public LogoutHandler? OnLogout;
    public PaySucHandler? OnPaySuc;
    public PayFailHandler? OnPayFail;
    public PayCancelHandler? OnPayCancel;

    private static ChannelSdkInterface? instance;

    public delegate void LoginSucHandler(ChannelLoginResult result);
    public delegate void LoginFailHandler(string message);
    public delegate void LogoutHandler();
    public delegate void PaySucHandler(ChannelPayResult result);
    public delegate void PayFailHandler(string message);
    public delegate void PayCancelHandler();

    public static ChannelSdkInterface Instance
    {
        get => instance ??= new ChannelSdkInterfaceAndroid(new DesktopChannel());
        internal set => instance = value;
    }

    public virtual bool TakesPayments => false;

    public virtual void Init() { }
    public virtual void Login() { }
    public virtual void LoginCustom(string customData) { }
    public virtual void SwitchLogin() { }
    public virtual bool Logout() => false;
    public virtual bool ShowAccountCenter() => false;
    public virtual bool HideAccountCenter() => false;
    public virtual void SubmitGameData(ChannelExtraGameData data) { }
    /// <summary>True when the kit asks the player itself whether he wants to leave.</summary>
    public virtual bool SDKExit() => false;
    public virtual void Pay(ChannelPayParams order) { }
    public virtual bool IsSupportExit() => false;
    public virtual bool IsSupportAccountCenter() => false;
    public virtual bool IsSupportLogout() => false;
    /// <summary>Pixels that a notch hides.</summary>
    public virtual int GetSafeHeight() => 0;
    public abstract string? ChannelName();

    /// <summary>Tells of the selected character.</summary>
    /// <param name="timing">One of the constants of <see cref="ChannelExtraGameData"/>.</param>
    public void SubmitGameData(int timing)
    {
        var player = Cache.Me.SelectedPlayer;
        SubmitGameData(new ChannelExtraGameData
        {
            dataType = timing,
            serverName = "Live",
            roleID = $"{player?.PlayerId}",
            roleName = player?.PlayerName ?? "",
            roleLevel = $"{player?.Level}",
            moneyNum = unchecked((int)Cache.Me.TotalCash),
            roleCreateTime = Milliseconds(player?.CreateDt),
            roleLevelUpTime = Milliseconds(player?.LastLevelupDt),
            vip = "vip1",
        });

        static long Milliseconds(DateTime? time) =>
            time is { } known ? (known - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond : 0;
    }

    /// <summary>Makes a trial order of it, for a kit that is tested without the game's servers.</summary>
    public ChannelPayParams reqOrder(ChannelPayParams order)
    {
        (order.orderID, order.extension) = ("520628058768", "test");
        return order;
    }
}
