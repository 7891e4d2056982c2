namespace Game.Lobby;

/// <summary>How the guild's screens speak to the player.</summary>
public static class GuildWords
{
    /// <summary>The room of a notice or an introduction.</summary>
    public const int NoticeLines = 3, NoticeLength = 100;

    public static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);

    public static string Level(int level) => Text(UI_MESSAGE.LevelNum, level);

    public static string TimeLeft(TimeSpan left) =>
        left.TotalHours < 1 ? Text(UI_MESSAGE.GuildBuffPopupLeftTime, (int)left.TotalMinutes) : UIHelper.TimeLeft(left);

    /// <summary>A notice or an introduction, as others may read it.</summary>
    public static string Notice(string? text) => ForeignText.Page(Masked(text), NoticeLines, NoticeLength);

    public static string Masked(string? text) => ChattingManager.I.ConvertBadWord(text);

    public static void Say(string text, Action? ok = null) => Box(Text(UI_MESSAGE.LobbyMainForm_08), text, E_BUTTONSTYLE.BUTTON_OKONLY, ok);

    public static void Ask(string text, Action ok, E_BUTTONSTYLE buttons = E_BUTTONSTYLE.BUTTON_OKCLOSE) =>
        Box(Text(UI_MESSAGE.LobbyMainForm_08), text, buttons, ok);

    public static void SayError(ContentsErrorCode code, Action? ok = null)
    {
        var error = LocalSwitch.GetLocalErrorMessage((int)code);
        Box(error.TitleText, error.Text, E_BUTTONSTYLE.BUTTON_OKONLY, ok);
    }

    /// <summary>For what cannot be undone: the player types a word to show that he means it.</summary>
    public static void AskForWord(UI_MESSAGE warning, UI_MESSAGE word, UI_MESSAGE wrongWord, Action meant)
    {
        if (UIManager.BaseScene!.ShowPopUpType(EPopUpType.Popup_LabelMessageInput) is not Popup_LabelMessageInput dialog) return;
        dialog.SetTitle(Text(UI_MESSAGE.GuildWithdrawWarning));
        dialog.SetDesc(Text(warning));
        dialog.SetInputStartingMesasge("");
        dialog.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Close);
        dialog.SetConfirmAction(typed =>
        {
            if (typed == Text(word)) meant();
            else Say(Text(wrongWord));
        });
    }

    /// <summary>False for a name that no guild can have; the player has then been told why.</summary>
    public static bool CheckName(string name)
    {
        var (least, most) = (l_SystemVariable.GetData<int>("GuildNameStringMin"), l_SystemVariable.GetData<int>("GuildNameStringMax"));
        if (UIHelper.CheckStringMinMax(name, least, most) || name.Contains(' ')) SayError(ContentsErrorCode.GuildNameInvalid);
        else if (ChattingManager.I.IncludeBadWordForName(name)) SayError(ContentsErrorCode.GuildNameProhibited);
        else return true;
        return false;
    }

    private static void Box(string title, string text, E_BUTTONSTYLE buttons, Action? ok) =>
        UIManager.I.ShowLabelOnlyPopup(title, text, buttons, E_LABELSTYLE.LABEL_ONLY, ok);
}
