namespace Game.Ui;

public abstract partial class BaseFormScene
{
    private bool IsBackBlocked => currentForm == null || UIManager.I.IsLoadingView();

    /// <summary>The player pressed Back. While the loading screen is up, only a dialog that stands before it hears him.</summary>
    public void HearBack()
    {
        if (PrologueVideoManager.IsShown || TutorialManager.I.IsPlaying) return;
        if (!LoadingViewerUtil.IsBattleLoading) OnBack();
        else if (mDictDialog.Values.LastOrDefault(open => open.Above<LoadingViewer>()) is var dialog && dialog) dialog.OnBack();
    }

    /// <summary>
    /// The Back key: closes the dialog that waits for the player, else the screen in front, and opens the one before it again.
    /// </summary>
    public virtual void OnBack()
    {
        if (bAsyncOpen || bAsyncOpenPopup || IsBackBlocked || !BackDialog() || !currentForm!.OnBack()) return;
        var isPopup = IsClosedAlone(currentForm);
        if (isPopup || currentForm.Type != EFormType.PVPBattleReadyForm3) GoBack(isPopup, StartOf(currentForm.Type));
    }

    /// <summary>Closes the screen in front without asking it.</summary>
    public virtual void OnForceBack()
    {
        if (!IsBackBlocked) GoBack(IsClosedAlone(currentForm!), EFormType.LobbyMainForm2);
    }

    /// <summary>Straight to the lobby's main screen, also from the result of a battle.</summary>
    public void AllClearGoLobby()
    {
        if (GetActiveForm<BaseResultForm>() is var result && result) StartRoutine(GotoLobby(result));
        // A battle's root has no main screen, and with its result closed the player is on his way already.
        else if (this is not BattleSceneUI)
        {
            ClearDialog();
            ShowFormTypeToAsync(EFormType.LobbyMainForm2, null);
        }
    }

    /// <summary>By the screen's own way out, which knows whether the player has taken another already.</summary>
    public static IEnumerator GotoLobby(BaseResultForm resultForm) => resultForm.GotoLobby();

    private void GoBack(bool isAlone, EFormType start)
    {
        var left = currentForm!;
        if (!isAlone && mFormHistory.TryPeek(out var last) && last == (int)left.Type) mFormHistory.Pop();
        left.OnClose();
        if (!isAlone) ShowFormTypeToAsync(mFormHistory.TryPop(out var target) ? (EFormType)target : start, null);
    }

    private static bool IsClosedAlone(BaseForm form) => IsPopup(form) && form.Type != EFormType.CharacterStatInfoDetailPopup;

    /// <summary>Where the way back ends when nothing was noted.</summary>
    private static EFormType StartOf(EFormType closed) =>
        closed is not (EFormType.PVEChapterForm or EFormType.WorldRaidReadyForm2) ? EFormType.LobbyMainForm2
        : SurvivalUtil.SurvivalOpen() ? EFormType.SurvivalAdventureForm
        : EFormType.AdventureForm;
}
