namespace Game.Ui;

/// <summary>The views that lie over a scene while something is pending.</summary>
public sealed partial class UIManager
{
    private LoadingView? loadingBox;
    private FadeView? _fadeView;
    private int loadingBoxRefCount;

    /// <summary>Each call needs its own <see cref="HideLoadingView"/>.</summary>
    /// <param name="isRecconect">Says that the connection is being restored.</param>
    public void ShowLoadingView(bool isRecconect)
    {
        var root = BaseScene;
        if (root == null) return;
        if (loadingBox == null)
        {
            loadingBox = root.ShowResourcePopUp(EPopUpType.LoadingView) as LoadingView;
            loadingBoxRefCount = 0;
            if (loadingBox == null) return;
        }
        loadingBoxRefCount++;
        if (!loadingBox.IsShow) loadingBox.Show();
        if (isRecconect) loadingBox.TurnOnLabel();
    }

    public void HideLoadingView()
    {
        if (loadingBox == null) return;
        loadingBoxRefCount = Math.Max(0, loadingBoxRefCount - 1);
        if (loadingBoxRefCount == 0) loadingBox.OnHide();
    }

    public bool IsLoadingView() => loadingBox && loadingBox.Owner.IsActive;

    /// <summary>Closes all dialogs, and the loading view whoever waits for it.</summary>
    public void ClearPopup()
    {
        var root = BaseScene;
        if (root == null) return;
        root.ClearDialog();
        loadingBoxRefCount = 0;
        if (loadingBox) loadingBox.OnHide();
    }

    /// <param name="onAction">Called when everything is covered.</param>
    public void ShowFadeView(Action? onAction = null)
    {
        if (_fadeView) _fadeView.Show();
        else if (BaseScene is var root && root) _fadeView = root.ShowResourcePopUp(EPopUpType.FadeView) as FadeView;
        if (_fadeView) _fadeView._afterFadeIn = onAction;
    }

    /// <summary>Ends when everything is covered.</summary>
    public IEnumerator ShowFadeView2()
    {
        ShowFadeView();
        if (_fadeView) yield return Wait.Seconds(_fadeView.GetFadeInTime());
    }

    public void HideFadeView()
    {
        if (_fadeView) _fadeView.OnFadeClose();
    }

    /// <summary>Ends when everything is in view again.</summary>
    public IEnumerator HideFadeView2()
    {
        if (_fadeView == null) yield return null;
        if (_fadeView == null) yield break;
        _fadeView.OnFadeClose();
        yield return Wait.Seconds(_fadeView.GetFadeOutTime());
    }
}
