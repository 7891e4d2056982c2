namespace Game.Ui;

/// <summary>Asks whether to leave the game, where Back has nowhere else to go.</summary>
public sealed class GameClosePopup : BaseDialog
{
    public Picture EndingImage;
    /// <summary>What he would lose. It goes as soon as the disk has room again.</summary>
    public Label Unsaved;

    private string gameLink = "";

    public override EPopUpType Type => EPopUpType.GameClosePopup;

    public static GameClosePopup? closePopup => Live<GameClosePopup>.Instance;

    /// <summary>Does nothing while the question stands already, or where the channel asks it in its own way.</summary>
    public static IEnumerator CreateClosePopup()
    {
        if (closePopup == null && !ChannelSdkInterface.Instance.SDKExit())
            Live<GameClosePopup>.Set(Open<GameClosePopup>(EPopUpType.GameClosePopup));
        yield break;
    }

    /// <summary>Keeps an advert for another game ready, hidden.</summary>
    public void Initialize(string link, Texture? picture) =>
        (gameLink, EndingImage.Texture, EndingImage.Owner.IsActive) = (link, picture, false);

    public void OnGameOver() => Window.Quit();
    public void OnOtherGamesList() => OnClose();
    public void OnGameLink() => Browser.Open(gameLink);

    public override void OnClose()
    {
        Live<GameClosePopup>.Set(null);
        base.OnClose();
    }

    protected override void OnCreated() => StartRoutine(WatchDisk());

    private IEnumerator WatchDisk()
    {
        while (Unsaved.Owner.IsActive = SavedAccount.ExistInstance() && !SavedAccount.I.CatchUp()) yield return Wait.RealSeconds(1);
    }
}
