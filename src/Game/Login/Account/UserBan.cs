/*
 * Leads a banned player from a failed sign-in to the help desk. CheckBan lets only the ban error
 * through and asks for the details, showBanPopUp lays them out, and its OK button opens a second
 * box whose button copies the service id to the clipboard.
 */
namespace Game.Login;

using static UI_MESSAGE;

/// <summary>Tells a player who is shut out why, until when, and whom to ask.</summary>
public static class UserBan
{
    private const UI_MESSAGE HelpDesk = CsPopupMsg_1, HowToAsk = CsPopupMsg_2, Copy = CsPopupMsg_3, WhatIsCopied = CsPopupMsg_4;

    /// <summary>For the failure of a sign-in; one that is no ban is passed over.</summary>
    public static void CheckBan(Exception? failure)
    {
        if (!RpcExceptionHandling.HasErrorCode(failure, (int)ContentsErrorCode.AbusingUserPopup)) return;
        AuthRpcHelper.IsBan(SocialManager.I.GetServerPlatformType(), SocialManager.I.GetConnectIdpId(), static (ban, unanswered) =>
        {
            // Without ban details the player is shown the failure of this second request instead,
            // so the sign-in does not end in silence.
            if (ban is null) RpcExceptionHandling.ShowCommonPopup(unanswered);
            else showBanPopUp(ban);
        });
    }

    public static void showBanPopUp(vBanned ban)
    {
        // The body starts empty because SetLabeStyle below fills the ban layout with its three
        // texts.
        var box = UIManager.I.ShowLabelOnlyPopup(
            Text(NoResourcesPopup_01), "", E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_BAN, goToServiceCenter);
        if (box == null) return;
        var (name, reason) = (ForeignText.Line(ban.PlayerName), Markup.Neutral(ban.Reason ?? ""));
        var details = $"{Text(BanAccount, ban.AccountId)}\n{Text(BanRider, name)}\n{makeBanTime(ban.RemainTime)}";
        box.SetLabeStyle(E_LABELSTYLE.LABEL_BAN, [Text(BanReason, name, reason), Text(BanAdvice), details]);
        box.SetOkCancelButtonLabel(Text(BanAskHelpDesk), Text(JustClose));
    }

    /// <param name="seconds">The smallest number of all stands for a ban without end.</param>
    private static string makeBanTime(int seconds)
    {
        // Must come before the addition, which would turn int.MinValue into a date about 68 years
        // back.
        if (seconds == int.MinValue) return Text(BanForEver);
        // Counts on from Clock.Local: 90 seconds at 23:59:00 give 00:00:30 on the next day.
        var end = Clock.Local.AddSeconds(seconds);
        return Text(BanUntil, end.Year, end.Month, end.Day, end.Hour, end.Minute, end.Second);
    }

    private static void goToServiceCenter()
    {
        var text = $"{Text(HowToAsk)}\n\n{Text(WhatIsCopied)}";
        var box = UIManager.I.ShowLabelOnlyPopup(Text(HelpDesk), text, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY, CopyServiceId);
        if (box) box.SetOkBtnLabel(Text(Copy));
    }

    private static void CopyServiceId() =>
        AndroidHelper.SetClipboard($"{l_SystemVariable.GetData<int>(SystemVariable.ChinaCustomerCenterQQid)}");

    private static string Text(UI_MESSAGE id, params object[] values) => LocalSwitch.GetLocalUIString(id).SafeFormat(values);
}
