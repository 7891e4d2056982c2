namespace Game.Ui;

public abstract partial class BaseFormScene
{
    private const string NewUI = SystemResourcePath.NewUIAssetBundle, CommonUI = SystemResourcePath.CommonUIAssetBundle,
        SceneBattle = SystemResourcePath.SceneBattleAssetBundle;

    /// <summary>The bundle that holds a screen's template.</summary>
    public static string GetFormResourceUrl(EFormType eType) => eType switch
    {
        EFormType.PVEBossResultForm or EFormType.PVEResultForm or EFormType.PVPResultForm or EFormType.SurvivalResultForm
            or EFormType.BattleResultRewardPopup or EFormType.PVPGradeUpDownGazeForm or EFormType.PVPGradeUpDownPopup
            or EFormType.PVPRewardResultForm => SceneBattle,
        EFormType.LevelUpPopup or EFormType.ArenaUpPopup => CommonUI,
        _ => NewUI,
    };

    /// <summary>
    /// Answers the screen that is in front afterwards: the old one when another is still being opened, or the template is missing.
    /// </summary>
    public BaseForm? ShowFormType(EFormType eType, bool bNoHistory)
    {
        topHud.OrNull()?.OnCloseQuickMenu();
        if (IsLoadingUI || IsCurrent(eType) || !FormCatalogue.Offers(eType)) return currentForm;
        IsLoadingUI = true;
        try
        {
            if (MakeForm(eType) is var made && made) Take(made, eType, bNoHistory, null);
        }
        finally
        {
            IsLoadingUI = false;
        }
        return currentForm;
    }

    public StepRoutine ShowFormTypeToAsync(EFormType eType, Action? onAction) => StartRoutine(AsyncShowFormType(eType, onAction));

    /// <param name="onAction">Called when the screen stands, also when it stood already.</param>
    public IEnumerator AsyncShowFormType(EFormType eType, Action? onAction) => Open(eType, false, false, onAction, onAction);

    /// <summary>The main screens open behind a fade.</summary>
    /// <param name="onAction">Called when the screen stands, but not when it stood already.</param>
    public IEnumerator FadeShowForm(EFormType eType, bool bNoHistory, Action? onAction) =>
        Open(eType, bNoHistory, eType is > EFormType.LobbyMainForm2 and < EFormType._FADE_FORM_, onAction, null);

    public StepRoutine GotoLobbyMainForm(Action? onAction) => StartRoutine(FadeShowForm(EFormType.LobbyMainForm2, true, onAction));

    public BaseForm? MakeForm(EFormType eType) =>
        FormOf(UIManager.Allocate(eType.ToString(), GetFormResourceUrl(eType), anchors[0]), eType);

    /// <summary>Shows a new screen, closes the one it follows, and notes that one for the way back.</summary>
    public virtual void FormHistorySetting(BaseForm newForm, bool bNoHistory)
    {
        newForm.Show();
        if (IsPopup(newForm))
        {
            if (currentForm && !IsPopup(currentForm)) prevForm = currentForm;
            currentForm = newForm;
            return;
        }
        ShowShadow(false, 0.2f);
        if (newForm.Style == BaseForm.E_STYLE.LOBBY) mFormHistory.Clear();
        else if (!bNoHistory && currentFormIndex > 1) Remember(newForm);
        if (IsBasePopup())
        {
            if (currentForm!.Beneath) currentForm.OnClose();
            currentForm!.OnClose();
            Remember(newForm);
        }
        else if (prevForm)
        {
            prevForm.Owner.DestroyNow();
            prevForm = null;
        }
        if (currentForm) currentForm.OnClose();
        currentForm = newForm;
    }

    private IEnumerator Open(EFormType type, bool noHistory, bool isFaded, Action? onAction, Action? onStanding)
    {
        if (IsLoadingUI || !FormCatalogue.Offers(type)) yield break;
        if (IsCurrent(type))
        {
            onStanding?.Invoke();
            yield break;
        }
        IsLoadingUI = bAsyncOpen = true;
        try
        {
            if (isFaded) yield return UIManager.I.ShowFadeView2();
            ClearDialog();
            SceneObject? made = null;
            yield return SceneObjectAllocator.AsyncAllocate(
                type.ToString(), GetFormResourceUrl(type), o => Veil(made = o), anchors[0], true);
            Veil(made, false);
            if (FormOf(made, type) is var form && form) Take(form, type, noHistory, onAction);
        }
        finally
        {
            IsLoadingUI = bAsyncOpen = false;
            if (isFaded) UIManager.I.HideFadeView();
        }
    }

    /// <summary>Until a new screen or dialog has filled itself in, nothing of its template is to be seen.</summary>
    private static void Veil(SceneObject? made, bool isOn = true)
    {
        if (!made || made.Get<Panel>() is var view && !view) return;
        view.Alpha = isOn ? 0 : 1;
        // Its own fade would lift the veil, and begins afterwards.
        if (made.Get<AlphaTween>() is var fade && fade && fade.PlayOnShow) fade.IsOn = !isOn;
    }

    private void Take(BaseForm form, EFormType type, bool noHistory, Action? onAction)
    {
        FormHistorySetting(form, noHistory);
        currentFormIndex = (int)type;
        onAction?.Invoke();
        if (currentForm) currentForm.ShowTween();
    }

    /// <summary>Notes the current screen for the way back.</summary>
    private void Remember(BaseForm next)
    {
        if (next.Order > 1 || next.Style == BaseForm.E_STYLE.LOBBY || currentForm == null || IsPopup(currentForm)) return;
        if (currentForm.makehistory && !mFormHistory.Contains(currentFormIndex)) mFormHistory.Push(currentFormIndex);
    }

    private bool IsCurrent(EFormType type) => currentForm && currentFormIndex == (int)type;

    private static BaseForm? FormOf(SceneObject? made, EFormType type)
    {
        if (made && made.Get<BaseForm>() is var form && form) return form;
        EngineLog.Write(LogKind.Error, $"The screen {type} could not be made");
        return null;
    }
}
