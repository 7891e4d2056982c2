namespace Game.Lobby;

/// <summary>Offers the top bar's invitation while a popup screen or the chat covers the bar: the friend waits only for seconds.</summary>
public sealed class InvitationInFront : Component
{
    public SceneObject Answer;

    private BaseFormScene root = null!;

    public void OnAnswer() => root.topHud!.ClickFriendlyMatch();

    protected override void OnStarted() => root = this.Above<BaseFormScene>()!;

    protected override void OnLateFrame() => Answer.IsActive =
        root.topHud && root.topHud._friendlyMatchObject.InScene && (root.IsBasePopup() || LobbyChatLeftUI.IsOpen) && !root.IsDialog();
}
