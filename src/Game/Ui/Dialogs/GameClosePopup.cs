namespace Game.Ui;

/// <summary>Asks whether to leave the game, where Back has nowhere else to go.</summary>
public sealed class GameClosePopup : BaseDialog
{
    public override EPopUpType Type => EPopUpType.GameClosePopup;

    public static GameClosePopup? closePopup => Live<GameClosePopup>.Instance;

    /// <summary>Does nothing while the question stands already, or where the channel asks it in its own way.</summary>
    public static IEnumerator CreateClosePopup()
    {
        if (closePopup == null && !ChannelSdkInterface.Instance.SDKExit())
            Live<GameClosePopup>.Set(Open<GameClosePopup>(EPopUpType.GameClosePopup));
        yield break;
    }

    public void OnGameOver() => Window.Quit();
    public void OnOtherGamesList() => OnClose();

    public override void OnClose()
    {
        Live<GameClosePopup>.Set(null);
        base.OnClose();
    }
}
