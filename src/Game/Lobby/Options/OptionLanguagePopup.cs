namespace Game.Lobby;

/// <summary>Changes the language of all texts, and returns to the main screen.</summary>
public sealed class OptionLanguagePopup : BaseDialog
{
    /// <summary>One for each language that is offered, named like its member of <see cref="LocalLanguage"/>.</summary>
    public Toggle[] Languages;

    public override EPopUpType Type => EPopUpType.OptionLanguagePopup;

    public override void Show()
    {
        base.Show();
        foreach (var language in Languages)
            language.Below<Label>()!.Text = LocalSwitch.DisplayName(Enum.Parse<LocalLanguage>(language.Owner.Name));
        ButtonSetting();
    }

    public void ChangeLocalLanguage(string code)
    {
        if (LocalSwitch.IsLocal(code)) return;
        var before = LocalSwitch.CurLocal.ToString();
        UIManager.I.ShowLoadingView(false);
        LocalSwitch.SetLocalLanguageState(code);
        // On the root, so that the wait ends even if this dialog is closed meanwhile.
        rootMain!.StartRoutine(PatchManager.I.DownLocaleAssetFile(error =>
        {
            UIManager.I.HideLoadingView();
            if (error is null) ResetUI();
            else GoBackTo(before);
        }));
    }

    private void ButtonSetting()
    {
        foreach (var language in Languages) language.Value = LocalSwitch.IsLocal(language.Owner.Name);
    }

    private void ResetUI()
    {
        PatchManager.I.RemoveLocaleAssetFile();
        UIManager.I.LanguageChangeStart();
        if (this) OnClose();
        rootMain!.GotoLobbyMainForm(null);
    }

    private void GoBackTo(string language)
    {
        LocalSwitch.SetLocalLanguageState(language);
        if (this) ButtonSetting();
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.OptionNoLanguage));
    }
}
