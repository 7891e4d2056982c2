namespace Game.Ui;

/// <summary>
/// A window before the screen. Its template is called like its member of <see cref="EPopUpType"/> and stands below the root's popup panel.
/// </summary>
public abstract class BaseDialog : Component
{
    protected BaseFormScene? rootMain;

    /// <summary>While shown it hears the Back key and closes with the screen. Views that lie over everything stay out of it.</summary>
    [Filled] protected bool isRegisterFlag = true;

    public virtual EPopUpType Type => EPopUpType.MAX;
    public BaseFormScene? Root => rootMain;
    public bool IsShow { get; private set; }

    public virtual void Show()
    {
        Owner.IsActive = true;
        IsShow = true;
        ShowForm();
        if (Type == EPopUpType.Popup_ReconnectPopup) LobbyPopupController.EndIgnore();
        if (isRegisterFlag && rootMain) rootMain.RegisterDialog(this);
    }

    public void ShowForm()
    {
        rootMain = rootMain.OrNull() ?? UIManager.BaseScene;
        BaseFormScene.LanguageConvert(Transform);
        TweenPlay(Owner);
    }

    /// <summary>Plays what shows the dialog, backwards.</summary>
    public virtual void OnHideAnim()
    {
        foreach (var tween in this.AllBelow<Tween>())
        {
            tween.Reset();
            tween.PlayReverse();
        }
    }

    /// <summary>Hidden, it stays for the next <see cref="Show"/>.</summary>
    public virtual void OnHide()
    {
        if (!IsShow) return;
        IsShow = false;
        Owner.IsActive = false;
        UnRegist();
    }

    public virtual void OnBack() => OnClose();

    public virtual void OnClose()
    {
        IsShow = false;
        UnRegist();
        Close();
    }

    public void Close() => SceneObjectAllocator.Destroy(Owner, true);

    /// <summary>Closes after the movement that hides it.</summary>
    public void DelayClose(float delay)
    {
        UnRegist();
        OnHideAnim();
        CallLater(Close, delay);
    }

    public void UnRegist()
    {
        if (isRegisterFlag && rootMain) rootMain.UnRegisterDialog(this);
    }

    /// <summary>Plays the tweens of the object itself, not those below it.</summary>
    public static void TweenPlay(SceneObject go) => BaseForm.TweenPlay(go);

    public static bool CanPlayAnim(EPopUpType a_type) => IntroAnimation.MayPlay(a_type);
    public static void SetNotPlayAnim(EPopUpType a_type, bool notPlaying) => IntroAnimation.Forbid(a_type, notPlaying);

    /// <summary>The product as the shop last offered it; none when the shop has not been heard, or does not offer it.</summary>
    public ShopProduct? RequestProductDisplays(int productId) =>
        l_TabView.List.Find(row => row.ProdutListValue == productId) is { } view
            ? Cache.Me.ShopDisplayResult?.Tables?.Find(table => table.TabId == view.TabId)
                ?.Products?.Find(product => product.ProductId == productId)
            : null;

    protected override void OnDestroyed() => UnRegist();

    /// <summary>Closes, and then does what the player has chosen; a second press in that frame does nothing.</summary>
    protected void CloseFor(Action chosen)
    {
        if (!IsShow) return;
        OnClose();
        chosen();
    }

    /// <summary>A new dialog, before everything else on the screen; none without an interface to show it in.</summary>
    protected static T? Open<T>(EPopUpType type) where T : BaseDialog
    {
        var dialog = UIManager.BaseScene.OrNull()?.ShowPopUpType<T>(type);
        if (dialog) dialog.Transform.LocalPosition = BaseFormScene.Front;
        return dialog;
    }

    /// <summary>A dialog lives until the end of the frame in which it closes, and may be closed again meanwhile.</summary>
    public static void RunOnce(ref Action? callback)
    {
        var taken = callback;
        callback = null;
        taken?.Invoke();
    }
}
