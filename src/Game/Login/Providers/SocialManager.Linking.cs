namespace Game.Login;

using static LoginCode;

/// <summary>
/// Lets a further provider vouch for the account, or takes this device to the account that it vouches for already. A change of account
/// always ends in <see cref="Restart"/>.
/// </summary>
public sealed partial class SocialManager
{
    /// <summary>A try has ended without a restart.</summary>
    public Action? LoadAccountFinishCallback;
    /// <summary>The state of a provider may have changed.</summary>
    public Action? CheckInUseCallback;

    public IEnumerator StartConnectChaging(LoginCode code)
    {
        if (code is GameCenter or Facebook or China) yield return StartCheckInUse(code);
        else if (code == Tavik) yield return TavikgameHelper.ConnectIdpChaging(Tavik);
    }

    /// <summary>Does nothing, not even call back, before the lobby knows the player.</summary>
    public IEnumerator StartCheckInUse(LoginCode code)
    {
        if (Cache.Me.recentCertificate is null) yield break;
        yield return ConnectSocial(code);
        if (GetSocialState(code) == ConnectState.CONNECTED) CheckInUse(code);
        else LoadAccountFinishCallback?.Invoke();
        CheckInUseCallback?.Invoke();
    }

    /// <param name="action">Does not hear of a failure; the player does.</param>
    /// <param name="failed">Runs before he is told.</param>
    public void GetOtp(Action<OtpInfo> action, Action? failed = null) => SocialRpcHelper.GetOtpLinking((code, failure) =>
    {
        if (code is not null) action(code);
        else Fail(failure, failed);
    });

    public void ShowOTPInputPopup(Action? closed)
    {
        var input = UIManager.BaseScene.OrNull()?.ShowPopUpType<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput);
        if (input == null) return;
        input.SetTitle(LocalSwitch.GetLocalUIString(UI_MESSAGE.MoveCodeHere));
        input.SetDesc(LocalSwitch.GetLocalUIString(UI_MESSAGE.MoveCodeQuestion));
        input.SetSubLabel([LocalSwitch.GetLocalUIString(UI_MESSAGE.MoveLosesRider)]);
        input.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Reset);
        input.SetConfirmAction(linkWithOtp);
        input.SetCloseAction(() =>
        {
            if (input.IsShow) closed?.Invoke();
            return true;
        });
    }

    /// <summary>This device signs in to the account that gave out the code from then on.</summary>
    public void linkWithOtp(string code) =>
        SocialRpcHelper.LinkWithOtp(GetConnectIdpId(), GetServerPlatformType(), code, (isLinked, failure) =>
        {
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else if (isLinked) Restart();
            else SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.MoveCodeWrong));
        });

    private void CheckInUse(LoginCode code)
    {
        if (code == GameCenter) SocialRpcHelper.FindIOSGameCenterId(GetID(code), FindRpcCallback);
        else if (code == Facebook) SocialRpcHelper.FindFacebookId(GetID(code), FindRpcCallback);
        else if (code == China) SocialRpcHelper.FindChinaId(GetID(code), FindRpcCallback);
    }

    private void FindRpcCallback(LoginCode code, bool isAttached, Exception? failure)
    {
        if (failure is not null) Fail(failure, () => CheckInUseNoCallback(code));
        else if (isAttached) OnShowAccountLoadPopup(code);
        else Attach(code);
    }

    private void OnShowAccountLoadPopup(LoginCode code)
    {
        var text = LocalSwitch.GetLocalUIString(UI_MESSAGE.LinkHasRider).SafeFormat($"{code}");
        if (code is GameCenter or Tavik) text += "\n\n" + LocalSwitch.GetLocalUIString(UI_MESSAGE.LinkLosesRider);
        SignInQuestion.Ask(this, LocalSwitch.GetLocalUIString(UI_MESSAGE.NoResourcesPopup_01), text, E_BUTTONSTYLE.BUTTON_LOAD,
            () => CheckInUseYesCallback(code), () => CheckInUseNoCallback(code), () => CheckInUseNoCallback(code));
    }

    private void Attach(LoginCode code)
    {
        var proof = IOSHelper.GameCenterVerificationResult;
        if (code == China) SocialRpcHelper.ConnectChinaToAccount(GetID(code), true, Attached);
        else if (code == Facebook)
            SocialRpcHelper.CreateFacebookLinking(GetID(code), GetAccessToken(true), Cache.Me.recentCertificate!.AccountId, Attached);
        else
            SocialRpcHelper.ConnectIOSGameCenterToAccount(
                proof.playerID, proof.publicKeyUrl, proof.bundleID, proof.signature, proof.salt, proof.timestamp, true, Attached);

        void Attached(Exception? failure)
        {
            if (failure is not null)
            {
                Fail(failure, () => CheckInUseNoCallback(code));
                return;
            }

            if (code != Facebook) DisconnectGuest();
            LoadAccountFinishCallback?.Invoke();
        }
    }

    private void CheckInUseYesCallback(LoginCode code)
    {
        if (code != Facebook)
        {
            DisconnectAllExcept(code);
            Restart();
            return;
        }

        ClearCallback();
        SocialRpcHelper.LinkWithFacebook(GetConnectIdpId(), GetServerPlatformType(), GetID(code), GetAccessToken(true), failure =>
        {
            if (failure is null) Restart();
            else Fail(failure, () => CheckInUseNoCallback(code));
        });
    }

    /// <summary>The player keeps the account that he has.</summary>
    private void CheckInUseNoCallback(LoginCode code)
    {
        Disconnect(code);
        LoadAccountFinishCallback?.Invoke();
        CheckInUseCallback?.Invoke();
    }

    private static void Fail(Exception? failure, Action? undo)
    {
        undo?.Invoke();
        RpcExceptionHandling.ShowCommonPopup(failure);
    }
}
