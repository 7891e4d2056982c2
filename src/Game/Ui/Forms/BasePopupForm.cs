namespace Game.Ui;

/// <summary>A smaller screen before the one that stays open behind it.</summary>
public abstract class BasePopupForm : BaseForm
{
    private bool hasTween;

    public override E_STYLE Style => E_STYLE.POPUP;

    public override void Show()
    {
        base.Show();
        hasTween = TweenPlay(Owner);
    }

    public override void OnClose()
    {
        base.OnClose();
        Leave(hasTween);
    }
}
