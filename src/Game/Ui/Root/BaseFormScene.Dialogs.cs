namespace Game.Ui;

public abstract partial class BaseFormScene
{
    /// <summary>
    /// Dialogs that stand ready, hidden, at the places of their <see cref="EPopUpType"/>. A "/" names one of the program's own templates.
    /// </summary>
    [Filled] private string[] m_popupPrefabPaths = [];

    /// <summary>Before everything else that stands on the screen.</summary>
    public static readonly Vec3 Front = new(0, 0, -61);

    /// <summary>The open ones in the order of their opening, one of a type.</summary>
    private readonly OrderedDictionary<EPopUpType, BaseDialog> mDictDialog = [];
    private BaseDialog?[] m_popupDialogs = [];

    public string[] popupPrefabPaths { get => m_popupPrefabPaths; set => m_popupPrefabPaths = value; }
    public int DialogCount => mDictDialog.Count;
    public bool IsDialog() => mDictDialog.Count > 0;

    /// <summary>A dialog is open that waits for the player; messages that go by themselves do not count.</summary>
    public bool IsAsking() => Asking.Alive();

    /// <summary>The dialog that waits for the player: the one that was opened last.</summary>
    public BaseDialog? Asking
    {
        get
        {
            for (var i = DialogCount - 1; i >= 0; i--)
                if (mDictDialog.GetAt(i) is var (type, dialog) && type is not (EPopUpType.SimpleToastPopup or EPopUpType.ToastPopup
                    or EPopUpType.ToastMissionCompletedPopup or EPopUpType.ToastArenaResultPopup or EPopUpType.ContinuousToastPopup
                    or EPopUpType.SystemNoticePopup)) return dialog;
            return null;
        }
    }

    /// <summary>The bundle that holds a dialog's template.</summary>
    public static string GetPopupResourceUrl(EPopUpType eType) => eType switch
    {
        EPopUpType.BattleGiveUpPopup or EPopUpType.BattleRevivalPopup => SceneBattle,
        EPopUpType.ToastPopup or EPopUpType.ToastMissionCompletedPopup or EPopUpType.ToastArenaResultPopup or EPopUpType.SimpleToastPopup
            or EPopUpType.Tutorial_Popup_Dialogue or EPopUpType.Tutorial_Popup_Notice or EPopUpType.Tutorial_Popup_BossBattle
            or EPopUpType.SystemNoticePopup or EPopUpType.SurvivalRankPopup or EPopUpType.ContinuousToastPopup
            or EPopUpType.Tutorial_Popup_UseShield => CommonUI,
        _ => NewUI,
    };

    /// <summary>A second one of a type stays outside while the first is shown.</summary>
    public void RegisterDialog(BaseDialog dialog) => mDictDialog.TryAdd(dialog.Type, dialog);

    public void UnRegisterDialog(BaseDialog dialog)
    {
        if (mDictDialog.TryGetValue(dialog.Type, out var known) && ReferenceEquals(known, dialog)) mDictDialog.Remove(dialog.Type);
    }

    /// <summary>Closes every dialog that is open now. What their answers open meanwhile stays, and so does a last word.</summary>
    public void ClearDialog()
    {
        foreach (var dialog in mDictDialog.Values.ToArray())
        {
            // Closed, it would be answered, and the program end before anybody has read why.
            if (dialog is Popup_LabelOnlyPopup { IsLastWord: true }) continue;
            if (dialog) dialog.OnClose();
            UnRegisterDialog(dialog);
        }
    }

    /// <summary>Hands the Back key to the dialog that waits for the player; true when there is none. Messages go by themselves.</summary>
    public bool BackDialog()
    {
        var dialog = Asking;
        if (dialog == null) return true;
        dialog.OnBack();
        return false;
    }

    /// <summary>Shows one of the dialogs that stand ready.</summary>
    public BaseDialog? ShowResourcePopUp(EPopUpType eType) => ShowResourcePopUp((int)eType);

    /// <inheritdoc cref="ShowResourcePopUp(EPopUpType)"/>
    public BaseDialog? ShowResourcePopUp(int index)
    {
        var dialog = m_popupDialogs.ElementAtOrDefault(index);
        if (dialog) dialog.Show();
        return dialog;
    }

