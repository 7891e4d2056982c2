namespace Game.Ui;

/// <summary>Messages in the box that stands ready in every scene.</summary>
public sealed partial class UIManager
{
    private const string MessageBox = "Prefab/UI/Popup_LabelOnlyPopup";

    private Popup_LabelOnlyPopup? msgLabelPopup;

    public Popup_LabelOnlyPopup? ShowLabelOnlyPopup(string title, string contents, E_BUTTONSTYLE buttontype, E_LABELSTYLE style,
        Action? LinkFunc = null, Action? LinkCancelFunc = null)
    {
        msgLabelPopup = BaseScene is var root && root
            ? root.ShowResourcePopUp(EPopUpType.Popup_LabelOnlyPopup) as Popup_LabelOnlyPopup
            : null;
        if (msgLabelPopup) Fill(msgLabelPopup, title, contents, buttontype, style, LinkFunc, LinkCancelFunc);
        return msgLabelPopup;
    }

    /// <summary>The shared box, while it shows just this message.</summary>
    public Popup_LabelOnlyPopup? FindLabelOnlyPopup(string title, string contents) =>
        msgLabelPopup && msgLabelPopup.AlreadyShown(title, contents) ? msgLabelPopup : null;

    /// <summary>Something that the player has to read, and can only take note of.</summary>
    public void Tell(string text) => ShowLabelOnlyPopup(
        LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE), text, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);

    /// <inheritdoc cref="Tell(string)"/>
    public void Tell(UI_MESSAGE text) => Tell(LocalSwitch.GetLocalUIString(text));

    /// <summary>A question, or a word about what he has asked for, under the usual title.</summary>
    public Popup_LabelOnlyPopup? Ask(string text, E_BUTTONSTYLE buttons, Action? yes = null, Action? no = null) =>
        ShowLabelOnlyPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.NoResourcesPopup_01), text, buttons, E_LABELSTYLE.LABEL_ONLY, yes, no);

    /// <summary>With OK and cancel in each other's place.</summary>
    public Popup_LabelOnlyPopup? ShowLabelOnlyPopupWithPosChanage(string title, string contents, E_BUTTONSTYLE buttontype,
        E_LABELSTYLE style, Action? LinkFunc, Action? LinkCancelFunc, string okBtnLabel, string cancelBtnLabel)
    {
        var box = ShowLabelOnlyPopup(title, contents, buttontype, style, LinkFunc, LinkCancelFunc);
        if (box == null) return null;
        box.SetOkCancelButtonLabel(okBtnLabel, cancelBtnLabel);
        box.ButtonPositionSwap();
        return box;
    }

    public Popup_LabelOnlyPopup? ShowLabelOnlyWithUIString(UI_MESSAGE titleid, UI_MESSAGE contentsid, Action? LinkFunc,
        Action? LinkCancelFunc, E_BUTTONSTYLE buttontype, E_LABELSTYLE style) =>
        ShowLabelOnlyPopup(
            LocalSwitch.GetLocalUIString(titleid), LocalSwitch.GetLocalUIString(contentsid), buttontype, style, LinkFunc, LinkCancelFunc);

    /// <summary>A box of its own, for places without a root or beside the shared one.</summary>
    public Popup_LabelOnlyPopup? CreateLabelOnlyPopup(string title, string contents, Transform? parentTr, E_BUTTONSTYLE buttontype,
        E_LABELSTYLE style, Action? LinkFunc = null, Action? LinkCancleFunc = null, string btnLabel = "")
    {
        var made = SceneObjectAllocator.ResAllocate(MessageBox, parentTr);
        if (made == null) return null;
        InitializeTransform(made.Transform);
        var box = made.Require<Popup_LabelOnlyPopup>();
        box.IsDisposable = true;
        box.Show();
        Fill(box, title, contents, buttontype, style, LinkFunc, LinkCancleFunc);
        if (btnLabel != "") box.SetOkBtnLabel(btnLabel);
        return box;
    }

    /// <summary>Shows a failure as it is. What the game itself reports has no title.</summary>
    public static void ErrorCodePopup(Exception? ex)
    {
        if (ex is not null)
            I.ShowLabelOnlyPopup(ex is Orin2Exception ? "" : "Exception", ex.ToString(),
                E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }

    /// <summary>True for a name that cannot be had; the player has then been told why.</summary>
    public bool IsHasSpecial(string? msg)
    {
        UI_MESSAGE fault;
        if (string.IsNullOrEmpty(msg) || msg.AsSpan().ContainsAny(' ', '\u00A0')) fault = UI_MESSAGE.NameIsBlank;
        else if (msg.AsSpan().ContainsAny('&', '＆')) fault = UI_MESSAGE.NameHasSigns;
        else return false;
        Tell(fault);
        return true;
    }

    private static void Fill(
        Popup_LabelOnlyPopup box, string title, string contents, E_BUTTONSTYLE buttons, E_LABELSTYLE style, Action? ok, Action? cancel)
    {
        box.SetTitleLabel(title);
        box.SetButtonStyle(buttons, ok, cancel);
        box.SetLabeStyle(style, [contents]);
    }
}
