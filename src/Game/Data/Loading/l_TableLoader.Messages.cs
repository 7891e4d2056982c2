public sealed partial class l_TableLoader
{
    private const int Retry = 2, Quit = 3, NoServer = 9, Title = 33, Unreadable = 37;

    /// <summary>A download failed; the load goes on with what was kept of earlier ones.</summary>
    private static void ShowNetworkErrorPopup() => UIManager.I
        .ShowLabelOnlyPopup(Text(Title), Text(NoServer), E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY, Window.Quit)
        .OrNull()?.SetOkBtnLabel(Text(Quit));

    /// <summary>The load is over. A new start fetches again what is damaged.</summary>
    private void ShowFailure() => UIManager.I
        .ShowLabelOnlyPopup(Text(Title), $"{Text(Unreadable)}\n{Error}", E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY, StartAgain, Window.Quit)
        .OrNull()?.SetOkCancelButtonLabel(Text(Retry), Text(Quit));

    private static void StartAgain() => GameManager.I.SetNextScene(SceneType.CI);

    private static string Text(int line) => TextTableSystem.I.uiTextMessageTable.GetUIMessage(line);
}
