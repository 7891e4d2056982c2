/*
 * Shows version and account, and opens the pages, dialogs and links about the game. Two fields
 * carry the hidden removal of downloads: ClickEasterEgg counts the taps, and OnHelper sets
 * m_easterCredit at the right count. Handlers that break the sequence off call
 * initEasterEggCounter, themselves or through Open, and so does Show. A new button that should
 * break it off must do the same.
 */
namespace Game.Lobby;

/// <summary>
/// Version and rider number, and the pages about the game. Ten taps on the version, Help, and one more tap remove the downloads;
/// any other button in between breaks that off.
/// </summary>
public sealed class OptionServiceTab : BaseTab
{
    /// <summary>
    /// The seventh tap hints that 10 - 7 = 3 are left. After the tenth comes Help, and the eleventh
    /// tap acts.
    /// </summary>
    private const int TapsToHint = 7, Taps = 10, HintMillis = 1800, FarewellMillis = 1300;

    public Label VersionInfo, AccountID, AccountName;
    public SceneObject AccountNameRow;

    private bool m_easterCredit;
    private int m_easterEggCounter;

    public override void Show()
    {
        base.Show();
        initEasterEggCounter();
        (VersionInfo.Text, AccountID.Text) = (AppConfig.GetBundleVersion(), $"{Cache.SelectedPlayerid}");
        // Without login data the name is empty and its row hidden; OnAccountIDCopy goes by that
        // row when it decides whether to add the name.
        AccountName.Text = Markup.Neutral(SocialManager.I.GetChinaLoginData()?.sdkUserID ?? "");
        AccountNameRow.IsActive = AccountName.Text != "";
    }

    public void OnNotice() => Open<BaseDialog>(EPopUpType.NoticePopup_New);
    public void OnCredit() => Open<BaseDialog>(EPopUpType.CreditPopup);
    public void OnClickPrivacy() => ShowPage(AppConfig.PRIVACY_POLICY);
    public void OnClickUser() => ShowPage(AppConfig.USER_AGREEMENT);

    public void OnPrologue()
    {
        initEasterEggCounter();
        // Keeps a second press from laying another video panel over the first.
        if (PrologueVideoManager.IsShown) return;
        SceneObjectAllocator.ResAllocate(PrologueVideoManager.s_PrologueVideoPanel_PATH, parentForm!.Root!.UICam!.Transform);
    }

    public void OnOfficialCafe()
    {
        initEasterEggCounter();
        Browser.Open(AppConfig.GetCommunityURL());
    }

    public void OnAccountIDCopy()
    {
        initEasterEggCounter();
        // Put together before the toast is made, so its callback copies the text as it was at the
        // press.
        var copy = $"{Text(UI_MESSAGE.OptionForm_21)}{AccountID.Text}";
        if (AccountNameRow.IsActive) copy += $"\n{Text(UI_MESSAGE.OptionForm_32)}{AccountName.Text}";
        SimpleToastPopup.CreateSimpleToastPopup(
            LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.UidCopiedNotice), () => AndroidHelper.SetClipboard(copy));
    }

    public void OnServiceCenter()
    {
        initEasterEggCounter();
        var box = UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.CsPopupMsg_1),
            $"{Text(UI_MESSAGE.CsPopupMsg_2)}\n\n{Text(UI_MESSAGE.CsPopupMsg_4)}", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY,
            static () => AndroidHelper.SetClipboard($"{l_SystemVariable.GetData<int>(SystemVariable.ChinaCustomerCenterQQid)}"));
        if (box) box.SetOkBtnLabel(Text(UI_MESSAGE.CsPopupMsg_3));
    }

    public void OnCoupon()
    {
        initEasterEggCounter();
        // Offline the player gets a message instead of the input dialog.
        if (NetworkNevlinController.IsOffline)
        {
            SimpleToastPopup.CreateSimpleToastPopup(Text(UI_MESSAGE.OptionNoCoupons));
            return;
        }
        var dialog = Open<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput);
        // The dialog may not have opened, and then there is nothing to fill in.
        if (dialog == null) return;
        dialog.SetTitle(Text(UI_MESSAGE.OptionForm_28));
        dialog.SetDesc(Text(UI_MESSAGE.CouponSummitForm));
        dialog.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Close);
        dialog.SetConfirmAction(OnCouponIdInput);
    }

    public void OnHelper()
    {
        // Exactly ten taps, neither nine nor eleven. This press is used up and opens no help; a
        // second one finds the credit set, so it resets the sequence and opens help as usual.
        if (m_easterEggCounter == Taps && !m_easterCredit)
        {
            m_easterCredit = true;
            return;
        }
        initEasterEggCounter();
        HelpPopup.GoToHelpPopup(GuideCode.None);
    }

    /// <summary>Nothing shows that the rider's number can be pressed; a second press hides the frames again.</summary>
    public void ShowFPS() => DisplayFPS.SetShow(!FrameDisplay.ExistInstance());

    public void ClickEasterEgg()
    {
        // Compared for equality, so the hint comes once in a run of taps and not again at the
        // eighth.
        if (++m_easterEggCounter == TapsToHint)
            SimpleToastPopup.CreateSimpleToastPopup(
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.OptionRemoveHint, Taps - TapsToHint), null, HintMillis);
        // The first ten taps end here. The eleventh goes on and starts the count anew, whether or
        // not Help was pressed.
        if (m_easterEggCounter <= Taps) return;
        // Read before the reset, which clears it.
        var isComplete = m_easterCredit;
        initEasterEggCounter();
        if (isComplete) RemoveDownloads();
    }

    private static void RemoveDownloads()
    {
        try
        {
            PatchManager.RemoveDLS();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The downloads were not removed: {e.Message}");
            return;
        }
        SimpleToastPopup.CreateSimpleToastPopup(Text(UI_MESSAGE.DownloadsRemoved), Window.Quit, FarewellMillis);
    }

    /// <summary>
    /// A failure goes to the common popup. Otherwise the answer should be the name of a
    /// SYSTEM_MESSAGE; it is looked up first because Enum.Parse throws on an unknown name, and an
    /// unknown one shows nothing.
    /// </summary>
    private static void OnCouponIdInput(string code) => AuthRpcHelper.Coupon(code, static (answer, failure) =>
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        else if (answer is not null && Enum.IsDefined(typeof(SYSTEM_MESSAGE), answer))
            UIManager.I.ShowLabelOnlyPopup(
                Text(UI_MESSAGE.OptionForm_28), LocalSwitch.GetLocalSystemMassage(Enum.Parse<SYSTEM_MESSAGE>(answer)),
                E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    });

    private void ShowPage(string address) =>
        parentForm!.Root!.ShowPopUpType<ContractCanclePopup>(EPopUpType.ContractCanclePopup).OrNull()?.ShowWebView(address);

    /// <summary>
    /// Answers null if no such dialog opened, so callers that go on to use it must check.
    /// </summary>
    private T? Open<T>(EPopUpType type) where T : BaseDialog
    {
        initEasterEggCounter();
        return parentForm!.Root!.ShowPopUpType<T>(type);
    }

    private void initEasterEggCounter() => (m_easterCredit, m_easterEggCounter) = (false, 0);

    private static string Text(UI_MESSAGE id) => LocalSwitch.GetLocalUIString(id);
}
