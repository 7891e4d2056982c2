namespace Game.Ui;

/// <summary>Questions in the shared message box whose buttons all report to one callback.</summary>
public abstract partial class BaseFormScene
{
    /// <param name="a_btnStyle">OK alone, OK and close; any other is shown as OK and cancel.</param>
    /// <param name="a_actionStr">What the buttons say, OK first. Fewer texts than buttons leave the usual ones.</param>
    public Popup_LabelOnlyPopup? ShowGeneralLabelPopup(string a_titleStr, string a_labelStr, Action<E_POPUPRESULT>? resultCB,
        E_BUTTONSTYLE a_btnStyle, string[]? a_actionStr = null, E_LABELSTYLE a_lblStyle = E_LABELSTYLE.LABEL_ONLY)
    {
        var (style, refusal) = a_btnStyle is E_BUTTONSTYLE.BUTTON_OKONLY or E_BUTTONSTYLE.BUTTON_OKCLOSE
            ? (a_btnStyle, E_POPUPRESULT.Close)
            : (E_BUTTONSTYLE.BUTTON_OKCANCEL, E_POPUPRESULT.Cancel);
        var isAlone = style == E_BUTTONSTYLE.BUTTON_OKONLY;
        var box = UIManager.I.ShowLabelOnlyPopup(a_titleStr, a_labelStr, style, a_lblStyle,
            () => resultCB?.Invoke(E_POPUPRESULT.Ok), isAlone ? null : () => resultCB?.Invoke(refusal));
        if (box == null || a_actionStr is null || a_actionStr.Length < (isAlone ? 1 : 2)) return box;
        if (style == E_BUTTONSTYLE.BUTTON_OKCANCEL) box.SetOkCancelButtonLabel(a_actionStr[0], a_actionStr[1]);
        else box.SetOkBtnLabel(a_actionStr[0]);
        return box;
    }

    /// <summary>A title without a body.</summary>
    public Popup_LabelOnlyPopup? ShowGeneralLabelPopup(UI_MESSAGE a_titleStrId, Action<E_POPUPRESULT>? resultCB, E_BUTTONSTYLE a_btnStyle,
        UI_MESSAGE[]? a_actionStrIds = null) => ShowGeneralLabelPopup(Text(a_titleStrId), "", resultCB, a_btnStyle, Texts(a_actionStrIds));

    public Popup_LabelOnlyPopup? ShowGeneralLabelPopup(UI_MESSAGE a_titleStrId, UI_MESSAGE a_labelStrId, Action<E_POPUPRESULT>? resultCB,
        E_BUTTONSTYLE a_btnStyle, UI_MESSAGE[]? a_actionStrIds = null, E_LABELSTYLE a_lblStyle = E_LABELSTYLE.LABEL_ONLY) =>
        ShowGeneralLabelPopup(Text(a_titleStrId), Text(a_labelStrId), resultCB, a_btnStyle, Texts(a_actionStrIds), a_lblStyle);

    private static string Text(UI_MESSAGE id) => LocalSwitch.GetLocalUIString(id);
    private static string[]? Texts(UI_MESSAGE[]? ids) => ids is null ? null : Array.ConvertAll(ids, Text);
}
