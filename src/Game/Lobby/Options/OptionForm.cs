namespace Game.Lobby;

/// <summary>The options, on four pages. They act at once, and are saved when the screen closes.</summary>
public sealed class OptionForm : BaseTabForm
{
    public override EFormType Type => EFormType.OptionForm;
    public override E_STYLE Style => E_STYLE.POPUP;

    public override void OnClose()
    {
        OptionInfo.I.Save(true, false);
        AuthRpcHelper.PushSetting();
        base.OnClose();
    }

    /// <summary>The window may be closed while the screen is open.</summary>
    protected override void OnQuit() => OptionInfo.I.Save(false, false);
}
