namespace Game.Login;

/// <summary>
/// Takes a player for whom a provider vouches into the lobby: connection, authentication, the question of a withdrawal, join. It tries
/// nothing twice; whoever drives it hears of every end through the callbacks.
/// </summary>
public sealed partial class ServerLoginController : Component
{
    public Action? SuccessServerLoginCallback;
    /// <summary>The lobby cannot be reached; there is no exception for that.</summary>
    public Action<Exception?>? FailServerLoginCallback;
    public Action<Exception?>? FailAuthenticateCallback, WithdrawalUserFailCallback, FailJoinCallback;
    /// <summary>Each runs once.</summary>
    public Action? WithdrawalUserOkCallback, SuccessJoinCallback;
    /// <summary>The player lets his account be withdrawn.</summary>
    public Action? WithdrawalUserCancelCallback;

    private static vCertificate Certificate => Cache.Me.recentCertificate!;

    public void ServerLogin()
    {
        DefaultInfoSetting();
        SuccessServerLoginCallback?.Invoke();
    }

    /// <summary>Before each authentication, since those who hear of one are forgotten with its end.</summary>
    public void LoginSelectControll() =>
        (AuthRpcHelper.AuthenticateSuccessCallback, AuthRpcHelper.AuthenticateFailCallback) = (CheckWithdrawalUser, AuthenticateFailResult);

    public void AfterLoginControll() => NetOrin2.NevlinController.RequestConnectToLobby(isConnected =>
    {
        if (isConnected && PingCheck.ExistInstance()) PingCheck.I.doLobbypingcheck = true;
        if (isConnected) LoginControll();
        else FailServerLoginCallback?.Invoke(null);
    });

    public void ServerJoin()
    {
        AuthRpcHelper.JoinSuccessCallback = JoinSuccessResult;
        AuthRpcHelper.JoinFailCallback = failure => FailJoinCallback?.Invoke(failure);
        AuthRpcHelper.Join(Certificate.AccountId, Device.Id, Certificate.Token, country, Clock.Utc.Ticks, language);
    }

    public void ClearCallback()
    {
        SuccessServerLoginCallback = WithdrawalUserOkCallback = WithdrawalUserCancelCallback = SuccessJoinCallback = null;
        FailServerLoginCallback = FailAuthenticateCallback = WithdrawalUserFailCallback = FailJoinCallback = null;
    }

    private void AuthenticateFailResult(Exception failure)
    {
        UserBan.CheckBan(failure);
        if (failure is not Orin2Exception { ErrorCode: ContentsErrorCode.NeedAppUpdate, Why: { Length: > 0 } storePage })
        {
            Fail();
            return;
        }

        var message = LocalSwitch.GetLocalErrorMessage((int)ContentsErrorCode.NeedAppUpdate);
        SignInQuestion.Ask(this, message.TitleText, message.Text, E_BUTTONSTYLE.BUTTON_OKCANCEL,
            () => Browser.Open(storePage, Fail), Fail, Fail);

        void Fail() => FailAuthenticateCallback?.Invoke(failure);
    }

    private void CheckWithdrawalUser() => AuthRpcHelper.IsWithdrawalUser(Certificate.AccountId, (isWithdrawn, failure) =>
    {
        if (failure is not null) WithdrawalUserFailCallback?.Invoke(failure);
        else if (isWithdrawn) ShowCancelWithdrawalPopup();
        else
        {
            var goOn = WithdrawalUserOkCallback;
            WithdrawalUserOkCallback = WithdrawalUserCancelCallback = null;
            goOn?.Invoke();
        }
    });

    private void ShowCancelWithdrawalPopup()
    {
        SignInQuestion.Ask(this, Text(UI_MESSAGE.DeletionTitle), Text(UI_MESSAGE.DeletionQuestion),
            E_BUTTONSTYLE.BUTTON_WITHDRAWAL, Leave, WithdrawalCancel, Leave);

        void Leave() => WithdrawalUserCancelCallback?.Invoke();
    }

    private void WithdrawalCancel() => AuthRpcHelper.CacelWithdrawal(Certificate.AccountId, failure =>
    {
        if (failure is not null) WithdrawalUserFailCallback?.Invoke(failure);
        else
            UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.DeletionCancelled, UI_MESSAGE.DeletionSignInAgain,
                static () => GameManager.I.SetNextScene(SceneType.CI), null, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    });

    private void JoinSuccessResult(vJoin _)
    {
        var goOn = SuccessJoinCallback;
        SuccessJoinCallback = null;
        goOn?.Invoke();
    }

    private static string Text(UI_MESSAGE id) => LocalSwitch.GetLocalUIString(id);
}
