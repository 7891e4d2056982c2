namespace Game.Lobby;

/// <summary>Offers the top bar's invitation while a popup screen or the chat covers the bar: the friend waits only for seconds.</summary>
public sealed class InvitationInFront : Component
{
    public SceneObject Answer;
    public Label Caption;

    private BaseFormScene root = null!;

    public void OnAnswer() => root.topHud!.ClickFriendlyMatch();

    protected override void OnStarted() => root = this.Above<BaseFormScene>()!;

    protected override void OnLateFrame()
    {
        var isWaiting = root.topHud && root.topHud._friendlyMatchObject.InScene;
        Answer.IsActive = isWaiting && (root.IsBasePopup() || LobbyChatLeftUI.IsOpen) && !root.IsDialog();
        if (Answer.IsActive && Cache.Me.friendlyMatchRequester?.player is { } asker)
            Caption.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendlyMatchRequestFrom1, ForeignText.Line(asker.PlayerName));
    }
}