    /// <summary>The same message is on the screen already.</summary>
    public bool HasEqualLabelPopup(EPopUpType eType, string title, string desc) =>
        m_popupDialogs.ElementAtOrDefault((int)eType) is Popup_LabelOnlyPopup box && box.AlreadyShown(title, desc);

    /// <param name="cbBeforeShow">Answers whether the dialog is shown at once.</param>
    public BaseDialog? ShowPopUpType(EPopUpType eType, Func<BaseDialog, bool>? cbBeforeShow = null)
    {
        var dialog = MakeDialog<BaseDialog>(eType);
        if (dialog && (cbBeforeShow is null || cbBeforeShow(dialog))) dialog.Show();
        return dialog;
    }

    public T? ShowPopUpType<T>(EPopUpType eType) where T : BaseDialog
    {
        var dialog = MakeDialog<T>(eType);
        if (dialog) dialog.Show();
        return dialog;
    }

    /// <summary>Uses the template of one class for another.</summary>
    public T2? ShowPopUpWithExchange<T1, T2>(EPopUpType eType) where T1 : BaseDialog where T2 : BaseDialog
    {
        var former = MakeDialog<T1>(eType);
        if (former == null) return null;
        var owner = former.Owner;
        former.DestroyNow();
        var dialog = owner.Add<T2>();
        dialog.Show();
        return dialog;
    }

    /// <param name="onAction">Gets the shown dialog, or none when it is of another class or missing.</param>
    public IEnumerator ShowPopUpTypeAcync<T>(EPopUpType eType, Action<T?>? onAction) where T : BaseDialog
    {
        if (!FormCatalogue.Offers(eType))
        {
            onAction?.Invoke(null);
            yield break;
        }
        bAsyncOpenPopup = true;
        try
        {
            SceneObject? made = null;
            yield return SceneObjectAllocator.AsyncAllocate(
                eType.ToString(), GetPopupResourceUrl(eType), o => Veil(made = o), popupPanel, true);
            Veil(made, false);
            var dialog = made.OrNull()?.Get<BaseDialog>();
            if (dialog) dialog.Show();
            onAction?.Invoke(dialog.OrNull() as T);
        }
        finally
        {
            bAsyncOpenPopup = false;
        }
    }

    /// <summary>Makes a dialog that somebody shows later.</summary>
    public BaseDialog? PreLoadPopupType(EPopUpType eType) => Hidden(MakeDialog<BaseDialog>(eType));

    /// <inheritdoc cref="PreLoadPopupType"/>
    public void PreLoadPopupTypeAsync(EPopUpType eType, Action<BaseDialog?> cb) => StartRoutine(SceneObjectAllocator.AsyncAllocate(
        eType.ToString(), GetPopupResourceUrl(eType), o => cb(Hidden(o.Get<BaseDialog>())), popupPanel, true));

    private T? MakeDialog<T>(EPopUpType type) where T : BaseDialog
    {
        if (!FormCatalogue.Offers(type)) return null;
        var made = UIManager.Allocate(type.ToString(), GetPopupResourceUrl(type), popupPanel);
        if (made && made.Get<T>() is var dialog && dialog) return dialog;
        EngineLog.Write(LogKind.Error, $"The dialog {type} could not be made");
        return null;
    }

    private static BaseDialog? Hidden(BaseDialog? dialog)
    {
        if (dialog) dialog.Owner.IsActive = false;
        return dialog;
    }

    private void PreparePopups()
    {
        m_popupDialogs = new BaseDialog?[m_popupPrefabPaths.Length];
        foreach (var (i, path) in m_popupPrefabPaths.Index())
        {
            if (path == "") continue;
            var made = path.Contains('/')
                ? SceneObjectAllocator.ResAllocate(path)
                : SceneObjectAllocator.AllocatePool(path, SceneBattle, null);
            if (made == null) continue;
            foreach (var text in made.AllBelow<LocaleConvert>(true)) text.SetFont();
            foreach (var text in made.AllBelow<LocaleConvertSimple>(true)) text.SetFont();
            made.Transform.MoveUnder(popupPanel, false);
            (made.Transform.LocalPosition, made.Transform.LocalScale) = (Front, Vec3.One);
            m_popupDialogs[i] = Hidden(made.Get<BaseDialog>());
        }
    }
}
