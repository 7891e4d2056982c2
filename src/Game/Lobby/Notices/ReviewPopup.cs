namespace Game.Lobby;

/// <summary>Asks how the player likes the game, and leads to the store or to a page for complaints.</summary>
public class ReviewPopup : BaseDialog
{
    private const int LastAsking = 3, Reviewed = 4;

    public SceneObject CloseBtn, LaterBtn;

    private Action? Callback;

    public override EPopUpType Type => EPopUpType.ReviewPopup;

    public override void Show()
    {
        base.Show();
        ButtonSetting(null);
    }

    /// <param name="callback">Runs when it has closed.</param>
    public void ButtonSetting(Action? callback)
    {
        Callback = callback;
        CloseBtn.IsActive = Cache.Me.ExtraList is [{ ExtraId: LastAsking }, ..];
        LaterBtn.IsActive = !CloseBtn.IsActive;
    }

    public void OnGood() => Answer(() => Browser.Open(l_SystemVariable.GetData(SystemVariable.StoreURL, "")));
    public void OnBad() => Answer(OpenReviewUrl);
    public void OpenReviewUrl() => Browser.Open(AppConfig.GetReviewURL());
    public void OnLater() => OnClose();
    public void OnEndClose() => OnClose();

    public override void OnClose()
    {
        base.OnClose();
        RunOnce(ref Callback);
    }

    private void Answer(Action openPage) => CharacterRpcHelper.SetExtraAction(Reviewed, 1, _ =>
    {
        openPage();
        if (this) OnClose();
    });
}
