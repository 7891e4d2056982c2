namespace Game.Ui;

/// <summary>A full screen. Its template is called like its member of <see cref="EFormType"/>.</summary>
public abstract class BaseForm : Component
{
    /// <summary>How a screen behaves towards the one before it.</summary>
    public enum E_STYLE
    {
        NORMAL,
        /// <summary>The way back ends here.</summary>
        LOBBY,
        MODELBASE,
        /// <summary>The screen before stays open behind it.</summary>
        POPUP,
    }

    protected BaseFormScene? rootMain;

    [Filled] private int nOrder = 1;
    /// <summary>The way back may lead to it.</summary>
    [Filled] public bool makehistory = true;
    /// <summary>The lobby's top bar stays in view.</summary>
    public bool showTopBar;
    public Tween[] tweeners = [];
    /// <summary>At the sides of the screen: they move inward where it has a notch.</summary>
    public Transform[] _sceneObjects = [];

    /// <summary>Turns while the screen waits for what it is to show; only one that <see cref="AsksServer"/> has it.</summary>
    public SceneObject? RequestWaitObj { get; private set; }

    public virtual E_STYLE Style => E_STYLE.NORMAL;
    public virtual EFormType Type => EFormType.MAX;
    /// <summary>What the lobby's top bar calls it; that of a screen without one stays empty.</summary>
    public virtual UI_MESSAGE? TopBarTitle => null;
    /// <summary>From 2 on, the way back leaves out the screen that this one follows.</summary>
    public int Order => nOrder;
    public BaseFormScene? Root => rootMain;
    /// <summary>Of a popup over another one: that one is in front again when this closes.</summary>
    public BaseForm? Beneath { get; set; }
    protected virtual bool AsksServer => false;

    /// <summary>Pages ask before they follow a button.</summary>
    public virtual bool IsAccessible(int code) => true;

    /// <summary>Answers whether the Back key may close it.</summary>
    public virtual bool OnBack() => true;

    public virtual void Show()
    {
        LobbyChatLeftUI.Shut();
        Owner.IsActive = true;
        ShowForm();
        if (AsksServer && RequestWaitObj == null)
            RequestWaitObj = SceneObjectAllocator.AllocatePool("RequestWait", SystemResourcePath.CommonUIAssetBundle, Transform);
    }

    /// <summary>The connection was lost while the screen was open.</summary>
    public virtual void OnNetworkException(NetworkPolicyType type) { }

    public void ShowForm()
    {
        KeepClearOfCutOut();
        rootMain = rootMain.OrNull() ?? UIManager.BaseScene;
        BaseFormScene.LanguageConvert(Transform);
    }

    public void ShowTween()
    {
        if (Style == E_STYLE.POPUP)
        {
            UIManager.I.HideLoadingView();
            return;
        }
        (Transform.LocalPosition, Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        foreach (var tween in tweeners) tween.Restart();
    }

    public virtual void OnClose()
    {
        if (rootMain) rootMain.OnClose();
        if (Style != E_STYLE.POPUP) Owner.DestroyNow();
    }

    /// <summary>Shows the object with the tweens that it carries itself; answers whether there are any.</summary>
    public static bool TweenPlay(SceneObject go)
    {
        go.IsActive = true;
        var tweens = go.GetAll<Tween>();
        foreach (var tween in tweens) tween.Restart();
        return tweens.Length > 0;
    }

    /// <summary>Plays everything that showed the object backwards, then removes it.</summary>
    public IEnumerator DelayHide(float delay, SceneObject go)
    {
        foreach (var tween in go.AllBelow<Tween>()) tween.PlayReverse();
        yield return Wait.Seconds(delay);
        go.DestroyNow();
    }

    public static bool CanPlayAnim(EFormType a_type) => IntroAnimation.MayPlay(a_type);
    public static void SetNotPlayAnim(EFormType a_type, bool notPlaying) => IntroAnimation.Forbid(a_type, notPlaying);

    /// <summary>Leaves only the buttons with that text in their name to the player; answers the last of them.</summary>
    public Transform? DisableButtons(string ignoreName)
    {
        Transform? left = null;
        foreach (var button in this.AllBelow<Button>())
            if (button.IsOn = button.Owner.Name.Contains(ignoreName)) left = button.Transform;
        return left;
    }

    public void ResetButtonAccess()
    {
        foreach (var button in this.AllBelow<Button>()) button.IsOn = true;
    }

    /// <summary>The object itself or the first below it of that name.</summary>
    public static SceneObject? GetChildObj(SceneObject source, string strName) =>
        source.AllBelow<Transform>(true).Select(t => t.Owner).FirstOrDefault(o => o.Name == strName);

    /// <summary>A popup-style screen leaves with the movement that brought it, while the root is open; else at once.</summary>
    protected void Leave(bool hasTween)
    {
        // A second click on its close button would close the screen behind it.
        foreach (var button in this ? this.AllBelow<Button>() : []) button.Get<BoxCollider>().OrNull()?.IsOn = false;
        if (hasTween && rootMain && rootMain.IsOpen) StartRoutine(DelayHide(0.5f, Owner));
        else if (this) Owner.DestroyNow();
    }

    private void KeepClearOfCutOut()
    {
        if (_sceneObjects.Length == 0 || ChinaInitToolManager.I.SafeHeight is not (> 0 and var inset)) return;
        foreach (var part in _sceneObjects)
        {
            var edge = part.Get<Widget>();
            if (edge) edge.UpdateAnchors();
            var way = part.LocalPosition.X > -1 ? -inset - 10 : inset + 10;
            part.LocalPosition += new Vec3(way, 0, 0);
            // What is held by the screen's edge would go back there.
            if (edge) (edge.Left.Offset, edge.Right.Offset) = (edge.Left.Offset + way, edge.Right.Offset + way);
        }
        _sceneObjects = [];
    }
}
