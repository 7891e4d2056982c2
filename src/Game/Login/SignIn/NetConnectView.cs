namespace Game.Login;

/// <summary>The title while the server directory is asked whether this program may play. Needs nothing that is downloaded.</summary>
public sealed class NetConnectView : BaseDialog
{
    public const string Copyright = "© The Archery Battle team";

    public Label versionLabel, CopyrightLabel, WaitLabel;
    public string BackImagePath = "sa";

    private SceneObject? loadingBG;

    public override EPopUpType Type => EPopUpType.NetConnectView;
    public bool IsComplate { get; private set; }

    public override void Show()
    {
        base.Show();
        loadingBG = SceneObjectAllocator.ResAllocate(SystemResourcePath.LoadingPath + BackImagePath, Transform);
        (CopyrightLabel.Text, WaitLabel.Text) = (Copyright, StartText.Preparing.Text());
        OnServerSelect();
        PatchManager.I.VersionCheck();
        versionLabel.Text = AppConfig.DisplayVersion(PatchManager.Version);
    }

    /// <summary>Closing it would end the check, and the start with it.</summary>
    public override void OnBack() { }

    public override void OnClose()
    {
        SceneObjectAllocator.Destroy(loadingBG, true);
        OnHide();
    }

    protected override void OnFrame()
    {
        // Not behind a message: what that says would stay unanswered.
        if (Root!.DialogCount == 1 && Input.Went(Key.Return)) OnServerSelect();
    }

    private void OnServerSelect() => StartRoutine(CheckZARN());

    private IEnumerator CheckZARN()
    {
        var directory = GameManager.I.ZarnSystem;
        yield return directory.RequestZARNCheck();
        WaitLabel.Owner.IsActive = directory.ZARNSuccess;
        if (!directory.ZARNSuccess) yield break;
        LoadingViewerUtil.CreateLoadingViewer(true);
        LoadingViewerUtil.SetLoadingProgress(0, StartText.Preparing.Text());
        IsComplate = true;
    }
}
