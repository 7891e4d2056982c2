namespace Game.Lobby;

/// <summary>The interface of a scene that has no screens of its own, only dialogs and popups.</summary>
public sealed class PlainUI : BaseFormScene
{
    public override void Initialize() => UIRoot = this.Require<InterfaceRoot>();

    public override void OnBack()
    {
        if (IsBasePopup()) base.OnBack();
        else if (!UIManager.I.IsLoadingView()) BackDialog();
    }
}
