/*
 * Turns the codes of the store and the server into localized text and puts it into popups for the
 * purchase code.
 */
namespace Game.Lobby;

using static StoreManager.eErrorCode;

/// <summary>What the player reads when a purchase for real money goes wrong.</summary>
public static class StoreMessages
{
    /// <summary>
    /// Codes without a text of their own go on to the other method: -1005 becomes the cancel text
    /// there, and 0 the common failure text with nothing filled in.
    /// </summary>
    public static string GetPlatformErrorMessage_AOS(long code) => code switch
    {
        (long)PlayformError => SystemText(SYSTEM_MESSAGE.PurchaseFail_PlatformError, code),
        (long)InvenError => SystemText(SYSTEM_MESSAGE.queryInventoryFailed, code),
        (long)RebootAuto => SystemText(SYSTEM_MESSAGE.PurchaseFail_ReBootAuto, code),
        _ => GetPlatformErrorMessage_IOS("", code),
    };

    /// <summary>
    /// Only the error text is filled into the common message; the code serves just to recognise a
    /// cancel.
    /// </summary>
    public static string GetPlatformErrorMessage_IOS(string error, long code) => code == (long)UserCancle
        ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToastPopup_Cancel)
        : SystemText(SYSTEM_MESSAGE.PurchaseFail_Common, error);

    public static string TextOf(ContentsErrorCode code) => RpcExceptionHandling.GetErrorString((int)code);

    public static void ShowErrorPopup(string text, Action? ok = null) =>
        UIManager.I.Ask(text, E_BUTTONSTYLE.BUTTON_OKONLY, ok);

    /// <summary>
    /// Only the consent has an action here; declining runs nothing.
    /// </summary>
    public static Popup_LabelOnlyPopup? Ask(string text, Action ok) => UIManager.I.Ask(text, E_BUTTONSTYLE.BUTTON_OKCANCEL, ok);

    /// <param name="code">For whoever the player turns to.</param>
    public static void ShowNotSaved(UI_MESSAGE text, string code) =>
        UIManager.I.Tell($"{UIHelper.GetLocalSwitchUI(text)}\n({code})");

    private static string SystemText(SYSTEM_MESSAGE id, object value) => LocalSwitch.GetLocalSystemMassage(id).SafeFormat(value);
}
