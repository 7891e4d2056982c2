namespace Game.Lobby;

/// <summary>A step of the start popups. It hands on when its popup has closed, or at once when it has nothing to show.</summary>
public abstract class LobbyPopupState(LobbyPopupController controller)
{
    /// <summary>None: the chain ends here.</summary>
    protected abstract LobbyPopupController.eLobbyPopup? Next { get; }

    protected static UserCache Me => Cache.Me;
    private static BaseFormScene Root => UIManager.BaseScene!;

    public abstract void Run();

    /// <summary>A step of a chain that was broken off must not move the next one.</summary>
    public void End()
    {
        if (controller.popupState != this) return;
        if (Next is { } next) controller.ChangeState(next);
        else controller.End();
    }

    /// <summary>A lesson that is still due takes the place of the rest of the chain.</summary>
    protected void EndOrTeach(TutorialCode lesson, Action<LobbyMainForm> play)
    {
        if (TutorialManager.I.CheckTutorial(lesson) || controller.popupState != this)
        {
            End();
            return;
        }
        if (LobbyPopupController.MainForm is var main && main) play(main);
        controller.End();
    }

    /// <summary>True once for a flag that was set.</summary>
    protected static bool Take(ref bool flag)
    {
        var wasSet = flag;
        flag = false;
        return wasSet;
    }

    /// <summary>Opens a popup, and goes on when it has closed; at once and with none when it cannot be opened.</summary>
    protected static BaseForm? Show(EFormType type, Action then)
    {
        LobbyPopupController.CloseCurrentPopup();
        var popup = FormCatalogue.Has(type) ? Root.ShowFormType(type, false) : null;
        if (popup && popup.Type != type) popup = null;
        After(() => popup == null || (Root.currentForm != popup && Root.currentForm.OrNull()?.Beneath != popup), then);
        return popup;
    }

    /// <inheritdoc cref="Show(EFormType, Action)"/>
    protected static BaseDialog? Show(EPopUpType type, Action then)
    {
        var dialog = FormCatalogue.Has(type) ? Root.ShowPopUpType(type) : null;
        After(() => dialog == null || !dialog.IsShow, then);
        return dialog;
    }

    private static void After(Func<bool> isClosed, Action then)
    {
        if (isClosed()) then();
        else Root.StartRoutine(Watch());

        IEnumerator Watch()
        {
            yield return Wait.Until(isClosed);
            then();
        }
    }
}
