namespace Game.Ui;

/// <summary>A smaller screen before the one that stays open behind it.</summary>
public abstract class BasePopupForm : BaseForm
{
    /// <summary>The land behind it is blurred.</summary>
    [Filled] private bool blur = true;

    private bool hasTween;

    public override E_STYLE Style => E_STYLE.POPUP;

    public override void Show()
    {
        base.Show();
        hasTween = TweenPlay(Owner);
        if (blur) MainSceneManager.CameraHandler?.SetBlur(true);
    }

    public override void OnClose()
    {
        base.OnClose();
        if (blur && Beneath == null) MainSceneManager.CameraHandler?.SetBlur(false);
        Leave(hasTween);
    }
}
