namespace Game.Ui;

/// <summary>
/// A connection or a download failed: try again, or quit. Its texts ship with the program, so it works before the tables are there.
/// </summary>
public sealed class Popup_ReconnectPopup : BaseDialog
{
    private const int Lost = 1, Retry = 2, Quit = 3;

    public Button QuitButton, ReconnectButton;
    public Label MessageLabel, ExitLabel, ReconnectLabel;

    private bool m_init;

    public override EPopUpType Type => EPopUpType.Popup_ReconnectPopup;

    /// <summary>The usual texts, the first time only.</summary>
    public void Initialize()
    {
        if (m_init) return;
        m_init = true;
        var texts = TextTableSystem.I.uiTextMessageTable;
        SetLabelMessage(texts.GetUIMessage(Lost), texts.GetUIMessage(Quit), texts.GetUIMessage(Retry));
    }

    public void SetLabelMessage(string message, string quit, string retry) =>
        (MessageLabel.Text, ExitLabel.Text, ReconnectLabel.Text) = (message, quit, retry);

    /// <summary>Trying again closes the dialog, quitting does not.</summary>
    public void SetAction(Action quit, Action retry)
    {
        QuitButton.Clicked.Set(quit);
        ReconnectButton.Clicked.Set(retry);
        ReconnectButton.Clicked.Add(OnClose);
    }

    /// <summary>The game waits for one of the two answers; Back is neither.</summary>
    public override void OnBack()
    {
    }
}
