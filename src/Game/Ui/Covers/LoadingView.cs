namespace Game.Ui;

/// <summary>Turns while an answer is awaited, and keeps touches from everything below.</summary>
public class LoadingView : BaseDialog
{
    public Component ReconnectLabel;

    public override EPopUpType Type => EPopUpType.LoadingView;

    /// <summary>Says that the connection is being restored.</summary>
    public void TurnOnLabel() => ReconnectLabel.Owner.IsActive = true;

    /// <summary>Gone for so many seconds, and then back.</summary>
    public void SetDelay(float seconds)
    {
        Owner.IsActive = false;
        CallLater(() => Owner.IsActive = true, seconds);
    }

    public override void OnHide()
    {
        ReconnectLabel.Owner.IsActive = false;
        base.OnHide();
    }

    /// <summary>It stays for the next request.</summary>
    public override void OnClose() => OnHide();

    protected override void OnCreated() => ReconnectLabel.Owner.IsActive = false;
}
