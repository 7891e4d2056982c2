namespace Game.Ui;

/// <summary>
/// The root of a scene's interface: one full screen, perhaps a smaller one before it, and dialogs in front of both. One open follows
/// another: what is asked for while a screen is still being opened is dropped.
/// </summary>
public abstract partial class BaseFormScene : Component
{
    /// <summary>Places at the edges of the screen; full screens stand below the first.</summary>
    public Transform[] anchors = [];
    /// <summary>Dialogs stand below it.</summary>
    public Transform popupPanel;

    private readonly Stack<int> mFormHistory = [];

    protected bool bAsyncOpen, bAsyncOpenPopup;

    /// <summary>The one behind a popup-style screen.</summary>
    public BaseForm? prevForm { get; private set; }
    public BaseForm? currentForm { get; set; }
    /// <summary>The top bar in use; only the lobby has one.</summary>
    public virtual LobbyTopHud? topHud => null;
    public InterfaceRoot? UIRoot { get; protected set; }
    /// <summary>What was last asked for: several classes answer another member as their type.</summary>
    protected int currentFormIndex { get; private set; } = -1;

    /// <summary>The scene shows its interface; popup-style screens then leave with a movement.</summary>
    public bool IsOpen { get; set; }
    public bool IsLoadingUI { get; set; }

    public bool isNoDialogOpen => currentForm == null || !IsDialog() && currentForm.Type == EFormType.LobbyMainForm2;

    public T? GetActiveForm<T>() where T : BaseForm => currentForm.OrNull() as T;
    public T? GetPrevForm<T>() where T : BaseForm => prevForm.OrNull() as T;
    public bool IsBasePopup() => currentForm && IsPopup(currentForm);

    /// <summary>Called when the scene was chosen and this root is the one in use.</summary>
    public abstract void Initialize();

    public virtual void Clear()
    {
        // Closing the one in front brings the other forward.
        var behind = prevForm;
        if (currentForm) currentForm.OnClose();
        if (behind) behind.OnClose();
        currentForm = prevForm = null;
    }

    /// <summary>Every closing screen calls it first: the one behind a popup-style screen comes forward.</summary>
    public virtual void OnClose()
    {
        if (!IsBasePopup()) return;
        if (currentForm!.Beneath is var beneath && beneath)
        {
            (currentForm, currentFormIndex) = (beneath, (int)beneath.Type);
            return;
        }
        currentForm = prevForm.OrNull();
        prevForm = null;
        currentFormIndex = currentForm ? (int)currentForm.Type : -1;
        GetActiveForm<LobbyMainForm>().OrNull()?.OnShowNewMark(true);
    }

    /// <summary>On the lobby's main screen only.</summary>
    /// <param name="b_force">The cache is known to be fresh.</param>
    public void RefreshNewMark(bool b_force)
    {
        if (currentForm == null || currentForm.Type != EFormType.LobbyMainForm2) return;
        if (!b_force) Cache.ControlTower?.LobbyMinimalRefresh();
        GetActiveForm<LobbyMainForm>().OrNull()?.OnShowNewMark(b_force);
    }

    public virtual void OnGameFinish() => Window.Quit();

    /// <summary>Brings all texts below the panel into the player's language.</summary>
    public static void LanguageConvert(Transform panel)
    {
        foreach (var text in panel.AllBelow<LocaleConvert>()) text.Convert();
    }

    protected override void OnCreated() => PreparePopups();

    private static bool IsPopup(BaseForm form) => form.Style == BaseForm.E_STYLE.POPUP;
}
