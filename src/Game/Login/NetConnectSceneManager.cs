/// <summary>Brings tables and content up to date, signs the player in and makes his first rider; then the first fight begins.</summary>
public sealed class NetConnectSceneManager : SceneManager
{
    public Label Message;
    public Slider Bar;
    /// <summary>Offered when something went wrong.</summary>
    public Button Again;

    public override void Run(float frameTime)
    {
    }

    public void Begin()
    {
        Again.Owner.IsActive = false;
        StartRoutine(Enter());
    }

    protected override void OnStarted()
    {
        UIManager.I.SceneSelect(SceneType.LoginNetTest);
        Begin();
    }

    private IEnumerator Enter()
    {
        var loader = new l_TableLoader();
        yield return loader.LoadData(this, MigrationConfig.URL_Tableinfo());
        if (loader.Error is not null) yield break;
        l_Item.IntegrateData();
        l_Item.LoadDictionary();

        var content = new ContentUpdate();
        yield return content.Fetch(share => Bar.Value = share);
        if (content.Error is { } error)
        {
            Fail(error);
            yield break;
        }
        yield return null;
        try
        {
            PlayerEntry.SignIn();
            StageStart.Begin(StageStart.Next, Refused);
        }
        catch (Orin2Exception refused)
        {
            Refused(refused);
        }
    }

    private void Refused(Exception failure) =>
        Fail(failure is Orin2Exception { ErrorCode: var code } ? LocalSwitch.GetLocalErrorMessage((int)code).Text : failure.Message);

    private void Fail(string reason)
    {
        Message.Text = Markup.Neutral(reason);
        Again.Owner.IsActive = true;
    }
}
