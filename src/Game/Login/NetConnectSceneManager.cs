/// <summary>
/// Brings tables and content up to date and signs the player in. A new player gets his first rider and his first fight at once, any other one goes to
/// the camp.
/// </summary>
public sealed class NetConnectSceneManager : SceneManager
{
    /// <summary>Lines of the texts that ship with the program.</summary>
    private const int NoConnection = 1, Retry = 2, Incomplete = 10, Preparing = 38, Fetching = 39, Saddling = 40;

    /// <summary>Where the bar stands when the tables are read, and when the content is there.</summary>
    private const float TablesRead = 0.4f, ContentThere = 0.95f;

    /// <summary>Bars in a second: the bar glides to where the work is.</summary>
    private const float BarSpeed = 3;

    public Label Message, AgainLabel;
    public Slider Bar;
    /// <summary>Offered when something went wrong.</summary>
    public Button Again;

    private float share;

    public override void Run(float frameTime)
    {
        Bar.Value = Maths.MoveTowards(Bar.Value, share, BarSpeed * frameTime);
        // While content is fetched, pictures stand before this scene.
        LoadingViewerUtil.SetLoadingProgress(Bar.Value, Message.Text);
    }

    private void Begin()
    {
        Again.Owner.IsActive = false;
        Say(Preparing, 0);
        StartRoutine(Enter());
    }

    protected override void OnStarted()
    {
        UIManager.I.SceneSelect(SceneType.LoginNetTest);
        AgainLabel.Text = Text(Retry);
        Again.Clicked.Set(Begin);
        Begin();
    }

    private IEnumerator Enter()
    {
        var loader = new l_TableLoader { Progressed = part => share = part * TablesRead };
        yield return loader.LoadData(this, MigrationConfig.URL_Tableinfo());
        if (loader.Error is not null) yield break;
        l_Item.IntegrateData();
        l_Item.LoadDictionary();

        var content = new AssetDownloadStatus { Progressed = part => Say(Fetching, Maths.Lerp(TablesRead, ContentThere, part)) };
        yield return AssetDownloadManager.I.Init(content);
        if (content.error is { } error)
        {
            EngineLog.Write(LogKind.Warning, $"The content is not complete: {error}");
            Fail(Text(Incomplete));
            yield break;
        }
        Say(Saddling, 1);
        yield return null;
        PlayerEntry.SignIn(failure =>
        {
            if (failure is not null) Refused(failure);
            else if (Cache.Me.LastClearStage is { StageId: > 0 }) GameManager.I.SetGotoLobby();
            else StageStart.Begin(StageStart.Next, Refused);
        });
    }

    private void Say(int line, float part) => (Message.Text, share) = (Text(line), part);

    private void Refused(Exception failure)
    {
        EngineLog.Write(LogKind.Warning, $"The player was not let in: {failure.Message}");
        Fail(failure switch
        {
            Orin2Exception { ErrorCode: ContentsErrorCode.ErrorWithMessage } refusal => refusal.Why,
            Orin2Exception refusal => RpcExceptionHandling.GetErrorString((int)refusal.ErrorCode),
            _ => Text(NoConnection),
        });
    }

    private void Fail(string reason)
    {
        LoadingViewerUtil.CloseLoadingViewer();
        Message.Text = Markup.Neutral(reason);
        Again.Owner.IsActive = true;
    }

    private static string Text(int line) => TextTableSystem.I.uiTextMessageTable.GetUIMessage(line);
}
