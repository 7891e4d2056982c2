namespace Game.Tutorial;

/// <summary>Tells how the story begins, then leads into the lobby.</summary>
public class IntroForm : BaseForm
{
    private static readonly UI_MESSAGE[] Lines =
        [UI_MESSAGE.IntroLine1, UI_MESSAGE.IntroLine2, UI_MESSAGE.IntroLine3, UI_MESSAGE.IntroLine4];

    public Label speakLabel;
    /// <summary>Asks for a tap between the lines.</summary>
    public SceneObject StartAni;

    private readonly Typist typist = new();

    public override EFormType Type => EFormType.IntroForm;

    public override void Show()
    {
        base.Show();
        StartRoutine(PlaySpeaking());
    }

    public void OnTouch() => typist.Tap();

    public override void OnClose()
    {
        if (Cache.Me.Account.LastPlayerId != 0)
            MainSceneManager.Instance.OrNull()?.CharacterSelectLobby(MainSceneManager.SelectPlayerIndex);
        base.OnClose();
    }

    private IEnumerator PlaySpeaking()
    {
        foreach (var line in Lines)
        {
            yield return typist.WaitForTap();
            (StartAni.IsActive, speakLabel.Text) = (false, "");
            yield return typist.PlayTiping(speakLabel, LocalSwitch.GetLocalUIString(line));
            StartAni.IsActive = true;
        }
        yield return typist.WaitForEnd();
        OnClose();
    }
}
