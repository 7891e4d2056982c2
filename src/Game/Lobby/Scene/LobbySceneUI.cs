namespace Game.Lobby;

/// <summary>The root of the lobby's interface, and of the sign-in's. Where Back has nowhere to go, it asks whether to quit.</summary>
public sealed class LobbySceneUI : BaseFormScene
{
    public override void Initialize()
    {
        if (IsOpen) return;
        UIRoot = this.Require<InterfaceRoot>();
        IsOpen = true;
    }

    public override void OnBack()
    {
        if (bAsyncOpen || bAsyncOpenPopup || UIManager.I.IsLoadingView() || !BackDialog() || currentForm == null) return;
        if (currentForm.Type == EFormType.LobbyMainForm2) StartRoutine(GameClosePopup.CreateClosePopup());
        else base.OnBack();
    }

    protected override void OnDestroyed() => IsOpen = false;
}
