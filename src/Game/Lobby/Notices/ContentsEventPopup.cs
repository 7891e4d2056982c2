namespace Game.Lobby;

/// <summary>Tells that a part of the game has opened to the player.</summary>
public class ContentsEventPopup : BasePopupForm
{
    public Sprite IconSpr;
    public Action? OnCloseCallback;

    public override EFormType Type => EFormType.ContentsEventPopup;

    public void Init(string icon) => IconSpr.Picture = icon;

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref OnCloseCallback);
    }
}
