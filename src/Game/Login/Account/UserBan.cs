namespace Game.Login;

/// <summary>Tells a player who is shut out why, until when, and whom to ask.</summary>
public static class UserBan
{
    private const int Notice = 178, AskHelpDesk = 148, Close = 745;
    private const int Reason = 1540, Advice = 1541, Account = 1542, Rider = 1543, Until = 1544, ForEver = 1562;
    private const int HelpDesk = 1653, HowToAsk = 1654, Copy = 1655, WhatIsCopied = 1656;

    /// <summary>For the failure of a sign-in; one that is no ban is passed over.</summary>
    public static void CheckBan(Exception? failure)
    {
        if (!RpcExceptionHandling.HasErrorCode(failure, (int)ContentsErrorCode.AbusingUserPopup)) return;
        AuthRpcHelper.IsBan(SocialManager.I.GetServerPlatformType(), SocialManager.I.GetConnectIdpId(), static (ban, unanswered) =>
        {
            if (ban is null) RpcExceptionHandling.ShowCommonPopup(unanswered);
            else showBanPopUp(ban);
        });
    }

    public static void showBanPopUp(vBanned ban)
    {
        var box = UIManager.I.ShowLabelOnlyPopup(
            Text(Notice), "", E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_BAN, goToServiceCenter);
        if (box == null) return;
        var (name, reason) = (ForeignText.Line(ban.PlayerName), Markup.Neutral(ban.Reason ?? ""));
        var details = $"{Text(Account, ban.AccountId)}\n{Text(Rider, name)}\n{makeBanTime(ban.RemainTime)}";
        box.SetLabeStyle(E_LABELSTYLE.LABEL_BAN, [Text(Reason, name, reason), Text(Advice), details]);
        box.SetOkCancelButtonLabel(Text(AskHelpDesk), Text(Close));
    }

    /// <param name="seconds">The smallest number of all stands for a ban without end.</param>
    private static string makeBanTime(int seconds)
    {
        if (seconds == int.MinValue) return Text(ForEver);
        var end = Clock.Local.AddSeconds(seconds);
        return Text(Until, end.Year, end.Month, end.Day, end.Hour, end.Minute, end.Second);
    }

    private static void goToServiceCenter()
    {
        var text = $"{Text(HowToAsk)}\n\n{Text(WhatIsCopied)}";
        var box = UIManager.I.ShowLabelOnlyPopup(Text(HelpDesk), text, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY, CopyServiceId);
        if (box) box.SetOkBtnLabel(Text(Copy));
    }

    private static void CopyServiceId() =>
        AndroidHelper.SetClipboard($"{l_SystemVariable.GetData<int>(SystemVariable.ChinaCustomerCenterQQid)}");

    private static string Text(int id, params object[] values) => LocalSwitch.GetLocalUIString(id).SafeFormat(values);
}
