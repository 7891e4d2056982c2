namespace Game.Lobby;

/// <summary>Offers the top bar's invitation while a popup screen or the chat covers the bar: the friend waits only for seconds.</summary>
public sealed class InvitationInFront : Component
{
    public SceneObject Answer;

    private static BaseFormScene? Root => UIManager.BaseScene.OrNull();
    private static LobbyTopHud? Bar => Root?.topHud.OrNull();

    public void OnAnswer() => Bar?.ClickFriendlyMatch();

    protected override void OnLateFrame() => Answer.IsActive =
        Bar is { _friendlyMatchObject.InScene: true } && (Root!.IsBasePopup() || LobbyChatLeftUI.IsOpen) && !Root.IsDialog();
}
